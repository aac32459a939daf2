import { Align, BlockInput, Button, Figure, handler, type NodeProps, ref } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Grade } from '#script/data/grades';
import { GradeGate } from '#script/home/grades/GradeGate';
import { GradeGateItem } from '#script/home/grades/GradeGateItem';
import { TileButton } from '../../pieces/buttons.tsx';

interface Place {
  grade: Grade;
  land: string;
  text: string;
  x: number;
  y: number;
}

const PLACES: readonly Place[] = [
  { grade: Grade.Preschool, land: 'farm', text: '幼儿园', x: -146, y: -560 },
  { grade: Grade.PrimarySchool1, land: 'sea', text: '一年级', x: 146, y: -196 },
  { grade: Grade.PrimarySchool2, land: 'peaks', text: '二年级', x: -146, y: 176 },
  { grade: Grade.PrimarySchool3, land: 'stars', text: '三年级', x: 146, y: 540 },
];

/** Of the stepping stones from an isle's side up to the foot of the next. */
const STONES = [
  [236, -48],
  [292, -34],
  [340, -2],
  [366, 46],
  [364, 98],
] as const;

const all = <Align left={0} right={0} top={0} bottom={0} />;

const SIGN = { width: 216, height: 92, y: -152 };

function Isle({ grade, land, text, x, y }: Place) {
  const isle = `Texture/grade-gate/place-${land}` as PicturePath;
  return (
    <node name={`Grade${grade}`} x={x} y={y}>
      <GradeGateItem
        grade={grade}
        checkedImg={ref('Checked')}
        uncheckedImg={ref('Unchecked')}
        locator={ref('Locator')}
      />
      <node name="Checked">
        <sprite picture="Texture/ui/burst" scale={1.5} y={-10} />
        <sprite picture={isle} scale={1.04} />
        <sprite picture="Texture/ui/button-orange" {...SIGN}>
          <label text={text} size={48} y={5} color="#ffffff" outlineWidth={3} outlineColor="#d9701a" />
        </sprite>
      </node>
      <node name="Unchecked">
        <sprite picture={isle} scale={0.94} />
        <sprite picture="Texture/ui/button-cream" {...SIGN}>
          <label text={text} size={48} y={5} />
        </sprite>
      </node>
      <figure
        name="Locator"
        source="Figures/mascot"
        animation="idle"
        x={-124}
        y={-110}
        scale={0.62}
        active={false}
      />
      <node name="Button" width={400} height={380} y={-20}>
        <Button handlers={[handler('/', GradeGate, 'onClickItem')]} />
      </node>
    </node>
  );
}

function Stones() {
  return (
    <>
      {PLACES.slice(0, 3).flatMap((from) =>
        STONES.map(([x, y], i) => (
          <sprite
            picture="Texture/grade-air/dot"
            x={from.x + (from.x < 0 ? x : -x)}
            y={from.y + y}
            scale={1 - i * 0.05}
          />
        )),
      )}
    </>
  );
}

function Cloud({ kind, flip = false, scale = 1, ...place }: NodeProps & { kind: 1 | 2; flip?: boolean }) {
  return (
    <sprite
      picture={`Texture/clouds/bank-${kind}`}
      scaleX={flip ? -scale : scale}
      scaleY={scale}
      {...place}
    />
  );
}

export default (
  <node name="GradeGate" width={768} height={1663}>
    {all}
    <BlockInput />
    <GradeGate container={ref('container')} cloudNode={ref('cloud', Figure)} />
    <sprite name="bgNode" picture="Texture/grade-air/bg_grade_gate">
      {all}
    </sprite>
    <sprite picture="Texture/grade-air/stars">
      <Align top={0} centerX={0} />
    </sprite>
    <node name="container">
      <Stones />
      <sprite picture="Texture/land-stars/planet" x={-236} y={500} scale={0.9} />
      <Cloud kind={2} x={330} y={330} scale={0.5} flip opacity={190} />
      <Cloud kind={1} x={-330} y={-140} scale={0.56} opacity={220} />
      <Cloud kind={2} x={360} y={-470} scale={0.6} flip opacity={235} />
      <node name="ToggleGroup">
        {[...PLACES].reverse().map((place) => (
          <Isle {...place} />
        ))}
      </node>
      <Cloud kind={1} x={-360} y={-830} scale={0.8} />
      <Cloud kind={2} x={60} y={-880} scale={0.86} flip />
      <Cloud kind={1} x={400} y={-840} scale={0.8} flip />
    </node>
    <node width={100} height={100}>
      <Align left={20} top={44} />
      <TileButton
        name="btn_back"
        sign="back"
        scale={1.14}
        handlers={[handler('/', GradeGate, 'onClickBack')]}
      />
    </node>
    <figure name="cloud" source="Figures/clouds" active={false} />
  </node>
);
