/*
 * Sets a sentence with numbers and blanks as rows of nodes. The string is first cut into rows of
 * items, with numbers and blanks measured as fixed-width cells; then a node is made from a prefab
 * for each item and hung on the line of its row. Blanks are registered as answer boxes on the way,
 * from left to right and top to bottom.
 */
import { readOut } from '#curriculum/making/chinese';
import { Label, type Node, type Prefab } from '#engine';
import { wrapText } from '../../../frame/formula/wrapText.ts';
import { TopicViewBaseGuideGrade1 } from '../../../frame/guide/TopicViewBaseGuideGrade1.ts';
import { wrongTopic } from '../../../frame/wrongTopic.ts';

const WIDTH = { cell: 120, latin: 30, chinese: 60 };
/** While a text is wrapped, each cell counts as one character from here on. */
const CELLS = 0xe000;

/** "树上有8只鸟，飞走了3只，还剩?只鸟。" */
export class TopicView85 extends TopicViewBaseGuideGrade1 {
  answerBoxPfb!: Prefab;
  numberPfb!: Prefab;
  textPfb!: Prefab;
  /** From top to bottom, as wide as the first one. */
  lines: readonly Node[] = [];

  override get story(): string {
    return readOut(this.nativeString);
  }

  override updateTopicUI(): void {
    super.updateTopicUI();
    const { lines, nativeString } = this;
    const rows = this.initLineStrs();
    if (!/[\d+?]/.test(nativeString)) throw wrongTopic('TopicView85', nativeString);
    // Old children go first, so a repeated update starts from empty lines; a line without a row is
    // hidden.
    for (const [i, line] of lines.entries()) {
      line.destroyAllChildren();
      line.active = i < rows.length;
      for (const item of rows[i] ?? []) line.addChild(this.createItem(item));
    }
    if (!this.answerNodeArr.length) throw new Error(`nothing to fill: ${nativeString}`);
  }

  /** What each row holds: blanks, numbers, and the text between them. */
  initLineStrs(): string[][] {
    const cells: string[] = [];
    // push returns the new length, so minus one gives the index: in "有8只，剩?只" the 8 becomes U+E000
    // and the blank U+E001, and wrapping can't break a number of several digits. "+3" is one cell,
    // but a run such as "3+5" stays ordinary text.
    const text = this.nativeString.replace(/[\d+?]+/g, (run) =>
      isCell(run) ? String.fromCharCode(CELLS + cells.push(run) - 1) : run,
    );
    // The capturing group keeps the placeholders when a row is split, and the filter drops the
    // empty pieces around them. Ordinary text finds no entry in cells, as its index is negative or
    // far too high, and stays as it is.
    const rows = wrapText(text, this.lines[0]!.width, widthOf);
    return rows.map((row) =>
      row
        .split(/([\ue000-\uf8ff])/)
        .filter(Boolean)
        .map((item) => cells[item.charCodeAt(0) - CELLS] ?? item),
    );
  }

  private createItem(text: string): Node {
    if (text === '?') {
      const blank = this.answerBoxPfb.instantiate();
      this.pushAnswerBox(blank);
      return blank;
    }
    const item = (isCell(text) ? this.numberPfb : this.textPfb).instantiate();
    item.getComponentInChildren(Label)!.text = text;
    return item;
  }
}

function isCell(run: string): boolean {
  return /^(\?|\+?\d+)$/.test(run);
}

function widthOf(character: string): number {
  const code = character.charCodeAt(0);
  // A cell takes 120 however many digits it has, so "8只" measures 120 + 60 = 180.
  return code >= CELLS && code <= 0xf8ff ? WIDTH.cell : code < 256 ? WIDTH.latin : WIDTH.chinese;
}
