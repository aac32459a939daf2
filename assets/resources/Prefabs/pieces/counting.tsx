import type { Children, NodeProps } from '#engine';
import { INK } from './cells.tsx';

/** The green ground on which things to count lie. */
export function Field({ children, ...place }: NodeProps & { children?: Children }) {
  return (
    <sprite name="Field" picture="Texture/art/grass" {...place}>
      {children}
    </sprite>
  );
}

/** Things on their field, and their number below; or a blank for it. */
export function Group({ name, children }: { name: string; children?: Children }) {
  return (
    <node name={name}>
      <Field name="icons" />
      <label name="num" size={112} color={INK.given}>
        {children}
      </label>
    </node>
  );
}
