import { Mask, type NodeProps, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Fluxay } from '#script/app/widgets/Fluxay';

/** A thing of gold: now and then a light slides over it. */
export function Gleaming({ picture, ...place }: NodeProps & { picture: PicturePath }) {
  return (
    <sprite picture={picture} {...place}>
      <Mask />
      <Fluxay
        content={ref('Content', Sprite)}
        light={ref('Light', Sprite)}
        contentSf={picture}
        lightSf="Texture/home/gleam"
        fluxayTime={0.7}
        intervalTime={5}
        delayTime={2}
      />
      <sprite name="Content" />
      <sprite name="Light" active={false} />
    </sprite>
  );
}
