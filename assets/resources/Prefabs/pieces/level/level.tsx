import { Figure, Label, type Node, type NodeProps, ProgressBar, ref, Sprite } from '#engine';
import { Breaks } from '#script/level/play/Breaks';
import { Combo } from '#script/level/play/Combo';
import { PVETopGameController } from '#script/level/play/PVETopGameController';
import { DebugSwitchVisible } from '#script/user/debug/DebugSwitchVisible';

const TRACK = { length: 442, rim: 8 };

/** How far the level is, how many questions it has, and its clock. */
export function LevelBar(fields: { videoBtn?: Node }) {
  return (
    <node name="LevelBar" width={768} height={96}>
      <PVETopGameController {...fields} />
      <node name="TopProgressBg" x={-232}>
        <sprite name="Track" picture="Texture/ui/bar-track" width={TRACK.length} height={56} anchorX={0} />
        <node name="ProgressBar" x={TRACK.rim}>
          <sprite
            name="Bar"
            picture="Texture/ui/bar-orange"
            width={TRACK.length - 2 * TRACK.rim}
            height={40}
            anchorX={0}
          />
          <ProgressBar bar={ref('Bar', Sprite)} />
        </node>
        <node name="Flower" y={6}>
          <sprite name="FlowerInnerBg1" picture="Texture/nature/seedling" width={70} height={70} />
          <sprite
            name="FlowerInnerBg2"
            picture="Texture/scenery/sunflower"
            width={76}
            height={76}
            active={false}
          />
        </node>
        <label name="Content" size={44} color="#3c7f9c" outlineWidth={7} x={544} />
      </node>
      <sprite name="ClockBG" picture="Texture/ui/pill" width={136} height={64} x={176} active={false}>
        <sprite picture="Texture/school/alarm-clock" width={50} height={50} x={-38} />
        <node name="Clock" x={24}>
          <label name="ClockNum" size={36} />
        </node>
        <label name="CloclTimeOut" text="超时" size={30} x={24} active={false} />
      </sprite>
      <node name="DebugInfo">
        <DebugSwitchVisible />
        <label name="LabelInfo" size={20} anchorX={0} anchorY={1} align="left" x={-376} y={-50} />
      </node>
    </node>
  );
}

const BREAKS = [1, 2, 3, 4, 5] as const;

/** The bean plays in front of the veiled question. */
export function BreakStage({ figures = 4 }: { figures?: number }) {
  const numbers = BREAKS.slice(0, figures);
  return (
    <node name="Breaks">
      <Breaks stage={ref('Stage')} figures={numbers.map((i) => ref(`Stage/Place/Spine${i}`, Figure))} />
      <node name="Stage" active={false}>
        <sprite name="MaskNode" picture="Texture/intro/veil" width={768} height={1700} blocksTouch />
        <node name="Place" y={-330}>
          <sprite picture="Texture/intro/grass" scale={1.1} />
          {numbers.map((i) => (
            <figure name={`Spine${i}`} source={`Figures/break${i}`} scale={1.4} active={false} />
          ))}
        </node>
      </node>
    </node>
  );
}

/** Right answers in a row. */
export function ComboSign(place: NodeProps) {
  return (
    <node name="combo" scale={0} active={false} {...place}>
      <Combo label={ref('Count', Label)} />
      <sprite picture="Texture/ui/burst" width={360} height={360} />
      <label
        name="Count"
        text="2"
        size={170}
        color="#ff9a2e"
        outlineWidth={12}
        outlineColor="#ffffff"
        y={30}
      />
      <label text="连对！" size={72} color="#ffffff" outlineWidth={8} outlineColor="#f0872a" y={-90} />
    </node>
  );
}
