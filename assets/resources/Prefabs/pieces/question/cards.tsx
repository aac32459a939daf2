import { Button, type Children, Layout, Prefab, ref } from '#engine';
import { GreenButton, OrangeButton } from '../buttons.tsx';
import { Tray } from '../level/frame.tsx';
import { INK } from './cells.tsx';
import { ChoiceCard } from './choices.tsx';

const PICTURES = { width: 184, height: 216, text: 100, tellsAlways: true };
const NUMBERS = { width: 160, height: 168, text: 104 };

const SLOT = { name: 'Slot', look: 'chosen', ink: '#5fb9e3', isTapped: false } as const;

const number = new Prefab('Number', <label name="Number" size={94} color={INK.given} />);
const sign = new Prefab('Sign', <label name="Sign" size={76} color={INK.sign} y={8} />);

/** An equation whose numbers are cards with as many things. */
export const pictureEquation = {
  topicNodes: ref('topicNodes', Layout),
  termPfb: new Prefab('Term', <ChoiceCard {...PICTURES} look="strip-white" isTapped={false} />),
  slotPfb: new Prefab('Slot', <ChoiceCard {...PICTURES} {...SLOT} />),
  numberPfb: number,
  signPfb: sign,
};
/** One in digits. */
export const numberEquation = {
  ...pictureEquation,
  slotPfb: new Prefab('Slot', <ChoiceCard {...NUMBERS} {...SLOT} />),
};

export const cardGap = new Prefab('Gap', <sprite name="Gap" picture="Texture/art/gap" />);
export const pictureCard = new Prefab('Card', <ChoiceCard {...PICTURES} isTapped={false} />);
export const numberCard = new Prefab('Card', <ChoiceCard {...NUMBERS} isTapped={false} />);
export const pictureChoice = new Prefab('Card', <ChoiceCard {...PICTURES} />);

export function EquationRow({ spacing = 0 }: { spacing?: number }) {
  return <layout name="topicNodes" type="row" resize="container" spacingX={spacing} useScale />;
}

/** What is dragged, and below it the buttons to clear everything away and to hand it in. */
export function DragTray({ height = 400, children }: { height?: number; children: Children }) {
  const place = { width: 270, height: 112, y: 92, size: 48 };
  return (
    <Tray height={height}>
      {children}
      <OrangeButton name="btn_clear" text="清空" {...place} x={-150} />
      <GreenButton name="btn_submit" text="提交" {...place} x={150} />
    </Tray>
  );
}

export const dragButtons = {
  btnClear: ref('Tray/btn_clear', Button),
  btnSubmit: ref('Tray/btn_submit', Button),
};
