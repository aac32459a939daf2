import { expect, it } from 'vitest';
import { travelRows } from '#curriculum';
import { assets } from '#engine';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { LevelType } from '../../data/levels.ts';
import { PopupResPath } from '../../data/paths.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from '../data/PVETopicDataManager.ts';
import { PVEResultView } from './PVEResultView.ts';

it("a monster battle's result is about the battle's own level, wherever the child stands", async () => {
  defineResources();
  const map = PVETopicDataManager.Instance;
  map.analysisTravelData(travelRows());
  UserCenter.Instance.init();
  // In preschool, where levels have five questions.
  UserCenter.Instance.userModel.pveModel = new PVEModel();
  const travel = map.getTravelByIdx(map.getTravelTotal())!;
  const prefab = await assets.load(PopupResPath.PVEResultView, 'prefab');
  const stage = new Stage();
  const popup = stage.show(prefab!.instantiate()).getComponent(PVEResultView)!;
  const figures = { correctNumber: 8, useTime: 60, correctRate: 0, starNumber: 0, comboAllCount: 2 };
  popup.initUI(false, { ...figures, chapterName: travel.chapterName, travel }, LevelType.PVEBattle);
  await stage.until(() => popup.rightBtn.active);
  expect(popup.panel.title.text).toBe(`第${travel.idx}关  ${travel.chapterName}`);
  expect(popup.panel.rows[0]!.value.text).toBe('8/10');
});
