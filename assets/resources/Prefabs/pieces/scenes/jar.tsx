import type { Children, NodeProps } from '#engine';

/** A glass jar; what it holds lies in `Container`, before its back and behind its front. */
export function Jar({
  name,
  children,
  label,
}: Pick<NodeProps, 'name'> & { children: Children; label?: Children }) {
  return (
    <sprite name={name} picture="Texture/jars/jar-back">
      {children}
      <node name="Container" width={160} height={174} y={-38} />
      {label}
      <sprite name="Front" picture="Texture/jars/jar-front" />
    </sprite>
  );
}
