import {
  Align,
  BlockInput,
  Button,
  type Children,
  Figure,
  handler,
  Label,
  type NodeProps,
  Prefab,
  ProgressBar,
  ref,
  Sprite,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { BattleBondView } from '#script/battle/table/BattleBondView';
import { BattleCard } from '#script/battle/table/BattleCard';
import { CardBattle } from '#script/battle/table/CardBattle';
import { KingBattleTopicView } from '#script/battle/table/KingBattleTopicView';
import { FormulaElementAnswerBox } from '#script/question/frame/formula/FormulaElementAnswerBox';
import { FormulaElementFenShuLabel } from '#script/question/frame/formula/FormulaFenShuLabel';
import { TopicView56 } from '#script/question/views/written/fractions/TopicView56';
import { TopicView57 } from '#script/question/views/written/fractions/TopicView57';
import { rowCells } from '../level/frame.tsx';
import { BlankCell, FractionCell, INK } from '../question/cells.tsx';
import { BondFields, bondPlaces } from '../question/counting.tsx';

/** Height of the tray with the cards, and of it and the question together. */
const TRAY = { phone: 316, tablet: 212 };
export const TABLE = { phone: 510, tablet: 350 };

const fraction = new Prefab('Fraction', <FractionCell size={58} />);
const bondBlank = new Prefab('Blank', <BlankCell width={132} height={72} />);

/** Where a question lies, seen from the node of its controller, and where it waits. */
const PLACE = 248;
const WAITING = -968;

function Card({ index }: { index: number }) {
  return (
    <node name={`card_${index}`} width={156} height={216} active={false}>
      <BattleCard
        sp={ref('sp', Figure)}
        label={ref('label', Label)}
        FengNode={ref('FengNode')}
        fenzi={ref('FengNode/fenzi', Label)}
        fenmu={ref('FengNode/fenmu', Label)}
      />
      <Button transition="scale" handlers={[handler('/', CardBattle, 'cardClick', `${index}`)]} />
      <figure name="sp" source="Figures/answerCard" />
      <label name="label" size={92} width={126} shrink color={INK.given} y={4} active={false} />
      <node name="FengNode" active={false}>
        <label name="fenzi" size={66} color={INK.given} y={46} />
        <sprite picture="Texture/art/rule" width={84} height={9} y={2} />
        <label name="fenmu" size={66} color={INK.given} y={-42} />
      </node>
    </node>
  );
}

/** The names by which a battle binds its cards. */
export const tableFields = {
  Mask_node: ref('Table/Mask'),
  card_nodes: [0, 1, 2, 3].map((i) => ref(`Table/Tray/AnswerChoose/card_${i}`)),
  AnswerChoose: ref('Table/Tray/AnswerChoose'),
  countDown_label_list: ['shadow', 'light', 'face'].map((name) => ref(`Clock/Countdown/${name}`, Label)),
};

/** A plate with a question, which comes in from the left. */
function Plate({
  name,
  view,
  height = 180,
  children,
}: {
  name: string;
  view: Children;
  /** A higher one reaches further up. */
  height?: number;
  children: Children;
}) {
  return (
    <node name={name} x={WAITING} y={PLACE}>
      {view}
      <sprite name="Plate" picture="Texture/ui/panel" width={704} height={height} y={height / 2 - 104} />
      {children}
    </node>
  );
}

/** What the child does lies in the lower part: the question, and the cards in their tray. */
export function Table({ controller }: { controller: Children }) {
  return (
    <node name="Table" height={TABLE.phone}>
      <Align left={0} right={0} bottom={0} />
      <sprite name="Tray" picture="Texture/ui/tray-keys" height={TRAY.phone}>
        <PadChange values={{ height: TRAY.tablet }} />
        <Align left={0} right={0} bottom={0} />
        <layout type="row" name="AnswerChoose" resize="container" spacingX={20} y={4}>
          <PadChange values={{ scale: 0.82 }} />
          {[0, 1, 2, 3].map((index) => (
            <Card index={index} />
          ))}
        </layout>
      </sprite>
      <node name="Topics">
        <Align bottom={TRAY.phone + 104 - PLACE} />
        <PadAlign edges={{ bottom: TRAY.tablet + 74 - PLACE * 0.72 }} />
        <PadChange values={{ scale: 0.72 }} />
        {controller}
        <Plate
          name="Common"
          view={
            <KingBattleTopicView
              {...rowCells}
              topicContainer={ref('currentTopic')}
              currentTopic_node={ref('currentTopic')}
            />
          }
        >
          <node name="currentTopic" height={136} anchorX={0} y={-9} />
        </Plate>
        <Plate
          name="Compared"
          view={
            <TopicView56
              labelFenShu1={ref('left', FormulaElementFenShuLabel)}
              labelFenShu2={ref('right', FormulaElementFenShuLabel)}
              answerBox={ref('answerBox', FormulaElementAnswerBox)}
            />
          }
        >
          <FractionCell name="left" size={58} x={-150} y={-8} />
          <BlankCell name="answerBox" width={108} height={118} y={-8}>
            <FormulaElementAnswerBox />
          </BlankCell>
          <FractionCell name="right" size={58} x={150} y={-8} />
        </Plate>
        <Plate
          name="Sum"
          view={
            <TopicView57
              isBattle
              {...rowCells}
              originalFraction_prefab={fraction}
              topicContainer={ref('topicContainer')}
            />
          }
        >
          <node name="topicContainer" height={150} anchorX={0} y={-8} />
        </Plate>
        <Plate
          name="Bond"
          height={240}
          view={<BattleBondView figure={ref('bond')} places={bondPlaces} blankPfb={bondBlank} />}
        >
          <BondFields shape="low" y={22} />
        </Plate>
      </node>
      <node name="Mask" height={TRAY.phone} active={false}>
        <PadChange values={{ height: TRAY.tablet }} />
        <Align left={0} right={0} bottom={0} />
        <BlockInput />
      </node>
    </node>
  );
}

/** The kinds of questions, for the controller that shows them. */
export const topicFields = {
  Topic_component_common: ref('Common', KingBattleTopicView),
  Topic_component56: ref('Compared', TopicView56),
  Topic_component57: ref('Sum', TopicView57),
  bond: ref('Bond', BattleBondView),
  corner: ref('/Corner'),
};

/** Seconds that are left for this question. */
export function Countdown(place: NodeProps) {
  // Written sums have more than 99 seconds.
  const text = { size: 48, width: 86, height: 60, shrink: true };
  return (
    <sprite name="Countdown" picture="Texture/battle/clock" {...place}>
      <label name="shadow" {...text} color="#e2b36a" y={-9} />
      <label name="light" {...text} color="#ffffff" y={-4} />
      <label name="face" {...text} color={INK.given} y={-6} />
    </sprite>
  );
}

/** A bar with a heart; its number falls with it. */
export function Health({
  colour,
  width = 226,
  ...place
}: NodeProps & { colour: 'red' | 'blue' | 'green'; width?: number }) {
  const length = width - 16;
  return (
    <node name="Health" {...place}>
      <sprite name="Track" picture="Texture/battle/health-track" width={width} height={48}>
        <ProgressBar bar={ref('Bar', Sprite)} progress={1} />
        <sprite
          name="Bar"
          picture={`Texture/battle/health-${colour}` as PicturePath}
          width={length}
          height={32}
          anchorX={0}
          x={-length / 2}
        />
      </sprite>
      <sprite picture="Texture/tree/chance" scale={0.92} x={-width / 2 + 14} y={1} />
      <label name="Label" size={32} color="#ffffff" outlineWidth={4} outlineColor="#7A4A2A" x={14} y={1} />
    </node>
  );
}
