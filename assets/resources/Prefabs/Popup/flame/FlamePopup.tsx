import { Align, Button, Figure, handler, Label, ref } from '#engine';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { FlamePopup } from '#script/rewards/streak/FlamePopup';
import { dayItems, StreakTitle, Week } from '../../pieces/achievements/streak.tsx';
import { Shade } from '../../pieces/panels.tsx';

export default (
  <node name="FlamePopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <PadFitNodes padFitNode={[ref('fit')]} fitScale={0.8} />
    <FlamePopup
      titleDay={ref('fit/Body/Title/titleDay', Label)}
      dayItems={dayItems}
      flameSke={ref('fit/Body/flameSke', Figure)}
      guideSke={ref('fit/guideSke', Figure)}
      dayItemsNode={ref('fit/Body/dayItemsNode')}
    />
    <Shade opacity={255} />
    <node name="Ground">
      <Align left={0} right={0} top={0} bottom={0} />
      <Button transition="none" handlers={[handler('/', FlamePopup, 'onClick')]} />
    </node>
    <node name="fit" y={30}>
      <node name="Body">
        <StreakTitle y={470} />
        <sprite picture="Texture/flame/hearth" y={-116} />
        <figure name="flameSke" source="Figures/flame" animation="extinct_normal" scale={1.75} y={-76} />
        <Week y={-330} />
      </node>
      <figure name="guideSke" source="Figures/flameGuide" scale={0.84} y={-650} />
    </node>
  </node>
);
