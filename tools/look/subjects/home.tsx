import { Align } from '#engine';
import { Counter, TabBar } from '../../../assets/resources/Prefabs/pieces/bars.tsx';
import { MapNode, type MapNodeState } from '../../../assets/resources/Prefabs/pieces/map.tsx';

const ROAD = 1246.5;
const STEP = ROAD / 6;
/** Levels from below: distance from the road's middle line, state, stars. */
const LEVELS: readonly [x: number, state: MapNodeState, stars: number][] = [
  [45, 'complete', 3],
  [80, 'complete', 2],
  [55, 'complete', 3],
  [-45, 'unlocked', 0],
  [-80, 'locked', 0],
  [-55, 'locked', 0],
  [45, 'locked', 0],
];
const BOTTOM = -660;
const place = (index: number) => BOTTOM + (index + 0.5) * STEP;

export default (
  <node name="Home">
    <Align left={0} right={0} top={0} bottom={0} />
    <sprite picture="Texture/backdrop/meadow" type="simple">
      <Align left={0} right={0} top={0} bottom={0} />
    </sprite>
    {[-1, 0, 1].map((piece) => (
      <sprite picture="Texture/home/road" y={BOTTOM + ROAD * (piece + 0.5)} />
    ))}
    <sprite picture="Texture/PageHomeNewDecoration/decoration-1" x={250} y={380} />
    <sprite picture="Texture/PageHomeNewDecoration/decoration-2" x={-260} y={250} />
    <sprite picture="Texture/PageHomeNewDecoration/decoration-3" x={260} y={60} />
    <sprite picture="Texture/PageHomeNewDecoration/decoration-4" x={-250} y={-300} />
    {LEVELS.map(([x, state, stars], index) => (
      <MapNode x={x} y={place(index)} state={state} stars={stars} />
    ))}
    <figure source="Figures/mascot" animation="idle" x={-45} y={place(3) + 6} scale={0.7} />
    <sprite name="Grade" picture="Texture/ui/pill" width={240} height={84}>
      <Align left={24} top={52} />
      <label text="一年级" size={42} x={-16} />
      <sprite picture="Texture/ui/arrow-down" x={78} />
    </sprite>
    <Counter name="Gold" picture="Texture/ui/coin" text="1280">
      <Align right={24} top={52} />
    </Counter>
    <TabBar
      tabs={[
        { name: 'Practice', text: '练习', picture: 'Texture/home/tab-practice' },
        { name: 'Battle', text: '王者对战', picture: 'Texture/home/tab-battle' },
        { name: 'Parents', text: '家长中心', picture: 'Texture/home/tab-parents' },
      ]}
    />
  </node>
);
