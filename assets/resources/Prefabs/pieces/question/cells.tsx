import {
  Align,
  type Children,
  type Handler,
  Label,
  type NodeProps,
  Prefab,
  ProgressBar,
  ref,
  Sprite,
} from '#engine';
import { AnswerCard } from '#script/question/frame/cells/AnswerCard';
import { Blank } from '#script/question/frame/cells/Blank';
import { FormulaCircle } from '#script/question/frame/formula/FormulaCircle';
import { FormulaElementAnswerBox } from '#script/question/frame/formula/FormulaElementAnswerBox';
import { FormulaElementFenShuLabel } from '#script/question/frame/formula/FormulaFenShuLabel';
import { CreamButton } from '../buttons.tsx';

export const INK = { given: '#5b3a1e', sign: '#f0872a' };
const ASK = '#5fb9e3';

interface TextProps extends NodeProps {
  text?: string;
  size?: number;
  color?: string;
}

/** A given number, or a word. */
export function NumberCell({ text = '', size = 112, color = INK.given, ...place }: TextProps) {
  return (
    <node name="Number" {...place}>
      <label name="label" text={text} size={size} color={color} />
    </node>
  );
}

/** An operator or a comparison. */
export function SignCell({ text = '', size = 112, color = INK.sign, ...place }: TextProps) {
  return (
    <node name="Sign" {...place}>
      {/* Signs lie low in the font; they belong at half the height of the digits. */}
      <label name="label" text={text} size={size} color={color} y={size * 0.1} />
    </node>
  );
}

/** A given number in a circle. */
export function CircleCell(place: NodeProps) {
  return (
    <sprite name="Number" picture="Texture/art/o-given" {...place}>
      <label name="label" size={92} shrink width={92} color={INK.given} />
    </sprite>
  );
}

/** A place for an answer, of any size. `rest` ends the names of what shows until it is the blank's turn. */
export function BlankCell({
  width = 120,
  height = 136,
  text = '',
  focused = true,
  verdict = null,
  rest = 'unfocused',
  isRound = false,
  children,
  above,
  ...place
}: NodeProps &
  Partial<Pick<Blank, 'text' | 'focused' | 'verdict' | 'isRound'>> & {
    rest?: 'unfocused' | 'unselected';
    children?: Children;
    /** Drawn over everything. */
    above?: Children;
  }) {
  return (
    <node name="Blank" width={width} height={height} {...place}>
      <Blank
        text={text}
        focused={focused}
        verdict={verdict}
        isRound={isRound}
        label={ref('label', Label)}
        background={ref('background', Sprite)}
        askBackground={ref('askBackground', Label)}
        restBackground={ref(`background-${rest}`, Sprite)}
        restAsk={ref(`askBackground-${rest}`)}
        rightFrame={ref('rightFrame', Sprite)}
        wrongFrame={ref('wrongFrame', Sprite)}
        freePlace={ref('freePlace', Sprite)}
      />
      {children}
      <sprite name={`background-${rest}`} picture="Texture/art/a-wait" active={false} />
      <sprite name="background" picture="Texture/art/a-next" />
      <Frame name="rightFrame" beyond={isRound ? 3 : 14} />
      <Frame name="wrongFrame" beyond={isRound ? 3 : 14} />
      {/* The first text below the node is the one that a formula writes. */}
      <label name="label" shrink active={false} />
      <sprite name="freePlace" picture="Texture/art/c-wait" active={false} />
      <label name="askBackground" text="?" color={ASK} />
      <node name={`askBackground-${rest}`} active={false} />
      {above}
    </node>
  );
}

/** A blank that takes the keys itself, where a question has several or one with several answers. */
export function AnswerBox(place: Parameters<typeof BlankCell>[0]) {
  return (
    <BlankCell name="AnswerBox" {...place}>
      <FormulaElementAnswerBox />
    </BlankCell>
  );
}

/** `beyond` its upper right corner reaches the badge. */
function Frame({ name, beyond }: { name: 'rightFrame' | 'wrongFrame'; beyond: number }) {
  const verdict = name === 'rightFrame' ? 'right' : 'wrong';
  return (
    <sprite name={name} picture={`Texture/art/a-${verdict}`} active={false}>
      <sprite name="badge" picture={`Texture/art/badge-${verdict}`}>
        <Align right={-beyond} top={-beyond} />
      </sprite>
    </sprite>
  );
}

/** A given fraction; its numbers can be changed. */
export function FractionCell({
  top = '',
  below = '',
  size = 60,
  ...place
}: NodeProps & { top?: string | number; below?: string | number; size?: number }) {
  return (
    <node name="Fraction" width={size * 1.8} height={size * 2.6} {...place}>
      <FormulaElementFenShuLabel labelFenZi={ref('top', Label)} labelFenMu={ref('below', Label)} />
      <label name="top" text={`${top}`} size={size} color={INK.given} y={size * 0.7} />
      <sprite name="bar" picture="Texture/art/rule" width={size * 1.6} height={size * 0.14} />
      <label name="below" text={`${below}`} size={size} color={INK.given} y={size * -0.7} />
    </node>
  );
}

/** A pie for `FormulaCircle` to colour. */
export function PieCell(place: NodeProps) {
  return (
    <sprite name="Pie" picture="Texture/art/pie-plain" {...place}>
      <FormulaCircle linePrefab={ref('cut')} progress={ref('gold', ProgressBar)} />
      <sprite name="gold" picture="Texture/art/pie-gold" fillType="radial">
        <ProgressBar bar={ref('.', Sprite)} mode="filled" />
      </sprite>
      <sprite name="cut" picture="Texture/art/pie-cut" anchorY={0} active={false} />
    </sprite>
  );
}

/** The mark that comes over a judged question: plays "right" or "wrong" and is gone again. */
export function VerdictMark(place: NodeProps) {
  return <figure name="TopicSpine" source="Figures/verdict" scale={0.5} active={false} {...place} />;
}

/** The question's own way past it. */
export function SkipButton({ handlers, ...place }: NodeProps & { handlers?: Handler[] }) {
  return (
    <CreamButton
      name="Button_skip"
      textName="label"
      text="跳过"
      active={false}
      handlers={handlers}
      {...place}
    />
  );
}

/** A card to be tapped, or carried to its place. */
export function answerCard(width: number, height = width): Prefab {
  return new Prefab(
    'AnswerCard',
    <sprite name="AnswerCard" picture="Texture/art/card" width={width} height={height}>
      <AnswerCard content={ref('Text', Label)} />
      <label
        name="Text"
        size={width * 0.62}
        color={INK.given}
        width={width * 0.88}
        shrink
        y={height * 0.03}
      />
    </sprite>,
  );
}

const round = { width: 132, height: 132, isRound: true };

/** For fields that take the cells of a row as prefabs: a row gives each character 60. */
export const numberCell = new Prefab('Number', <NumberCell size={94} />);
export const signCell = new Prefab('Sign', <SignCell size={86} />);
/** As wide as two digits; the row widens it for more. */
export const numberBlank = new Prefab('NumberBlank', <BlankCell width={168} rest="unselected" />);
export const signBlank = new Prefab('SignBlank', <BlankCell width={136} rest="unselected" />);
/** For the circles of splits and merges. */
export const circleNumber = new Prefab('CircleNumber', <CircleCell />);
export const circleBlank = new Prefab('CircleBlank', <BlankCell {...round} />);
export const circleBox = new Prefab('CircleBox', <AnswerBox {...round} />);
