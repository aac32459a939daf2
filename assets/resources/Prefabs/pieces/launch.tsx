import { Align, Figure, Label, ProgressBar, ref, Sprite } from '#engine';
import { LoadingView } from '#script/app/LoadingView';

const TRACK = 520;
/** The bar lies this far inside its track. */
const RIM = 8;

/** The overlay of the launch and the login scene: the bean on its hill, and how far the game is. */
export function LaunchOverlay() {
  return (
    <node name="LoadingView" width={768} height={1663}>
      <Align left={0} right={0} top={0} bottom={0} />
      <LoadingView
        labelPercent={ref('Foot/Percent', Label)}
        labelTips={ref('Foot/Tips', Label)}
        progress={ref('Foot/Progress', ProgressBar)}
        spine={ref('Foot/spineNode', Figure)}
      />
      <sprite name="Background" picture="Texture/backdrop/sky">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite name="Sun" picture="Texture/scenery/sun" scale={1.3}>
        <Align right={70} top={120} />
      </sprite>
      <sprite name="Cloud1" picture="Texture/scenery/cloud-1">
        <Align left={40} top={230} />
      </sprite>
      <sprite name="Cloud2" picture="Texture/scenery/cloud-2">
        <Align right={-30} top={400} />
      </sprite>
      <node name="Foot" width={768} height={700}>
        <Align bottom={0} centerX={0} />
        <sprite name="HillsFar" picture="Texture/scenery/hills-far" y={160} />
        <sprite name="HillsNear" picture="Texture/scenery/hills-near" y={60} />
        <sprite name="Bottom" picture="Texture/backdrop/ground" y={-250} />
        <figure name="spineNode" source="Figures/loading" animation="play" y={20} scale={1.5} />
        <node name="Progress" y={-150}>
          <sprite name="Track" picture="Texture/launch/bar-track" width={TRACK} height={56} />
          <sprite
            name="Bar"
            picture="Texture/launch/bar-fill"
            width={TRACK - 2 * RIM}
            height={40}
            anchorX={0}
            x={RIM - TRACK / 2}
          />
          <ProgressBar bar={ref('Bar', Sprite)} />
        </node>
        <label
          name="Percent"
          text="0%"
          size={40}
          color="#ffffff"
          outlineWidth={4}
          outlineColor="#3d9a2b"
          y={-215}
        />
        <label name="Tips" size={40} color="#ffffff" outlineWidth={4} outlineColor="#3d9a2b" y={-280} />
      </node>
    </node>
  );
}
