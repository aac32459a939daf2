import { handler, Label, ref, Sprite } from '#engine';
import { CupInfo } from '#script/rewards/cups/CupInfo';
import { closeHint, Glory, TitleRibbon } from '../pieces/achievements/badges.tsx';
import { cups } from '../pieces/achievements/cups.tsx';
import { Showcase } from '../pieces/popups.tsx';

export default (
  <node name="CupInfo">
    <CupInfo
      title={ref('fit/Body/TitleBar/labelTitle', Label)}
      date={ref('fit/Body/date', Label)}
      sprCup={ref('fit/Body/sprCup', Sprite)}
      sfCups={cups}
      light={ref('fit/light')}
    />
    <Showcase onTap={handler('/', CupInfo, 'onTapClose')}>
      <node name="light">
        <Glory y={110} />
        <figure source="Figures/celebration" animation="play" y={90} />
      </node>
      <node name="Body">
        <sprite name="sprCup" scale={1.75} y={130} />
        <TitleRibbon width={600} y={-240} />
        <label name="date" size={38} color="#ffffff" y={-336} />
        <label {...closeHint} y={-440} />
      </node>
    </Showcase>
  </node>
);
