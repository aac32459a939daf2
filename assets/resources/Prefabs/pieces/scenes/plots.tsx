import { Align, type Children, type NodeProps, ref } from '#engine';

/** What a number's land binds. */
export const plotParts = {
  animalContainer: ref('Animals'),
  questionMark: ref('Mark'),
  frame: ref('Plot'),
  blankFrame: ref('Plot-next'),
};

/** The ground for the animals of one number. */
export function Plot({ children, ...place }: NodeProps & { children: Children }) {
  return (
    <node {...place}>
      {(['', '-next'] as const).map((kind) => (
        <sprite name={`Plot${kind}`} picture={`Texture/herd/plot${kind}`}>
          <Align left={0} right={0} top={0} bottom={0} />
        </sprite>
      ))}
      <label name="Mark" text="?" size={150} color="#5fb9e3" />
      <node name="Animals" />
      {children}
    </node>
  );
}
