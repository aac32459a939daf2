import {
  Align,
  BlockInput,
  Button,
  type Children,
  type Handler,
  Layout,
  Mask,
  type NodeProps,
  ref,
  ScrollView,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TileButton } from '../buttons.tsx';
import { Gleaming } from '../gleaming.tsx';

/** Pages for parents: quieter colours, smaller type, more on a page. */
export const TYPE = { text: '#4f3a28', quiet: '#93836f', link: '#2f8fbd', number: '#f0872a' };
export const CARD_WIDTH = 712;

const all = <Align left={0} right={0} top={0} bottom={0} />;

export function QuietGround() {
  return (
    <sprite name="Ground" picture="Texture/study/ground" type="simple">
      {all}
      <BlockInput />
    </sprite>
  );
}

/** Title, the way back, and what else belongs into the corner. */
export function PageHead({
  title,
  onBack,
  children,
}: {
  title: string;
  onBack: Handler;
  children?: Children;
}) {
  return (
    <node name="Head" width={768} height={92}>
      <Align top={44} centerX={0} />
      <TileButton name="BackBtn" sign="back" x={-314} handlers={[onBack]} />
      <label name="Title" text={title} size={50} color={TYPE.text} />
      {children}
    </node>
  );
}

/** Below each other, from a distance below the screen's upper edge; what is too long scrolls. */
export function Column({
  top,
  bottom = 0,
  gap = 24,
  children,
}: {
  top: number;
  bottom?: number;
  gap?: number;
  children?: Children;
}) {
  return (
    <node name="ScrollView" width={768}>
      <Align top={top} bottom={bottom} />
      <ScrollView content={ref('view/content')} />
      <node name="view" width={768}>
        <Align top={0} bottom={0} />
        <Mask />
        <layout
          name="content"
          type="column"
          resize="container"
          width={768}
          spacingY={gap}
          paddingTop={8}
          paddingBottom={40}
          useScale
        >
          {children}
        </layout>
      </node>
    </node>
  );
}

/** A white card with its heading; as high as what stands in it. */
export function Card({ title, children, ...place }: NodeProps & { title?: string; children?: Children }) {
  return (
    <sprite picture="Texture/ui/row" width={CARD_WIDTH} {...place}>
      <Layout type="column" resize="container" spacingY={14} paddingTop={22} paddingBottom={28} />
      {title !== undefined && <Heading text={title} />}
      {children}
    </sprite>
  );
}

/** Two leaves and a few words above a group. */
function Heading({ text }: { text: string }) {
  return (
    <node name="Heading" width={CARD_WIDTH - 64} height={56}>
      <sprite picture="Texture/mascot/leaf-right" scale={0.62} x={-298} y={4} angle={14} />
      <label name="Text" text={text} size={40} color={TYPE.text} anchorX={0} x={-262} />
    </node>
  );
}

/** A way to one of the tools. */
export function Tool({
  picture,
  text,
  gleams = false,
  ...place
}: NodeProps & { name: string; picture: PicturePath; text: string; gleams?: boolean }) {
  return (
    <node width={168} height={164} {...place}>
      <Button />
      <sprite picture="Texture/study/field" width={116} height={116} y={22} />
      {gleams ? (
        <Gleaming name="Icon" picture={picture} scale={80 / 88} y={24} />
      ) : (
        <sprite name="Icon" picture={picture} width={80} height={80} y={24} />
      )}
      <label name="Label" text={text} size={32} color={TYPE.text} y={-62} />
    </node>
  );
}

/** Words on one line; they shrink where they are too long for its width. */
export function Line({
  size,
  ...text
}: NodeProps & { size: number; width: number; color?: string; align?: 'left' }) {
  return <label size={size} height={size * 1.4} shrink {...text} />;
}

/** A share of a hundred as a ring, which the screen fills. */
export function RateRing(place: NodeProps) {
  return (
    <node name="Rate" {...place}>
      <sprite picture="Texture/study/ring-track" />
      <sprite name="Ring" picture="Texture/study/ring" fillType="radial" fillRange={0} />
      <layout name="Parts" type="row" resize="container" y={8}>
        <label name="correctRate" text="0" size={76} color={TYPE.text} />
        <label text="%" size={40} color={TYPE.text} y={-10} />
      </layout>
      <label text="正确率" size={28} color={TYPE.quiet} y={-48} />
    </node>
  );
}

/** Numbers with their units and what they count; each number's label is named by its place. */
export function Measure({
  text,
  units,
  ...place
}: NodeProps & { name: string; text: string; units: string[] }) {
  return (
    <node width={300} height={110} {...place}>
      <label text={text} size={30} color={TYPE.quiet} anchorX={0} x={-150} y={38} />
      <layout name="Parts" type="row" resize="container" spacingX={6} anchorX={0} x={-150} y={-16}>
        {units.flatMap((unit, i) => [
          <label name={`${i}`} text="0" size={64} color={TYPE.number} />,
          <label name={unit} text={unit} size={32} color={TYPE.text} y={-8} />,
        ])}
      </layout>
    </node>
  );
}
