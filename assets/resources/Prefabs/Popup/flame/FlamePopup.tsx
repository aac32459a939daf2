import { Figure, handler, Label, ref } from '#engine';
import { FlamePopup } from '#script/rewards/streak/FlamePopup';
import { dayItems, StreakTitle, Week } from '../../pieces/achievements/streak.tsx';
import { Showcase } from '../../pieces/popups.tsx';

export default (
  <node name="FlamePopup">
    <FlamePopup
      titleDay={ref('fit/Body/Title/titleDay', Label)}
      dayItems={dayItems}
      flameSke={ref('fit/Body/flameSke', Figure)}
      guideSke={ref('fit/guideSke', Figure)}
      dayItemsNode={ref('fit/Body/dayItemsNode')}
    />
    <Showcase y={30} fitScale={0.8} onTap={handler('/', FlamePopup, 'onClick')}>
      <node name="Body">
        <StreakTitle y={470} />
        <sprite picture="Texture/flame/hearth" y={-116} />
        <figure name="flameSke" source="Figures/flame" animation="extinct_normal" scale={1.75} y={-76} />
        <Week y={-330} />
      </node>
      <figure name="guideSke" source="Figures/flameGuide" scale={0.84} y={-650} />
    </Showcase>
  </node>
);
