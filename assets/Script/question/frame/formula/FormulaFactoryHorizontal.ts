import { type Label, Layout, type Node } from '#engine';
import { FormulaFactory, type ISimpleNodeParam } from './FormulaFactory.ts';
import { wrapText } from './wrapText.ts';

/** The most that a row holds by weighted count. */
const ROW = 17;
/** Texts are set large if all of it fits one row. */
const LARGE = { fontSize: 60, box: 120, answerBoxScale: 1 };
const SMALL = { fontSize: 40, box: 96, answerBoxScale: 0.8 };
/** What a row leaves free of its container, and what the container has beside its widest row. */
const FREE = 40;
const BESIDE = 90;

export interface MultiLine extends ISimpleNodeParam {
  /** For each row its texts, with "?" for the blanks between them. */
  strs: string[][];
}

/** Rows that read from left to right: formulas, and word problems with blanks. */
export class FormulaFactoryHorizontal extends FormulaFactory {
  createSimpleLine(strArr: readonly string[], look?: ISimpleNodeParam): void {
    const line = this.addRow(strArr.map((token) => this.createSimpleNode(token, false, look)));
    line.getComponent(Layout)?.updateLayout();
  }

  /** Rows of the whole text by weighted count. */
  createMultiLine(longStr: string): void {
    for (const row of wrapText(longStr, ROW, (character) => this.getStrAllLength(character)))
      this.createSimpleLine(row.split(/(\?)/));
  }

  /** Chinese characters count twice, a blank three times. */
  getStrAllLength(str: string): number {
    return [...str].reduce((sum, one) => sum + (one === '?' ? 3 : /[一-龥，]/.test(one) ? 2 : 1), 0);
  }

  /** Whether the text is wider than a row in the container. */
  needLineFeed(longStr: string, tempLabel: Label, container: Node): boolean {
    const widthOf = measure(tempLabel, LARGE);
    return [...longStr].reduce((sum, one) => sum + widthOf(one), 0) > container.width - FREE;
  }

  /** Rows by their width, and how large to write them; narrows the container to them. `tempLabel` only measures. */
  createMultiLine2(longStr: string, tempLabel: Label, container: Node): MultiLine {
    const look = this.needLineFeed(longStr, tempLabel, container) ? SMALL : LARGE;
    const { fontSize, answerBoxScale } = look;
    const widthOf = measure(tempLabel, look);
    const room = container.width - FREE;
    const rows = longStr ? wrapText(longStr, room, widthOf) : [];
    const widths = rows.map((row) => [...row].reduce((sum, one) => sum + widthOf(one), 0));
    container.width = Math.min(room, Math.max(0, ...widths) + BESIDE);
    return { strs: rows.map((row) => row.split(/(\?)/).filter(Boolean)), fontSize, answerBoxScale };
  }
}

function measure(label: Label, { fontSize, box }: typeof LARGE): (character: string) => number {
  label.size = fontSize;
  return (character) => {
    if (character === '?') return box;
    label.text = character;
    return label.node.width;
  };
}

/** The same with other boxes. */
export class FormulaFactoryHorizontal107 extends FormulaFactoryHorizontal {
  protected override answerBoxResName = 'AnswerBox107';
}
