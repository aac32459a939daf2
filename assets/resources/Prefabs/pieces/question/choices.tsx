import { Align, Button, handler, Label, type NodeProps, Prefab, ref, Sprite } from '#engine';
import { DashFrame } from '#script/data/tools/DashFrame';
import { Option60 } from '#script/question/views/choosing/Option60';
import { Tray } from '../level/frame.tsx';
import { INK } from './cells.tsx';
import { things } from './things.tsx';

interface CardProps extends NodeProps {
  /** Size of its digits. */
  text?: number;
  look?: 'card' | 'chosen' | 'strip-white';
  ink?: string;
  isTapped?: boolean;
  tellsAlways?: boolean;
}

/** A card to tap, or one of which other questions are made. */
export function ChoiceCard({
  width = 210,
  height = 346,
  text = 150,
  look = 'card',
  ink = INK.given,
  isTapped = true,
  tellsAlways = false,
  ...place
}: CardProps) {
  return (
    <sprite name="Option" picture={`Texture/art/${look}`} width={width} height={height} {...place}>
      <Option60
        bgNormal={`Texture/art/${look}`}
        tellsAlways={tellsAlways}
        bg={ref('.', Sprite)}
        resultIcon={ref('resultIcon', Sprite)}
        container={ref('container')}
        num={ref('num', Label)}
      />
      {isTapped && <Button handlers={[handler('/', Option60, 'onTap')]} />}
      <node name="container" width={width - 30} height={height - 32} y={5} />
      <label name="num" size={text} width={width - 24} height={height - 20} shrink color={ink} y={5} />
      <sprite name="resultIcon" active={false}>
        <Align right={-10} top={-10} />
      </sprite>
    </sprite>
  );
}

export const choiceCard = new Prefab('Option_60', <ChoiceCard />);
export const formulaCard = new Prefab('Option_65', <ChoiceCard width={228} height={150} text={70} />);
export const numeralCard = new Prefab('Option_64', <ChoiceCard width={290} height={230} text={160} />);
export const groupCard = new Prefab('Option_63', <ChoiceCard width={240} height={700} />);

/** Cards in place of the keypad. */
export function ChoiceTray({ height = 420, spacing = 22 }: { height?: number; spacing?: number }) {
  return (
    <Tray height={height}>
      <layout name="options" type="row" resize="container" spacingX={spacing} y={height / 2} />
    </Tray>
  );
}

/** What is to be counted, or its number, and the cards below. */
export const countAndChoose = (
  <>
    {things}
    <sprite name="field" picture="Texture/art/grass" width={632} height={400}>
      <node name="things" width={590} height={370}>
        <DashFrame strokeColor="#a9d57f" lineWidth={5} cornerRadius={30} segmentLen={12} />
      </node>
      <label name="numeral" size={240} color={INK.given} />
    </sprite>
    <ChoiceTray />
  </>
);

export const countingParts = {
  answerNode: ref('field/things'),
  numeral: ref('field/numeral', Label),
  optionPfb: choiceCard,
  optionContainer: ref('Tray/options'),
};
