import { type Figure, Label, Layout, Node, type Prefab } from '#engine';
import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { FormulaElementFenShuLabel } from './formula/FormulaFenShuLabel.ts';
import type { Run } from './Run.ts';

/** What the cells of a row are made from. */
export interface RowCells {
  playerNumber_prefab: Prefab | null;
  playerSymbol_prefab: Prefab | null;
  originalNumber_prefab: Prefab | null;
  originalSymbol_prefab: Prefab | null;
  /** Of "3/4", where a row has such. */
  originalFraction_prefab?: Prefab | null;
}

export interface AcrossBaseData extends Partial<RowCells> {
  /** Numbers, signs and "?" for the blanks. */
  topics: readonly string[];
  /** Gets the cells; it is scaled, and moved sideways into the middle. */
  currentTopic_node: Node;
  /** A longer row is made smaller. */
  totalWidth: number;
  sizeScale: number;
  /** Characters of the answer: a blank has room for two, and grows for more. */
  answerLen: number;
  /** The verdict mark, put beside the row's end. */
  topicJudge_sp?: Figure | null;
  /** Where they differ from the usual ones. */
  widths?: Partial<typeof WIDTH>;
}

const WIDTH = { signBlank: 160, numberBlank: 190, digit: 65, character: 60, chinese: 80, fraction: 130 };
/** Distance of the verdict mark from the row's end. */
const BESIDE = 50;
/** Of the little pictures' rows and columns. */
const PICTURE = { height: 60, gap: 10 };

/** Lays a formula out in a row and gives its blanks, from left to right. */
export function layRow(data: AcrossBaseData & RowCells, topicType: number): Node[] {
  const { currentTopic_node: row, totalWidth, sizeScale, topicJudge_sp } = data;
  const widths = { ...WIDTH, ...data.widths };
  const blanks: Node[] = [];
  let length = 0;
  for (const token of data.topics) {
    const [cell, width] = token === '?' ? makeBlank(data, topicType, widths) : makeGiven(data, token, widths);
    if (!cell) continue;
    if (token === '?') blanks.push(cell);
    // The point of a short decimal takes little room.
    const room =
      topicType === TOPICTYPE.size_symbol && token.includes('.') ? width - widths.character / 2 : width;
    cell.setPosition(length + room / 2, 0);
    row.addChild(cell);
    length += room;
  }
  row.width = length;
  row.scale = Math.min(sizeScale, length ? totalWidth / length : sizeScale);
  const half = (length * row.scale) / 2;
  row.x = -half;
  topicJudge_sp?.node.setPosition(half + BESIDE, row.y);
  return blanks;
}

function makeBlank(
  data: AcrossBaseData & RowCells,
  topicType: number,
  widths: typeof WIDTH,
): [Node | undefined, number] {
  if (topicType === TOPICTYPE.across_symbol || topicType === TOPICTYPE.size_symbol)
    return [data.playerSymbol_prefab?.instantiate(), widths.signBlank];
  const blank = data.playerNumber_prefab?.instantiate();
  const more = widths.digit * Math.max(0, data.answerLen - 2);
  if (blank) blank.width += more;
  return [blank, widths.numberBlank + more];
}

function makeGiven(data: RowCells, token: string, widths: typeof WIDTH): [Node | undefined, number] {
  const fraction = token.length > 1 && token.includes('/') && data.originalFraction_prefab?.instantiate();
  if (fraction) {
    const [top = '', below = ''] = token.split('/');
    fraction.getComponent(FormulaElementFenShuLabel)!.bindData(top, below);
    return [fraction, widths.fraction];
  }
  const isChinese = token.charCodeAt(0) > 255;
  const isNumber = isChinese || !Number.isNaN(Number(token));
  const cell = (isNumber ? data.originalNumber_prefab : data.originalSymbol_prefab)?.instantiate();
  const label = cell?.getChildByName('label')?.getComponent(Label);
  if (label) label.text = { '*': '×', '/': '÷' }[token] ?? token;
  return [cell, (isChinese ? widths.chinese : widths.character) * token.length];
}

/** Puts every other token, the numbers, into the circles; gives the blanks. */
export function fillCircles(
  tokens: readonly string[],
  circles: readonly Node[],
  number: Prefab,
  blank?: Prefab | null,
): Node[] {
  const blanks: Node[] = [];
  circles.forEach((circle, i) => {
    circle.destroyAllChildren();
    const token = tokens[2 * i] ?? '';
    const isAsked = !!blank && token === '?';
    const cell = circle.addChild((isAsked ? blank : number).instantiate());
    const label = cell.getChildByName('label')?.getComponent(Label);
    if (isAsked) blanks.push(cell);
    else if (label) label.text = token;
  });
  return blanks;
}

/**
 * Fills the middle of a node with copies of a little picture, column by column, one more each frame; slow frames bring
 * several, so that no child counts half a picture. The grid has its full size at once.
 */
export function growPictures(run: Run, target: Node, rows: number, count: number, picture: Prefab): Node {
  const grid = new Node('Pictures');
  const layout = grid.addComponent(Layout);
  Object.assign(layout, { type: 'grid', byColumns: true, perLine: rows, spacingX: PICTURE.gap });
  target.addChild(grid);
  if (!(count > 0)) return grid;
  const first = picture.instantiate();
  const columns = Math.ceil(count / rows);
  grid.setSize(columns * (first.width + PICTURE.gap) - PICTURE.gap, rows * PICTURE.height);
  grid.addChild(first);
  const growing = run.every(1 / 60, () => {
    if (grid.children.length >= count) growing.stop();
    else grid.addChild(picture.instantiate());
  });
  return grid;
}
