import { Align, Button, handler, Label, ref, Sprite } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { CupInfo } from '#script/rewards/cups/CupInfo';
import { closeHint, Glory, TitleRibbon } from '../pieces/achievements/badges.tsx';
import { cups } from '../pieces/achievements/cups.tsx';
import { Shade } from '../pieces/panels.tsx';

export default (
  <node name="CupInfo">
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.85} />
    <CupInfo
      title={ref('fit/Body/TitleBar/labelTitle', Label)}
      date={ref('fit/Body/date', Label)}
      sprCup={ref('fit/Body/sprCup', Sprite)}
      sfCups={cups}
      light={ref('fit/light')}
    />
    <Shade opacity={255} />
    <node name="Ground">
      <Align left={0} right={0} top={0} bottom={0} />
      <Button transition="none" handlers={[handler('/', CupInfo, 'onTapClose')]} />
    </node>
    <node name="fit">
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
    </node>
  </node>
);
