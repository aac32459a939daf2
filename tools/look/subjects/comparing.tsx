import type { PicturePath } from '#engine/assets/pictures';
import { Ask, Picture, Screen } from '../../../assets/resources/Prefabs/pieces/kit.tsx';

const STEP = 118;
const HEIGHT = 4 * STEP + 24;
function Side({ picture, count, x }: { picture: PicturePath; count: number; x: number }) {
  return (
    <node x={x}>
      <sprite picture="Texture/art/grass" width={244} height={HEIGHT} />
      {Array.from({ length: count }, (_, i) => (
        <Picture
          picture={picture}
          size={106}
          x={((i % 2) - 0.5) * STEP}
          y={-HEIGHT / 2 + 12 + STEP / 2 + Math.floor(i / 2) * STEP}
        />
      ))}
    </node>
  );
}

export default (
  <Screen title={'两边比一比，\n中间填什么符号？'} done={2} all={5} content={HEIGHT} tray="signs">
    <Side picture="Texture/animals/chick" count={7} x={-196} />
    <Side picture="Texture/animals/frog" count={5} x={196} />
    <Ask kind="a" state="next" />
  </Screen>
);
