import { Align, type Children } from '#engine';

/** The sunny hill on which the game begins; `children` stand on it. */
export function Meadow({ children }: { children?: Children }) {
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
        {children}
      </node>
    </>
  );
}
