import { Align, Figure, Label, ref, Sprite } from '#engine';
import { PVEResultView } from '#script/level/result/PVEResultView';
import { ResultPanel } from '#script/level/result/ResultPanel';
import { ResultRow } from '#script/level/result/ResultRow';
import { BlueButton, GreenButton, TileButton } from '../../pieces/buttons.tsx';
import { Party, ResultGround, Row } from '../../pieces/level/result.tsx';

/** Middle of the sheet, and of its upper edge. */
const SHEET = -160;
const EDGE = SHEET + 450;

export default (
  <node name="PVEResultView">
    <Align left={0} right={0} top={0} bottom={0} />
    <PVEResultView
      panel={ref('.', ResultPanel)}
      backBtn={ref('Corner/BackBtn')}
      leftBtn={ref('fit/Body1/LeftBtn')}
      centerBtn={ref('fit/Body1/CenterBtn')}
      rightBtn={ref('fit/Body1/RightBtn')}
    />
    <ResultPanel
      background={ref('Bg')}
      party={ref('fit/Party')}
      dancer={ref('fit/Dance', Figure)}
      loser={ref('fit/LoseMung', Figure)}
      sheet={ref('fit/Body1')}
      ribbon={ref('fit/Body1/Ribbon', Sprite)}
      title={ref('fit/Body1/Ribbon/TopicContent', Label)}
      evaluation={ref('fit/Body1/Evaluate', Label)}
      stars={ref('fit/Body1/Star', Figure)}
      goal={ref('fit/Body1/Goal')}
      goalBar={ref('fit/Body1/Goal/Bar')}
      goalMark={ref('fit/Body1/Goal/Mark')}
      rows={[1, 2, 3].map((i) => ref(`fit/Body1/Content${i}`, ResultRow))}
    />
    <ResultGround />
    <node name="fit">
      <Party y={EDGE + 130} />
      <figure name="Dance" source="Figures/dancer" scale={1.5} y={EDGE - 40} />
      <figure name="LoseMung" source="Figures/loser" scale={1.5} y={EDGE + 6} />
      <sprite name="Body1" picture="Texture/ui/panel" width={704} height={900} y={SHEET}>
        <label name="Evaluate" size={110} color="#ff9a2e" outlineWidth={10} outlineColor="#ffffff" y={300} />
        <figure name="Star" source="Figures/resultStars" y={300} />
        <node name="Goal" y={206}>
          <sprite picture="Texture/ui/bar-track" width={560} height={60} />
          <sprite name="Bar" picture="Texture/ui/bar-orange" width={544} height={44} x={-272} anchorX={0} />
          <sprite name="Mark" picture="Texture/scenery/sunflower" width={96} height={96} y={12} />
        </node>
        <Row name="Content1" icon="Texture/ui/check" y={98} />
        <Row name="Content2" icon="Texture/school/alarm-clock" y={-24} />
        <Row name="Content3" icon="Texture/nature/fire" y={-146} />
        <BlueButton name="LeftBtn" text="查看教学视频" size={40} width={300} height={128} x={-162} y={-340} />
        <GreenButton name="CenterBtn" text="下一关" size={56} width={360} height={132} y={-340} />
        <GreenButton name="RightBtn" text="重新答题" size={48} width={300} height={128} x={162} y={-340} />
        <sprite name="Ribbon" picture="Texture/art/ribbon" width={548} height={104} y={446}>
          <label name="TopicContent" size={44} width={510} height={60} shrink color="#ffffff" y={9} />
        </sprite>
      </sprite>
    </node>
    <node name="Corner">
      <Align left={74} top={96} />
      <TileButton name="BackBtn" sign="back" />
    </node>
  </node>
);
