import { Button, Figure, handler, Label, ref, Sprite } from '#engine';
import { AchievementBookShowPopup } from '#script/rewards/book/AchievementBookShowPopup';
import { Badge, BadgeText, closeHint, Glory } from '../pieces/achievements/badges.tsx';
import { GreenButton } from '../pieces/buttons.tsx';
import { Showcase } from '../pieces/popups.tsx';

export default (
  <node name="AchievementBookShowPopup">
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
    <Showcase y={40} onTap={handler('/', AchievementBookShowPopup, 'onTapClose')}>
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
    </Showcase>
  </node>
);
