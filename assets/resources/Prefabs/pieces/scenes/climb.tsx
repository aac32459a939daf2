import { Align, type Children, Figure, handler, Label, Prefab, ref, ScrollView } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Climber } from '#script/question/views/tree/Climber';
import { Option107 } from '#script/question/views/tree/Option107';
import { Tree } from '#script/question/views/tree/Tree';
import { TreePlatform } from '#script/question/views/tree/TreePlatform';
import { CreamButton } from '../buttons.tsx';
import { INK, numberCell, signBlank, signCell } from '../question/cells.tsx';
import { Scene, SceneTray } from './scene.tsx';

/** From one platform to the next, and how far they stand aside. */
const STEP = 236;
const ASIDE = 206;
/** Height of the first platform above the ground. */
const FIRST = 210;
/** Height of the ground above the screen's lower edge: the question lies below it. */
const GROUND = 524;
const TRAY = 236;
/** Of one picture of leaves, which overlaps the next one; and so high nobody climbs in a run. */
const THICKET = 899;
const HIGHEST = 15 * THICKET;

const bird = new Prefab('Bird', <figure name="Bird" source="Figures/bird" scale={1.1} />);

function Platform({ side, y }: { side: 'Left' | 'Right'; y: number }) {
  const aside = side === 'Left' ? -1 : 1;
  return (
    <node name={`platform${side}`} x={aside * ASIDE} y={y}>
      <TreePlatform pbBird={bird} spPlace={ref('spPlace', Figure)} />
      <figure name="spPlace" source="Figures/platform" scaleX={-aside} />
    </node>
  );
}

const platformGroup = new Prefab(
  'PlatformGroup',
  <node name="PlatformGroup" height={2 * STEP} anchorY={0}>
    <Platform side="Left" y={FIRST} />
    <Platform side="Right" y={FIRST + STEP} />
  </node>,
);

const treeMiddle = new Prefab(
  'TreeMiddle',
  <node name="TreeMiddle" height={2 * STEP}>
    <sprite picture="Texture/tree/trunk" width={190} height={2 * STEP + 2} />
  </node>,
);

const firework = new Prefab(
  'Firework',
  <figure name="Firework" source="Figures/fireworkStars" scale={1.6} />,
);

const FLOWERS: readonly [PicturePath, number, number, number][] = [
  ['Texture/scenery/tulip', -318, 10, 84],
  ['Texture/scenery/blossom', -238, -34, 50],
  ['Texture/scenery/mushroom', 256, -16, 74],
  ['Texture/scenery/sunflower', 330, 26, 104],
];

/** What lies behind the tree: it fills the width of every screen. */
function Wood() {
  return (
    <>
      {([1, -1] as const).map((side) => (
        <node name="Thicket" width={260} scaleX={side}>
          <Align {...(side > 0 ? { left: -46 } : { right: -46 })} />
          {Array.from({ length: HIGHEST / THICKET }, (_, i) => (
            <sprite picture="Texture/tree/thicket" y={(i + 0.5) * THICKET} />
          ))}
        </node>
      ))}
      <sprite name="Far" picture="Texture/scenery/hills-far" height={260} y={GROUND + 46}>
        <Align left={0} right={0} />
      </sprite>
      <sprite name="Near" picture="Texture/scenery/hills-near" height={240} y={GROUND - 66}>
        <Align left={0} right={0} />
      </sprite>
      <sprite name="Ground" picture="Texture/backdrop/ground" type="simple" height={GROUND - 110} anchorY={0}>
        <Align left={0} right={0} bottom={0} />
      </sprite>
    </>
  );
}

/** Ten platforms to begin with; it can grow. */
function ClimbingTree() {
  return (
    <node name="Tree" y={GROUND}>
      <Tree
        scrollView={ref('/Content/scrollView', ScrollView)}
        platformGroupContainer={ref('platformGroupContainer')}
        pbPlatformGroup={platformGroup}
        treeMiddleContainer={ref('treeMiddleContainer')}
        pbTreeMiddle={treeMiddle}
        top={ref('Top')}
        glory={ref('Glory')}
        birdLayer={ref('birdLayer')}
        climber={ref('Character', Climber)}
        spMother={ref('Top/Mother', Figure)}
        FXLayer={ref('FXLayer')}
        pbBird={bird}
        pbFirework={firework}
      />
      <sprite name="Glory" picture="Texture/ui/burst" scale={3.4} active={false} />
      {FLOWERS.map(([picture, x, y, size]) => (
        <sprite picture={picture} x={x} y={y} width={size} height={size} />
      ))}
      <layout name="platformGroupContainer" type="column" resize="container" bottomToTop anchorY={0} />
      <layout name="treeMiddleContainer" type="column" resize="container" bottomToTop anchorY={0} y={40} />
      <sprite name="Roots" picture="Texture/tree/roots" y={18} />
      <node name="Top">
        <sprite picture="Texture/tree/trunk" y={299} />
        <sprite picture="Texture/tree/crown" y={385} />
        <figure name="Mother" source="Figures/motherBird" animation="loop" y={531} scale={1.25} />
      </node>
      <node name="birdLayer" />
      <figure name="Character" source="Figures/climber" animation="loop_l" scale={0.74} x={20} y={-26}>
        <Climber spine={ref('', Figure)} />
      </figure>
      <node name="FXLayer" />
    </node>
  );
}

function option(name: string, label: Children): Prefab {
  return new Prefab(
    name,
    <CreamButton name={name} width={206} height={156} handlers={[handler('/', Option107, 'onTap')]}>
      <Option107 txt={ref('txt', Label)} bgNode={ref('')} />
      {label}
    </CreamButton>,
  );
}

const numberOption = option(
  'Option_107',
  <label name="txt" size={100} width={186} height={140} shrink color={INK.given} y={7} />,
);
export const signOption = option('Option_108', <label name="txt" size={156} color={INK.sign} y={25} />);

const previewCard = new Prefab(
  'Preview_107',
  <node name="Preview_107" width={632} height={184}>
    <node name="mask">
      <sprite name="questionBg" picture="Texture/ui/panel" width={632} height={184}>
        <label name="txt" size={108} width={560} height={140} shrink color={INK.given} y={6} />
      </sprite>
    </node>
  </node>,
);

/** What each climb is bound to. */
export const climbParts = {
  contentNode: ref('Content'),
  tree: ref('Content/scrollView/content/Tree', Tree),
  questionArea: ref('Content/questionArea'),
  questionBg: ref('Content/questionArea/questionBg'),
  topicContainer: ref('Content/questionArea/questionBg/questionContainer'),
  optionContainer: ref('Content/questionArea/Tray/options'),
  pbOption: numberOption,
  spStory: ref('Story', Figure),
  maskNode: ref('Mask'),
  previewPfb: previewCard,
  originalNumber_prefab: numberCell,
  originalSymbol_prefab: signCell,
  playerNumber_prefab: signBlank,
};

/** The tree behind the question, which is answered by a tap. `children` lie over both, and below the story. */
export function Climb({ name, view, children }: { name: string; view: Children; children?: Children }) {
  return (
    <Scene
      name={name}
      view={view}
      land={
        <>
          <sprite picture="Texture/backdrop/sky" type="simple">
            <Align left={0} right={0} top={0} bottom={0} />
          </sprite>
          <Clouds />
        </>
      }
      above={
        <>
          {children}
          <figure name="Story" source="Figures/story" active={false} />
          <sprite name="Mask" picture="Texture/tree/light" active={false} blocksTouch>
            <Align left={0} right={0} top={0} bottom={0} />
          </sprite>
        </>
      }
    >
      <node name="scrollView">
        <Align left={0} right={0} top={0} bottom={0} />
        <ScrollView content={ref('content')} />
        <node name="content" anchorY={0} height={3000}>
          <Align left={0} right={0} />
          <Wood />
          <ClimbingTree />
        </node>
      </node>
      <node name="questionArea" height={TRAY + 184}>
        <Align left={0} right={0} bottom={0} />
        <SceneTray height={TRAY}>
          <layout name="options" type="row" resize="container" spacingX={26} y={6} />
        </SceneTray>
        <sprite name="questionBg" picture="Texture/ui/panel" width={704} height={184}>
          <Align bottom={TRAY + 10} />
          <node name="questionContainer" height={136} y={7} />
        </sprite>
      </node>
    </Scene>
  );
}

/** Far behind the tree. */
function Clouds() {
  const cloud = (kind: 1 | 2, x: number, top: number, scale = 0.9) => (
    <sprite picture={`Texture/scenery/cloud-${kind}`} x={x} scale={scale} opacity={150}>
      <Align top={top} />
    </sprite>
  );
  return (
    <>
      <sprite picture="Texture/tree/glow" x={210} scale={3}>
        <Align top={-330} />
      </sprite>
      {cloud(2, -150, 240, 1)}
      {cloud(1, 170, 500)}
      {cloud(2, -168, 1000)}
    </>
  );
}
