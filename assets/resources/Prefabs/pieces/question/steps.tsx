import { Label, type NodeProps, ref } from '#engine';
import { INK, SignCell } from './cells.tsx';

const NAMES = ['first', 'firstSign', 'second', 'secondSign', 'third'];

/** Numbers and signs of a sum in turn, at given places. */
export function Sum({ places, y }: { places: readonly number[]; y: number }) {
  return (
    <>
      {places.map((x, i) =>
        i % 2 ? (
          <SignCell name={NAMES[i]!} x={x} y={y} size={86} />
        ) : (
          <node name={NAMES[i]!} x={x} y={y}>
            <label name="label" size={96} width={124} height={120} shrink color={INK.given} />
          </node>
        ),
      )}
    </>
  );
}

/** Where a view finds them. */
export const sumLabels = (count: number) => NAMES.slice(0, count).map((name) => ref(`${name}/label`, Label));

/** A part of a number that was split; golden if it makes a ten. */
export function Part({ isGold = false, name, ...place }: NodeProps & { isGold?: boolean }) {
  return (
    <sprite name={name} picture={`Texture/art/disc-${isGold ? 'gold' : 'plain'}`} {...place}>
      <label name="label" size={62} width={76} shrink color={INK.given} />
    </sprite>
  );
}
