import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets, type Prefab } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../../resources/index.ts';
import { PopupManager } from '../../../app/popups/PopupManager.ts';
import { ToastManager } from '../../../app/popups/ToastManager.ts';
import { ALLEVENTENUM } from '../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../data/events/eventCenter.ts';
import { Grade } from '../../../data/grades.ts';
import { PopupResPath, ResourcesPath } from '../../../data/paths.ts';
import { UserCenter } from '../../../user/UserCenter.ts';
import { childAt, travelsOf } from '../../testing/climber.ts';
import { PageHomeNewPVEBattle } from './PageHomeNewPVEBattle.ts';

let prefab: Prefab;
let stage: Stage;
beforeAll(async () => {
  defineResources();
  prefab = (await assets.load(ResourcesPath.PageHomeNewPVEBattle, 'prefab'))!;
});

beforeEach(() => {
  storage.clear();
  childAt(Grade.PrimarySchool2, 1);
  stage = new Stage();
});

afterEach(() => {
  vi.restoreAllMocks();
});

/** Beside the first travel, which is passed, or the second. */
function battle(number: number): PageHomeNewPVEBattle {
  const piece = stage.show(prefab.instantiate()).getComponent(PageHomeNewPVEBattle)!;
  piece.updateData(travelsOf(Grade.PrimarySchool2)[number - 1]!, 3);
  return piece;
}

it('is found once its knowledge point is passed, and then leads to the battle', async () => {
  const popup = vi.spyOn(PopupManager.Instance, 'Popup').mockImplementation(() => {});
  const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue(undefined as never);
  const hidden = battle(2);
  const found = battle(1);
  hidden.node.y = 500;
  expect([hidden, found].map(({ starBg }) => starBg.node.active)).toEqual([false, true]);
  await stage.advance(1);
  expect([hidden.massHiding.node.opacity, found.massHiding.node.opacity]).toEqual([0, 255]);
  await stage.tap(hidden.node);
  expect([toast.mock.calls.length, popup.mock.calls.length]).toEqual([1, 0]);
  await stage.tap(found.node);
  expect(popup.mock.calls[0]?.[0]).toBe(PopupResPath.RobotManWarfarePopup);
});

it.each([
  [0, 'battle-0'],
  [2, 'battle-2'],
  [3, 'battle-3'],
  [7, 'battle-0'],
])('shows %i stars as %s after a battle', (star, picture) => {
  const found = battle(1);
  const { knowledgePointId } = found.data!;
  UserCenter.Instance.userModel.kingLevelData.set(knowledgePointId, { knowledgePointId, star } as never);
  eventCenter.emit(ALLEVENTENUM.UpdatePveLevelRank);
  expect(found.starBg.picture).toBe(`Texture/home/${picture}`);
});
