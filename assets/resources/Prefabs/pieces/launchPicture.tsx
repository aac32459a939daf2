import { Align, ProgressBar, ref, Sprite } from '#engine';

const TRACK = 520;
/** The bar lies this far inside its track. */
const RIM = 8;
const onGrass = { size: 40, color: '#ffffff', outlineWidth: 4, outlineColor: '#3d9a2b' };

/**
 * What the first seconds show: the bean on its hill, and how far the game is. Only pictures: it is on screen before
 * the program is there.
 */
export function LaunchPicture() {
  return (
    <>
      <sprite name="Background" picture="Texture/backdrop/sky">
        <Align left={-2} right={-2} top={0} bottom={0} />
      </sprite>
      <sprite name="Sun" picture="Texture/launch/sun" scale={1.3}>
        <Align right={70} top={110} />
      </sprite>
      <sprite name="Cloud1" picture="Texture/launch/cloud-1">
        <Align left={40} top={200} />
      </sprite>
      <sprite name="Cloud2" picture="Texture/launch/cloud-2">
        <Align right={-30} top={360} />
      </sprite>
      <node name="Foot" width={768} height={700}>
        <Align bottom={0} centerX={0} />
        <sprite name="HillsFar" picture="Texture/launch/hills-far" y={160} />
        <sprite name="HillsNear" picture="Texture/launch/hills-near" y={60} />
        <sprite name="Bottom" picture="Texture/backdrop/ground" width={780} height={400} y={-250} />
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
        <label name="Percent" text="0%" {...onGrass} y={-215} />
        <label name="Tips" {...onGrass} y={-280} />
      </node>
    </>
  );
}
