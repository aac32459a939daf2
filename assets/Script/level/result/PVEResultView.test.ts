import { beforeAll, expect, it } from 'vitest';
import { travelRows } from '#curriculum';
import { assets } from '#engine';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { LevelType } from '../../data/levels.ts';
import { PopupResPath } from '../../data/paths.ts';
import type { Travel } from '../../data/Travel.ts';
import { silence } from '../../data/testing/silence.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { PVEResultView } from './PVEResultView.ts';

let travel: Travel;

beforeAll(() => {
  silence();
  defineResources();
  const map = PVETopicDataManager.Instance;
  map.analysisTravelData(travelRows());
  travel = map.getTravelByIdx(map.getTravelTotal())!;
});

const lowest = ({ centerBtn, rightBtn }: PVEResultView) => [centerBtn, rightBtn].find(({ active }) => active);

async function battleResult(stage: Stage, starNumber: number): Promise<PVEResultView> {
  UserCenter.Instance.init();
  // In preschool, where levels have five questions.
  UserCenter.Instance.userModel.pveModel = new PVEModel();
  const prefab = await assets.load(PopupResPath.PVEResultView, 'prefab');
  const popup = stage.show(prefab!.instantiate()).getComponent(PVEResultView)!;
  const figures = { correctNumber: 8, useTime: 60, correctRate: 0, starNumber, comboAllCount: 2 };
  const result = { ...figures, chapterName: travel.chapterName, travel };
  popup.initUI(starNumber > 0, result, LevelType.PVEBattle);
  await stage.until(() => lowest(popup));
  return popup;
}

it("a monster battle's result is about the battle's own level, wherever the child stands", async () => {
  const { panel } = await battleResult(new Stage(), 0);
  expect(panel.title.text).toBe(`第${travel.idx}关  ${travel.chapterName}`);
  expect(panel.rows[0]!.value.text).toBe('8/10');
});

it.each([
  [1365, 0],
  [1365, 3],
  [1024, 0],
  [1024, 3],
])('news of a task lie below its buttons (on a screen of %i, with %i stars)', async (height, stars) => {
  const stage = new Stage({ height });
  const popup = await battleResult(stage, stars);
  await ToastManager.Instance.showToast('任务“完成1关口算练习”完成', 2, true);
  await stage.advance(1);
  const toast = stage.find('Toast').getChildByName('Content')!.boxInWorld;
  expect(toast.y).toBeGreaterThanOrEqual(0);
  expect(toast.y + toast.height).toBeLessThanOrEqual(lowest(popup)!.boxInWorld.y);
});
