import type { Node } from '#engine';
import { ResourceManager } from '../../../app/assets/ResourceManager.ts';
import { EnumSymbol } from '../../../data/AllConstEnum.ts';
import { FormulaElementNumber, FormulaElementSymbol } from './FormulaElement.ts';
import { FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';

export interface ISimpleNodeParam {
  /** Of a text or a sign. */
  fontSize: number;
  answerBoxScale: number;
}

/** A new copy of one of the pieces that all formulas are made of. */
export function formulaElement(name: string): Node {
  const prefab = ResourceManager.Instance.formulaElements.get(name);
  if (!prefab) throw new Error(`no formula element "${name}"`);
  return prefab.instantiate();
}

/** Makes the cells and rows of one formula. They belong to the node that the view puts them on. */
export class FormulaFactory {
  protected answerBoxResName = 'AnswerBox';
  protected nativeNumberResName = 'NativeNumber';
  protected symbolResPath = 'Symbol';
  protected simplelLineResName = 'SimpleLine';

  /** All rows and boxes so far, as they were made. */
  readonly lines: Node[] = [];
  readonly answerBoxArr: FormulaElementAnswerBox[] = [];

  /** "?" gives a blank, a single sign its own cell, anything else a number or a text. */
  createSimpleNode(str: string, isNewLine = false, nodeParam?: ISimpleNodeParam): Node {
    const text = str.replaceAll('*', EnumSymbol.Multiplication).replaceAll('/', EnumSymbol.Division);
    if (str === '?') {
      const node = formulaElement(this.answerBoxResName);
      const box = node.addComponent(FormulaElementAnswerBox);
      box.isAnswerNode = true;
      box.setContent(text, isNewLine);
      if (nodeParam) node.scale = nodeParam.answerBoxScale;
      this.answerBoxArr.push(box);
      return node;
    }
    const isSign = /^[-+*/<>=]$/.test(str);
    const node = formulaElement(isSign ? this.symbolResPath : this.nativeNumberResName);
    const cell = node.addComponent(isSign ? FormulaElementSymbol : FormulaElementNumber);
    cell.setContent(text, isNewLine, nodeParam?.fontSize);
    return node;
  }

  /** A row with the whole text in one cell. */
  createNativeLine(str: string): Node {
    const line = formulaElement('SimpleLine');
    const cell = line.addChild(formulaElement(this.nativeNumberResName));
    cell.addComponent(FormulaElementNumber).setContent(str);
    this.lines.push(line);
    return line;
  }

  protected addRow(cells: readonly Node[]): Node {
    const line = formulaElement(this.simplelLineResName);
    for (const cell of cells) line.addChild(cell);
    this.lines.push(line);
    return line;
  }
}
