import { type Children, type NodeProps, ref } from '#engine';
import { INK } from './cells.tsx';
import { Line } from './circles.tsx';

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

/** Fields of a number bond: across the whole sheet, beside something else on it, or on the low plate of a battle. */
const BONDS = {
  wide: { whole: { width: 632, height: 150 }, part: { width: 304, height: 230 }, gap: 46 },
  narrow: { whole: { width: 350, height: 140 }, part: { width: 168, height: 300 }, gap: 30 },
  low: { whole: { width: 620, height: 80 }, part: { width: 300, height: 96 }, gap: 20 },
};
export const BOND_HEIGHT = BONDS.wide.whole.height + BONDS.wide.gap + BONDS.wide.part.height;

/** The whole above its two parts; what it is given stands in each of them. */
export function BondFields({
  shape = 'wide',
  children,
  ...place
}: NodeProps & { shape?: keyof typeof BONDS; children?: Children }) {
  const { whole, part, gap } = BONDS[shape];
  const height = whole.height + gap + part.height;
  const y = { whole: (height - whole.height) / 2, part: (part.height - height) / 2 };
  const x = (whole.width - part.width) / 2;
  const fields = {
    part_0: { ...part, x: -x, y: y.part },
    part_1: { ...part, x, y: y.part },
    whole: { ...whole, y: y.whole },
  };
  return (
    <node name="bond" width={whole.width} height={height} {...place}>
      <Line from={[-x / 3, y.whole]} to={[-x, y.part]} />
      <Line from={[x / 3, y.whole]} to={[x, y.part]} />
      {Object.entries(fields).map(([name, field]) => (
        <Field name={name} {...field}>
          {children}
        </Field>
      ))}
    </node>
  );
}

export const bondPlacesIn = (bond: string) =>
  ['part_0', 'part_1', 'whole'].map((name) => ref(`${bond}/${name}`));
export const bondPlaces = bondPlacesIn('bond');

/** Stands where things are missing. */
export function QuestionMark() {
  return <label name="question_mark" text="?" size={100} color="#5fb9e3" />;
}
