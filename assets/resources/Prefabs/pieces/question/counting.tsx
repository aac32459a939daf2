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

/** Fields of a number bond. */
const WHOLE = { width: 632, height: 150 };
const PART = { width: 304, height: 230 };
const GAP = 46;
export const BOND_HEIGHT = WHOLE.height + GAP + PART.height;

/** The whole above its two parts; what it is given stands in each of them. */
export function BondFields({ children, ...place }: NodeProps & { children?: Children }) {
  const y = { whole: (BOND_HEIGHT - WHOLE.height) / 2, part: (PART.height - BOND_HEIGHT) / 2 };
  const x = (WHOLE.width - PART.width) / 2;
  const fields = {
    part_0: { ...PART, x: -x, y: y.part },
    part_1: { ...PART, x, y: y.part },
    whole: { ...WHOLE, y: y.whole },
  };
  return (
    <node name="bond" width={WHOLE.width} height={BOND_HEIGHT} {...place}>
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

export const bondPlaces = ['part_0', 'part_1', 'whole'].map((name) => ref(`bond/${name}`));

/** Stands where things are missing. */
export function QuestionMark() {
  return <label name="question_mark" text="?" size={100} color="#5fb9e3" />;
}
