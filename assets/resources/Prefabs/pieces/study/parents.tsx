import { Align, BlockInput, Button, type Children, Layout, Mask, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { BlueButton, GreenButton } from '../buttons.tsx';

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
export function PageHead({ title, children }: { title: string; children?: Children }) {
  return (
    <node name="Head" width={768} height={92}>
      <Align top={44} centerX={0} />
      <sprite name="BackBtn" picture="Texture/ui/tile-back" x={-314}>
        <Button />
      </sprite>
      <label name="Title" text={title} size={50} color={TYPE.text} />
      {children}
    </node>
  );
}

/** Cards below each other, from a distance below the screen's upper edge. */
export function Column({
  top,
  bottom = 0,
  gap = 24,
  children,
}: {
  top: number;
  bottom?: number;
  gap?: number;
  children: Children;
}) {
  return (
    <node name="ScrollView" width={768}>
      <Align top={top} bottom={bottom} />
      <Mask />
      <node width={768} height={2}>
        <Align top={0} />
        <layout
          name="content"
          type="column"
          resize="container"
          width={768}
          spacingY={gap}
          paddingTop={8}
          anchorY={1}
        >
          {children}
        </layout>
      </node>
    </node>
  );
}

/** A white card with its heading; as high as what stands in it. */
export function Card({ title, children, ...place }: NodeProps & { title?: string; children: Children }) {
  return (
    <sprite picture="Texture/ui/row" width={CARD_WIDTH} {...place}>
      <Layout type="column" resize="container" spacingY={14} paddingTop={22} paddingBottom={28} />
      {title !== undefined && <Heading text={title} />}
      {children}
    </sprite>
  );
}

/** Two leaves and a few words above a group. */
export function Heading({ text }: { text: string }) {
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
  ...place
}: NodeProps & { name: string; picture: PicturePath; text: string }) {
  return (
    <node width={168} height={164} {...place}>
      <Button />
      <sprite picture="Texture/study/field" width={116} height={116} y={22} />
      <sprite name="Icon" picture={picture} width={80} height={80} y={24} />
      <label name="Label" text={text} size={32} color={TYPE.text} y={-62} />
    </node>
  );
}

/** A picture that invites to something; the red dot is there until it was followed. */
export function Invitation({ fresh = false, ...place }: NodeProps & { fresh?: boolean }) {
  return (
    <node width={CARD_WIDTH} height={236} {...place}>
      <sprite name="imageCover" picture="Texture/study/banner" width={CARD_WIDTH} height={236} />
      <sprite name="mark" picture="Texture/ui/badge-dot" x={CARD_WIDTH / 2 - 14} y={108} active={fresh} />
    </node>
  );
}

/** A film to watch, two in a row. */
export function Film({
  title,
  text,
  cover = 'Texture/lessons/plus',
  ...place
}: NodeProps & { title: string; text: string; cover?: PicturePath }) {
  return (
    <node name="Video" width={316} height={286} {...place}>
      <sprite name="videoCover" picture={cover} width={316} height={183} y={50} />
      <sprite name="videoBtn" picture="Texture/study/play" scale={0.72} x={116} y={2}>
        <Button />
      </sprite>
      <label
        name="videoTitle"
        text={title}
        size={34}
        color={TYPE.text}
        width={312}
        height={46}
        shrink
        anchorX={0}
        align="left"
        x={-156}
        y={-70}
      />
      <label
        name="videoDesc"
        text={text}
        size={27}
        color={TYPE.quiet}
        width={312}
        height={38}
        shrink
        anchorX={0}
        align="left"
        x={-156}
        y={-112}
      />
    </node>
  );
}

/** A lesson of the map, with the level in which it is practised. */
export function LessonRow({
  title,
  text,
  cover = 'Texture/lessons/plus',
  ...place
}: NodeProps & { title: string; text: string; cover?: PicturePath }) {
  return (
    <sprite name="TeachingVideoListItem" picture="Texture/ui/row" width={CARD_WIDTH} height={220} {...place}>
      <sprite name="icon" picture={cover} width={304} height={176} x={-182} y={4}>
        <Button />
        <sprite picture="Texture/study/play" scale={0.72} x={110} y={-48} />
      </sprite>
      <label name="title" text={title} size={36} color={TYPE.text} anchorX={0} x={-6} y={68} />
      <label name="desc" text={text} size={28} color={TYPE.quiet} anchorX={0} x={-6} y={24} />
      <GreenButton name="Practice" text="练一练" size={40} width={190} height={92} x={236} y={-46} />
    </sprite>
  );
}

/** One of several, in a list of chapters, grades or terms. */
export function Pick({
  text,
  chosen = false,
  width = 220,
  tall = 80,
  size = 34,
  children,
  ...place
}: NodeProps & { text: string; chosen?: boolean; tall?: number; size?: number; children?: Children }) {
  return (
    <sprite
      picture={chosen ? 'Texture/study/field-on' : 'Texture/study/field'}
      width={width}
      height={tall}
      {...place}
    >
      <label
        name="Label"
        text={text}
        size={size}
        width={width - 28}
        height={size * 1.4}
        shrink
        color={chosen ? '#1FA9E8' : '#8A96A3'}
      />
      {children}
    </sprite>
  );
}

/** Practice sheets to print, by knowledge point. */
export function SheetRow({ title, pages, ...place }: NodeProps & { title: string; pages: number }) {
  return (
    <node name="BookPrintListItemKnowledgePoint" width={CARD_WIDTH - 40} height={150} {...place}>
      <sprite picture="Texture/study/sheet" x={-282} scale={1.06} angle={2} />
      <label name="Title" text={title} size={38} color={TYPE.text} anchorX={0} x={-212} y={24} />
      <label
        name="Desc"
        text={`共${pages}页练习`}
        size={29}
        color={TYPE.quiet}
        anchorX={0}
        x={-212}
        y={-26}
      />
      <BlueButton name="Preview" text="预览" size={40} width={156} height={94} x={254} />
    </node>
  );
}

/** A share of a hundred as a ring. */
export function RateRing({ percent, ...place }: NodeProps & { percent: number }) {
  return (
    <node name="Rate" {...place}>
      <sprite picture="Texture/study/ring-track" />
      <sprite name="Ring" picture="Texture/study/ring" fillType="radial" fillRange={percent / 100} />
      <layout type="row" resize="container" y={8}>
        <label name="correctRate" text={`${percent}`} size={76} color={TYPE.text} />
        <label text="%" size={40} color={TYPE.text} y={-10} />
      </layout>
      <label text="正确率" size={28} color={TYPE.quiet} y={-48} />
    </node>
  );
}

/** A number with its unit and what it counts. */
export function Measure({
  name,
  text,
  parts,
  ...place
}: NodeProps & { text: string; parts: [value: string, unit: string][] }) {
  return (
    <node name={name} width={300} height={110} {...place}>
      <label text={text} size={30} color={TYPE.quiet} anchorX={0} x={-150} y={38} />
      <layout type="row" resize="container" spacingX={6} anchorX={0} x={-150} y={-16}>
        {parts.flatMap(([value, unit]) => [
          <label text={value} size={64} color={TYPE.number} />,
          <label text={unit} size={32} color={TYPE.text} y={-8} />,
        ])}
      </layout>
    </node>
  );
}
