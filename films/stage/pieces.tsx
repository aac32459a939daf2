import { Align, Label, type Node, type NodeProps } from '#engine';
import { INK } from '../../assets/resources/Prefabs/pieces/question/cells.tsx';
import { nod } from './moves.ts';

/** Part of a number that was split; golden if it makes a ten. */
export function Disc({ text, isGold = false, ...place }: NodeProps & { text: string; isGold?: boolean }) {
  return (
    <sprite picture={`Texture/art/disc-${isGold ? 'gold' : 'plain'}`} {...place}>
      <label text={text} size={66} color={INK.given} />
    </sprite>
  );
}

/** A number in a circle. */
export function Circle({ text, ...place }: NodeProps & { text: string }) {
  return (
    <sprite picture="Texture/art/o-given" width={120} height={120} {...place}>
      <label name="label" text={text} size={84} color={INK.given} />
    </sprite>
  );
}

export async function renumber(circle: Node, number: number): Promise<void> {
  circle.getChildByName('label')!.getComponent(Label)!.text = `${number}`;
  await nod(circle);
}

/** Behind the digits of a place, or its blocks, with its name. */
export function Place({ name, ...place }: NodeProps) {
  return (
    <sprite picture="Texture/art/strip" {...place}>
      <label text={name} size={34} color="#a5865f">
        <Align top={9} />
      </label>
    </sprite>
  );
}
