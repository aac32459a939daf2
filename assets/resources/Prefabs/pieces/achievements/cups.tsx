import { Button, handler, ref } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { CupListItem } from '#script/rewards/cups/CupListItem';

export const SHELF = { width: 704, height: 330 };

/** From preschool to the third school year. */
export const cups: PicturePath[] = [0, 1, 2, 3].map((grade) => `Texture/cups/cup-${grade}` as PicturePath);

/** Two cups on their shelf. */
export const cupRow = (
  <sprite name="CupListItem" picture="Texture/cups/shelf" {...SHELF}>
    <CupListItem items={[ref('Item0'), ref('Item1')]} sfCups={cups} />
    {[-166, 166].map((x, i) => (
      <node name={`Item${i}`} width={320} height={SHELF.height} x={x}>
        <Button handlers={[handler('/', CupListItem, 'onClickItem')]} />
        <sprite name="glow" picture="Texture/achievements/glow" scale={0.72} y={24} opacity={170} />
        <sprite name="cup" width={225} height={240} y={20} />
        <sprite name="bg_des" picture="Texture/cups/plaque" width={300} height={54} y={-125}>
          <label name="des" size={30} width={272} height={44} shrink color="#7a4a22" y={2} />
        </sprite>
      </node>
    ))}
  </sprite>
);
