import type { Node } from '#engine';
import { WeightMax } from '../../../data/AllConstEnum.ts';
import { Blank } from '../cells/Blank.ts';
import type { FormulaElementAnswerBox } from './FormulaElementAnswerBox.ts';
import { FormulaFactory } from './FormulaFactory.ts';

/** From one place to the next, and what a decimal point takes between them. */
export const STEP = 100;
const POINT = 44;

/** What a row of characters takes, each in its place. */
export function widthOf(characters: readonly string[]): number {
  return characters.reduce((sum, character) => sum + (character === '.' ? POINT : STEP), 0);
}

/** Weight of a box by its place from the left, 0 first, in a row of so many cells. */
type Weigh = (place: number, cells: number) => number;

/**
 * Rows of a written calculation, aligned on their right end. The boxes' weights say in which order they are filled.
 * `row` counts the rows of the written form from 1, rules included; "#" stands for an empty place.
 */
export class FormulaFactoryVertical extends FormulaFactory {
  protected override answerBoxResName = 'VerticalAnswerBox';
  protected override nativeNumberResName = 'VerticalNativeNumber';
  protected override symbolResPath = 'VerticalSymbol';
  protected override simplelLineResName = 'VerticalSimpleLine';

  createSimpleLine(tokens: readonly string[], row: number): Node {
    return this.addRow(this.createCells(tokens, byPlace(row)));
  }

  /** Sums, the largest weight first: column by column from the right, each from the top. */
  createSimpleLine4(tokens: readonly string[], row: number): Node {
    const cells = this.createCells(tokens, byPlace(row));
    cells.forEach((cell, i) => {
      if (tokens[i] === '#') hide(cell);
    });
    return this.addRow(cells);
  }

  /** Chains and decimals, the smallest weight first: row by row, each from the right. */
  createSimpleLine3(tokens: readonly string[], row: number): Node {
    const cells = this.createCells(tokens, byRow(row));
    cells.forEach((cell, i) => {
      if (tokens[i] === '.') cell.width -= STEP - POINT;
    });
    const last = tokens.includes('.') ? tokens.findLastIndex((token) => token !== '0') : tokens.length;
    const from = tokens[last] === '.' ? last : last + 1;
    cells.forEach((cell, i) => {
      if (tokens[i] === '#' || i >= from) hide(cell);
    });
    return this.addRow(cells);
  }

  /** Products, in the same order. A row that begins with "#" stands one place further left. */
  createSimpleLine2(tokens: readonly string[], row: number): Node {
    const made = this.answerBoxArr.length;
    const cells = this.createCells(tokens, byRow(row)).filter((_, i) => tokens[i] !== '#');
    for (const box of this.answerBoxArr.slice(made)) box.levelRow = row;
    if (tokens[0] === '#') cells.push(hide(this.createSimpleNode('#')));
    return this.addRow(cells);
  }

  /** All boxes as the child fills them. */
  fillOrder(first: 'largest' | 'smallest'): FormulaElementAnswerBox[] {
    const sign = first === 'largest' ? -1 : 1;
    return [...this.answerBoxArr].sort((a, b) => sign * (a.weight - b.weight));
  }

  /** Draws each box as wide as its answer, over the places that its digits and its decimal point take. */
  widenBoxes(): void {
    for (const { node, answerArr } of this.answerBoxArr) {
      const [whole = '', decimals = ''] = answerArr[0]!.split('.');
      const after = decimals ? POINT + decimals.length * STEP : 0;
      node.getComponent(Blank)?.reach((whole.length - 1) * STEP, after);
    }
  }

  protected createCells(tokens: readonly string[], weigh: Weigh): Node[] {
    return tokens.map((token, i) => {
      const cell = this.createSimpleNode(token);
      if (token === '?') this.answerBoxArr.at(-1)!.weight = weigh(i, tokens.length);
      return cell;
    });
  }
}

const byPlace =
  (row: number): Weigh =>
  (place, cells) =>
    WeightMax * 0.1 ** (cells - 1 - place) - 0.1 * row;

const byRow =
  (row: number): Weigh =>
  (place) =>
    10 * row - place;

/** It keeps its place. */
function hide(cell: Node): Node {
  cell.opacity = 0;
  return cell;
}
