/*
 * Turns a kind of formula piece into a fresh node, by way of a table from kinds to element names.
 * A kind without a name yields null, and the component variant passes that null on instead of
 * attaching anything.
 */
import { type Component, Label, type Node } from '#engine';
import { formulaElement } from './FormulaFactory.ts';

export enum EnumElementType {
  ChuHao_FenShu = 0,
  ChuHao_ShuShi = 1,
  ChuHao_HengShi = 2,
  Label = 3,
  AnswerBox = 4,
  Symbol = 5,
  SimpleLine_ShuShi = 6,
  Circle = 7,
  Line = 8,
  FenShuAnswerBox = 9,
}

/**
 * Symbol and ChuHao_HengShi have no entry, so asking for them gives null. Kinds may share an
 * element, as Line and SimpleLine_ShuShi do.
 */
export const ElementMaps: Readonly<Partial<Record<EnumElementType, string>>> = {
  [EnumElementType.ChuHao_FenShu]: 'AnswerBox',
  [EnumElementType.ChuHao_ShuShi]: 'DivisionVerticalDivisionLine',
  [EnumElementType.Label]: 'NativeNumber',
  [EnumElementType.AnswerBox]: 'AnswerBox',
  [EnumElementType.SimpleLine_ShuShi]: 'Line',
  [EnumElementType.Circle]: 'Circle',
  [EnumElementType.Line]: 'Line',
  [EnumElementType.FenShuAnswerBox]: 'FenShuAnswerBox',
};

/** Makes single pieces of a formula by their kind, for views that lay them out themselves. */
export const CalculateFactory = {
  // Without a value, or with an empty one, the label keeps the text it came with.
  createElementNode(type: EnumElementType, value?: string): Node | null {
    const name = ElementMaps[type];
    if (!name) return null;
    const node = formulaElement(name);
    const label = value ? node.getChildByName('label')?.getComponent(Label) : null;
    if (label) label.text = value!;
    return node;
  },

  /** The piece with a component of its own. */
  createElementComponent<T extends Component>(
    type: EnumElementType,
    comp: new () => T,
    value?: string,
  ): T | null {
    return CalculateFactory.createElementNode(type, value)?.addComponent(comp) ?? null;
  },
};
