import { Align, Button, Figure, handler, Label, ref, Sprite } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { AchievementBookShowPopup } from '#script/rewards/book/AchievementBookShowPopup';
import { Badge, BadgeText, closeHint, Glory } from '../pieces/achievements/badges.tsx';
import { GreenButton } from '../pieces/buttons.tsx';
import { Shade } from '../pieces/panels.tsx';

export default (
  <node name="AchievementBookShowPopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.85} />
    <AchievementBookShowPopup
      spine={ref('fit/spine', Figure)}
      spriteBadge={ref('fit/container/Badge/spriteBadge', Sprite)}
      labelTitle={ref('fit/Text/TitleBar/labelTitle', Label)}
      labelDescription={ref('fit/Text/Panel/Lines/labelDescription', Label)}
      labelRank={ref('fit/container/Badge/labelRank', Label)}
      labelDate={ref('fit/Text/Panel/Lines/labelDate', Label)}
      buttonGo={ref('fit/Below/buttonGo', Button)}
      container={ref('fit/container')}
    />
    <Shade opacity={255} />
    <node name="Ground">
      <Align left={0} right={0} top={0} bottom={0} />
      <Button transition="none" handlers={[handler('/', AchievementBookShowPopup, 'onTapClose')]} />
    </node>
    <node name="fit" y={40}>
      <figure name="spine" source="Figures/celebration" animation="play" y={150}>
        <Glory y={40} />
      </figure>
      <node name="container" y={190}>
        <Badge order="" size={440} />
      </node>
      <BadgeText dated y={-222} />
      <layout name="Below" type="column" resize="container" spacingY={34} anchorY={1} y={-364}>
        <GreenButton
          name="buttonGo"
          text="立即前往"
          size={48}
          width={340}
          handlers={[handler('/', AchievementBookShowPopup, 'onTapGo')]}
        />
        <label {...closeHint} />
      </layout>
    </node>
  </node>
);
