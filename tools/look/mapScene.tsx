import { Align, type Children, Component, director, type NodeProps, ref } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadFitNodes } from '#script/app/widgets/PadFitNodes';
import { TabBar } from '../../assets/resources/Prefabs/pieces/bars.tsx';

const STEP = 207.75;
const BENDS = [45, 80, 55, -45, -80, -55];
const bend = (layer: number) => BENDS[((layer % 6) + 6) % 6]!;

/** On a tablet the map is smaller, so that as much of the road shows; what hangs at its edge moves outwards. */
class MapFit extends Component {
  protected override onLoad(): void {
    if (director.height / director.width > 1.6) return;
    this.node.scale = 0.72;
    this.node.y = 20;
    const board = this.node.getChildByName('Board')!;
    board.x += Math.sign(board.x) * (384 / 0.72 - 384);
  }
}

export type State =
  'locked' | 'unlocked' | '13' | '23' | 'complete' | 'box_locked' | 'box_ready' | 'box_open' | 'box_receive';

export interface Land {
  key: string;
  grade: string;
  point: string;
  unit: string;
  /** Colour of the air at the upper edge. */
  sky: PicturePath;
  /** Which layer of the six stands in the middle of the screen. */
  focus: number;
  /** States from the lowest layer in view; `now` is the layer to play, 0 is the middle one. */
  layers: Record<number, State>;
  now: number;
  board: number;
  /** Bands (three layers) and their landmarks, with what moves on them. */
  scenery: (y: (layer: number) => number) => Children;
  mascot?: { side: 1 | -1; animation?: string };
  done: number;
  count: number;
}

const DECOR = 'Texture/PageHomeNewDecoration/';

function Level({ state, now, ...place }: NodeProps & { state: State; now: boolean }) {
  const box = state.startsWith('box');
  return (
    <node {...place}>
      {now && <sprite picture={`${DECOR}halo` as PicturePath} y={-4} scale={1.1} />}
      {now && <sprite picture={`${DECOR}ring` as PicturePath} y={-6} opacity={200} />}
      <sprite
        name="Level"
        picture={`${DECOR}${box ? 'img_' : 'img_travel_'}${state}` as PicturePath}
        scale={now ? 1 : box ? 0.86 : 0.8}
        y={box ? 22 : 0}
      />
    </node>
  );
}

/** Where the road is, `at` counted in layers of the grade: the same smooth line as in the drawing. */
function roadX(at: number): number {
  const layer = Math.floor(at);
  const part = at - layer;
  const [a, b, c, d] = [-1, 0, 1, 2].map((i) => bend(layer + i)) as [number, number, number, number];
  const [p, q] = [b + (c - a) / 6, c - (d - b) / 6];
  const rest = 1 - part;
  return rest ** 3 * b + 3 * rest * rest * part * p + 3 * rest * part * part * q + part ** 3 * c;
}

/** Small studs on the road above a level: gold where the child has been. */
function Steps({ at, y, done }: { at: number; y: number; done: boolean }) {
  return (
    <>
      {[0.4, 0.5, 0.6].map((part) => (
        <sprite
          picture={`${DECOR}${done ? 'step-done' : 'step-ahead'}` as PicturePath}
          x={roadX(at + part)}
          y={y + STEP * part - 4}
          scale={0.72}
        />
      ))}
    </>
  );
}

function Road({ land }: { land: Land }) {
  const y = (layer: number) => layer * STEP;
  const x = (layer: number) => bend(layer + land.focus);
  const boardSide = x(land.board) > 0 ? 1 : -1;
  const ground = `Texture/land-${land.key}/ground` as PicturePath;
  const layers = Object.keys(land.layers)
    .map(Number)
    .sort((a, b) => b - a);
  return (
    <node name="Map" y={-50}>
      <MapFit />
      {[-1, 0, 1].map((tile) => (
        <sprite picture={ground} y={(tile * 6 + 2.5 - land.focus) * STEP} />
      ))}
      {layers.slice(1).map((layer) => (
        <Steps at={layer + land.focus} y={y(layer)} done={layer < land.now} />
      ))}
      {land.scenery((layer) => y(layer))}
      <node name="Board" x={boardSide * 256} y={y(land.board) + 4}>
        <sprite picture={'Texture/home/unit-board' as PicturePath} scaleX={-boardSide} />
        <label text={land.unit} size={34} wrap={178} x={boardSide * 24} y={4} color="#6b3d18" />
      </node>
      {layers.map((layer) => (
        <Level state={land.layers[layer]!} now={layer === land.now} x={x(layer)} y={y(layer)} />
      ))}
      <sprite
        picture={`${DECOR}light` as PicturePath}
        x={x(land.now) + (land.mascot?.side ?? -1) * 168}
        y={y(land.now) + 24}
        opacity={215}
      />
      <figure
        source="Figures/mascot"
        animation={land.mascot?.animation ?? 'point'}
        x={x(land.now) + (land.mascot?.side ?? -1) * 168}
        y={y(land.now) - 52}
        scaleX={-0.74 * (land.mascot?.side ?? -1)}
        scaleY={0.74}
      />
    </node>
  );
}

const pill = 'Texture/ui/pill' as PicturePath;

function Tool({
  name,
  text,
  picture,
  y,
  dot,
}: {
  name: string;
  text: string;
  picture: string;
  y: number;
  dot?: boolean;
}) {
  return (
    <node name={name} y={y} width={104} height={104}>
      <sprite picture={`Texture/home/${picture}` as PicturePath} y={14} />
      <label text={text} size={24} y={-34} color="#7c6248" />
      {dot && <sprite picture="Texture/ui/badge-dot" x={30} y={42} />}
    </node>
  );
}

/** The chest of the unit fills from below. */
function UnitBar({ done, count }: { done: number; count: number }) {
  const length = 184;
  return (
    <node name="UnitProgress">
      <sprite picture={'Texture/home/unit-track' as PicturePath} width={44} height={length + 16} />
      <sprite
        picture={'Texture/home/unit-fill' as PicturePath}
        width={28}
        height={(length * done) / count}
        anchorY={0}
        y={-length / 2}
      />
      {Array.from({ length: count - 1 }, (_, i) => (
        <sprite
          picture={'Texture/home/unit-mark' as PicturePath}
          y={((i + 1) * length) / count - length / 2}
        />
      ))}
      <sprite picture={`${DECOR}img_box_ready` as PicturePath} scale={0.5} y={length / 2 + 42} />
      <sprite picture={'Texture/home/unit-label' as PicturePath} y={-length / 2 - 26} />
      <label
        text={`${done}/${count}`}
        size={30}
        y={-length / 2 - 25}
        color="#ffffff"
        outlineWidth={3}
        outlineColor="#d9701a"
      />
    </node>
  );
}

/** Left: where I am and what helps to learn. Right: what I have earned. */
function Menu({ land }: { land: Land }) {
  return (
    <>
      <node name="Left" width={240} height={640}>
        <Align left={16} top={44} />
        <PadFitNodes fitSelf fitScale={0.8} />
        <sprite name="Grade" picture={pill} width={240} height={96} y={272}>
          <sprite picture={`Texture/home/land-${land.key}` as PicturePath} x={-70} y={4} />
          <label text={land.grade} size={40} x={18} y={3} />
          <sprite picture="Texture/ui/arrow-down" x={92} y={3} scale={0.9} />
        </sprite>
        <sprite name="Tools" picture={pill} width={108} height={412} x={-64} y={2}>
          <Tool name="KonwledgeVideo" text="讲解" picture="tool-video" y={150} />
          <Tool name="WrongQuestionSet" text="错题" picture="tool-wrong" y={52} dot />
          <Tool name="BookPrint" text="打印" picture="tool-print" y={-46} />
          <Tool name="Photograph" text="拍照" picture="tool-photo" y={-144} />
        </sprite>
        <node x={-64} y={-396}>
          <UnitBar done={land.done} count={land.count} />
        </node>
      </node>
      <node name="Right" width={370} height={640}>
        <Align right={16} top={44} />
        <PadFitNodes fitSelf fitScale={0.8} />
        <sprite name="Flame" picture={pill} width={136} height={96} x={-117} y={272}>
          <sprite picture={'Texture/home/flame' as PicturePath} x={-30} y={5} />
          <label text="5" size={44} x={28} y={3} color="#f08a1c" />
        </sprite>
        <sprite name="Gold" picture={pill} width={212} height={96} x={79} y={272}>
          <sprite picture="Texture/ui/coin" x={-62} y={4} scale={0.84} />
          <label text="1280" size={44} x={30} y={3} />
        </sprite>
        <sprite name="ActivityBear" picture={'Texture/home/round' as PicturePath} x={134} y={158}>
          <sprite picture={'Texture/home/activity-bear' as PicturePath} y={6} />
        </sprite>
        <sprite name="ActivitySaveBird" picture={'Texture/home/round' as PicturePath} x={134} y={44}>
          <sprite picture={'Texture/home/activity-bird' as PicturePath} y={6} />
        </sprite>
      </node>
    </>
  );
}

export function mapScene(land: Land) {
  return (
    <node name="Home">
      <Align left={0} right={0} top={0} bottom={0} />
      <Road land={land} />
      <sprite picture={land.sky}>
        <Align top={0} centerX={0} />
        <PadFitNodes fitSelf fitScale={0.8} />
      </sprite>
      <Menu land={land} />
      <sprite name="Knowledge" picture={'Texture/home/ear' as PicturePath} width={420} height={136}>
        <Align centerX={0} bottom={130} />
        <PadFitNodes fitSelf fitScale={0.8} />
        <label text={land.point} size={38} x={-28} y={16} />
        <sprite name="KnowledgeBtn" picture={'Texture/home/list' as PicturePath} x={154} y={16} />
      </sprite>
      <TabBar
        tabs={[
          { name: 'Practice', text: '练习', picture: 'Texture/home/tab-practice' },
          { name: 'Battle', text: '对战', picture: 'Texture/home/tab-battle' },
          { name: 'Parents', text: '我的', picture: 'Texture/home/tab-parents' },
        ]}
      />
    </node>
  );
}
void ref;
