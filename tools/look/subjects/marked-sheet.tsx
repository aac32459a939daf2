import { PopupResPath } from '#script/data/paths';
import { DETAILED, type RecognisedItem } from '#script/parents/photo/recognition';
import type { ScanView } from '#script/parents/photo/ScanView';
import { popup } from '../popup.tsx';

const told: readonly [item: string, answer: string, analysis?: string][] = [
  ['NO', '4/5-3/5=1/5', '4/5-3/5=1/5\n分母不变，分子4-3=1。'],
  ['YES', '2/7+3/7=5/7'],
  [
    'NO',
    '314-167=147',
    '314-167=147\n个位4-7不够减，退1，14-7=7\n十位1-1-6不够减，退1，11-1-6=4\n百位3-1-1=1',
  ],
  ['EMPTY', '1-2/8=6/8'],
];

/** A photographed sheet with its marks; the first exercise has fractions, the third the longest explanation. */
export default popup<ScanView>({
  path: PopupResPath.ScanView,
  view: 'ScanView',
  below: [],
  fill(view) {
    view.photoSprite_node.setSize(1500, 2000);
    view.analyType = DETAILED;
    view.showPhoto();
    const data: RecognisedItem[] = told.map(([item, answer, expressionAnalysis], i) => ({
      itemCoord: { x: 200, y: 300 + 160 * i, width: 420, height: 80 },
      item,
      answer,
      expressionAnalysis,
      expressionType: '1',
    }));
    view.parseData({ data } as never);
  },
});
