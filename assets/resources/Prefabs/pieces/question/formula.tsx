import { Align, type NodeProps, Prefab, ref } from '#engine';
import { DivisionBracket } from '#script/question/frame/formula/DivisionBracket';
import { INK } from './cells.tsx';

/** Height of a row of text, and of its blanks. */
export const ROW = 84;

/** As wide as its text. */
export function TextElement({
  name,
  color = INK.given,
  y = 0,
}: {
  name: string;
  color?: string;
  y?: number;
}) {
  return (
    <layout name={name} type="row" resize="container" height={ROW}>
      <label name="label" size={60} color={color} y={y} />
    </layout>
  );
}

/** Gets the rows of a question's text. */
export function TextRows() {
  return <layout name="topicContainer" type="column" resize="container" spacingY={24} />;
}

/** Cells of a written calculation stand in columns, 100 apart. */
const GAP = 8;
export const PLACE = { width: 100 - GAP, height: 116 };
export const SMALL_PLACE = { width: 100 - GAP, height: 84 };

export function PlaceElement({
  size,
  color = INK.given,
  y = 0,
  ...place
}: NodeProps & { size: number; color?: string }) {
  return (
    <node {...PLACE} {...place}>
      <label name="label" size={size} color={color} y={y} />
    </node>
  );
}

/** Rows of a written calculation share their right end. */
export function PlaceRow(place: NodeProps) {
  return (
    <layout type="row" resize="container" spacingX={GAP} anchorX={1} {...place}>
      <Align right={0} />
    </layout>
  );
}

/** Divisor, bracket and dividend. */
export function DivisionLine({ name }: { name: string }) {
  const cells = {
    type: 'row',
    resize: 'container',
    spacingX: GAP,
    height: SMALL_PLACE.height,
    y: -7,
  } as const;
  return (
    <layout name={name} type="row" resize="container" spacingX={2} height={98} anchorX={1}>
      <Align right={0} />
      <DivisionBracket line={ref('bracket/line')} dividend={ref('dividendContainer')} />
      <layout name="divisorContainer" {...cells} />
      <sprite name="bracket" picture="Texture/art/bracket" y={-5}>
        <sprite name="line" picture="Texture/art/rule" height={9} anchorX={0} x={-8} y={47} />
      </sprite>
      <layout name="dividendContainer" {...cells} />
    </layout>
  );
}

/** Between a calculation and its result; as wide as the view makes the line, with room for a sign before it. */
export function EqualLine(place: NodeProps) {
  return (
    <node name="EqualLine" height={30} {...place}>
      <sprite name="splitLine-001" picture="Texture/art/rule" width={300} height={11} />
      {/* At the height of the row above. */}
      <node name="symbolContainer" y={PLACE.height / 2 + 23} />
    </node>
  );
}

export const equalLine = new Prefab('EqualLine', <EqualLine />);

/** Behind the digits of a place, with its name. */
export const placeStrip = new Prefab(
  'Place',
  <sprite name="Place" picture="Texture/art/strip" width={96}>
    <label name="label" size={34} color="#a5865f">
      <Align top={14} />
    </label>
  </sprite>,
);

/** Gets the rows of a calculation in columns, and the strips behind its places. */
export function PlaceRows() {
  return (
    <>
      <node name="places" />
      <layout name="topicContainer" type="column" resize="container" spacingY={8} paddingBottom={12} />
    </>
  );
}

/** Where a view finds them. */
export const placeRows = {
  topicContainer: ref('topicContainer'),
  places: ref('places'),
  place_prefab: placeStrip,
};
