import { travelRows } from '#curriculum';
import { PopupResPath } from '#script/data/paths';
import type { CupList } from '#script/rewards/cups/CupList';
import { cupsByGrade } from '#script/rewards/cups/cups';
import { popup } from '../popup.tsx';

const points = new Map(travelRows().map((row) => [row.knowledgePointId, row]));
const cups = [...points.values()].map((row, i) => ({
  ...row,
  finishStatus: Number(i % 4 > 1),
  finishTime: '2027-05-18 10:20:30',
}));

/** Tap "Item0" to see a cup by itself. */
export default popup<CupList>({
  path: PopupResPath.CupList,
  view: 'CupList',
  below: [],
  fill(view) {
    Object.assign(view, { initData: async () => {}, groups: cupsByGrade(cups) });
    view.initUI();
  },
});
