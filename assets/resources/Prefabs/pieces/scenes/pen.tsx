import { Align, type Children, Figure, Prefab, ref, Socket, Sprite } from '#engine';
import { PadAlign } from '#script/app/widgets/PadFitNodes';
import { Blank } from '#script/question/frame/cells/Blank';
import { Animal103 } from '#script/question/views/farm/pen/Animal103';
import { QuestionBoard103 } from '#script/question/views/farm/pen/QuestionBoard103';
import { animalCfgs } from '#script/question/views/farm/pen/TopicDefine103';
import { answerCard, BlankCell, INK } from '../question/cells.tsx';
import { GROUND, Hills, Scene, SceneTray } from './scene.tsx';

export const animal = new Prefab(
  'Animal103',
  <node name="Animal103">
    <Animal103 spine={ref('Figure', Figure)} />
    <figure name="Figure" scale={1.5} />
  </node>,
);

/** A kind's picture, and the place for its number. */
export function Board({ name = 'QuestionBoard103', scale = 1 }: { name?: string; scale?: number }) {
  return (
    <figure name={name} source="Figures/answer-board" width={344} height={190} scale={scale}>
      <QuestionBoard103
        targetOption={ref('Content/Slot', Blank)}
        spine={ref('', Figure)}
        animalSpr={ref('Content/Animal', Sprite)}
        rightEffect={ref('Effect', Figure)}
        result={ref('Content/Result', Figure)}
      />
      <node name="Content">
        <Socket part="content" />
        <sprite name="Animal" width={140} height={112} x={-80} y={8} />
        <label text=":" size={70} color={INK.sign} x={8} y={12} />
        <BlankCell name="Slot" width={104} height={118} x={84} y={6} />
        <figure name="Result" source="Figures/answer-tick" x={150} y={70} active={false} />
      </node>
      <figure name="Effect" source="Figures/answer-burst" active={false} />
    </figure>
  );
}

export const penParts = {
  hasHill: true,
  contentNode: ref('Content'),
  optionsNode: ref('Content/Tray/Cards'),
  optionPfb: answerCard(124),
  rightSpine: ref('Content/Cheer', Figure),
  cfgs: animalCfgs,
};

export const TRAY = 322;

/** A pen on a hill. `farm` has its animals, `boards` ask for them, and cards lie in the tray. */
export function PenScene({
  name,
  view,
  farm,
  boards,
}: {
  name: string;
  view: Children;
  farm: Children;
  boards: Children;
}) {
  return (
    <Scene name={name} view={view} land={<Hills />}>
      <sprite name="Yard" picture="Texture/pen/yard">
        <Align left={34} right={34} top={GROUND + 36} bottom={TRAY + 236} />
        <PadAlign edges={{ right: 400, bottom: TRAY + 40 }} />
        <sprite picture="Texture/pen/fence" height={86}>
          <Align left={44} right={44} top={-54} />
        </sprite>
        <node name="Farm">
          <Align left={14} right={14} top={20} bottom={62} />
          {farm}
        </node>
        <sprite picture="Texture/pen/fence" height={92}>
          <Align left={10} right={10} bottom={-30} />
        </sprite>
      </sprite>
      {boards}
      <SceneTray height={TRAY}>
        <layout name="Cards" type="grid" perLine={5} resize="container" spacingX={20} spacingY={20} />
      </SceneTray>
      <figure name="Cheer" source="Figures/npc_victory" scale={0.62} active={false}>
        <Align centerX={0} bottom={20} />
      </figure>
    </Scene>
  );
}
