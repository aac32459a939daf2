import { beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { assets, type Node } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { HomeEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { COREPAGE } from '../../data/mainScene.ts';
import { PopupResPath } from '../../data/paths.ts';
import { loadPopups, Parent } from '../../user/settings/testing/parent.ts';
import { AchievementDataItem } from '../achievements/AchievementDataItem.ts';
import { AchievementDataManager } from '../achievements/AchievementDataManager.ts';
import { AchievementBookBadgeListItem } from './AchievementBookBadgeListItem.ts';
import type { AchievementBookShowPopup } from './AchievementBookShowPopup.ts';
import type { PageAchievementBook } from './PageAchievementBook.ts';

const achievements = AchievementDataManager.Instance;
const { PageAchievement, PageAchievementBook: Book, AchievementBookShowPopup: Card } = PopupResPath;

let parent: Parent;

beforeAll(() => loadPopups(PageAchievement, Book, Card, 'AchievementConfig'));
beforeEach(async () => {
  parent = new Parent();
  await achievements.loadLocalAchievementConfig();
  achievements.allAchievementList = [];
  achievements.completedAchievementList = [];
});

const order = (key: string, rest: object) =>
  AchievementDataItem.from({ ...achievements.localAchievementMap.get(key)!, ...rest });
const cells = (page: Node) =>
  page.children
    .filter(({ isValid }) => isValid)
    .map((cell) => cell.getComponent(AchievementBookBadgeListItem)!);

it('every badge that the book shows has its picture', () => {
  const shown = [...achievements.localAchievementMap.values()].filter(({ taskTab }) => taskTab !== '1');
  const missing = shown.filter(({ nameIcon }) => !assets.has(`Texture/achievementBadge/${nameIcon}`));
  expect(missing.map(({ nameIcon }) => nameIcon)).toEqual([]);
});

it('shows what is won first, how far the rest has come, and builds only pages in sight', async () => {
  achievements.allAchievementList = [order('15-5', { progress: 18 })];
  achievements.completedAchievementList = [order('15-2', { progress: 18, finishStatus: 1 })];
  const book = await parent.open<PageAchievementBook>(Book, 'PageAchievementBook');
  const { pages } = book.pageView;
  expect(pages).toHaveLength(4 + 9 + 6);
  const [won, next, after] = cells(pages[0]!);
  expect([won!.data!.groupOrder, won!.spriteBadge.grayscale, won!.progressBar.node.active]).toEqual([
    '2',
    false,
    false,
  ]);
  expect([next!.data!.groupOrder, next!.progressBar.progress]).toEqual(['1', 1]);
  expect([after!.data!.groupOrder, after!.progressBar.progress]).toEqual(['3', 1]);
  expect(pages.slice(2).flatMap(cells)).toEqual([]);

  await parent.stage.tap('more');
  await parent.stage.advance(0.1);
  expect([book.pageView.currentPage, book.indicator.dots.length]).toEqual([13, 6]);
  expect([cells(pages[0]!).length, cells(pages[13]!).length]).toEqual([0, 9]);

  // News from the backend leave the child on its page.
  eventCenter.emit('UpdateAchievementProgress');
  await parent.stage.advance(0.1);
  expect([book.pageView.currentPage, book.tabView.currentIndex]).toEqual([13, 2]);
});

it('a hand tells that pages turn, until the child has turned one', async () => {
  const open = () => parent.open<PageAchievementBook>(Book, 'PageAchievementBook');
  let book = await open();
  await parent.stage.until(() => book.spineHand.node.active, 2);
  await parent.stage.drag({ x: 500, y: 800 }, { x: 200, y: 800 });
  await parent.stage.advance(4);
  expect([book.pageView.currentPage, book.spineHand.node.active]).toEqual([1, false]);
  book.onTapClose();
  await parent.stage.advance(0.1);
  book = await open();
  await parent.stage.advance(3);
  expect(book.spineHand.node.active).toBe(false);
});

it('a badge of the king battle that isn’t won leads there, with nothing left above it', async () => {
  const gone = vi.fn();
  eventCenter.on(HomeEvent.switchTab, gone, gone);
  await parent.open(PageAchievement, 'PageAchievement');
  await parent.open(Book, 'PageAchievementBook');
  const card = async (key: string, rest = {}) => {
    const popup = await parent.open<AchievementBookShowPopup>(Card, 'AchievementBookShowPopup');
    popup.init(order(key, rest));
    await parent.stage.advance(0.1);
    return popup;
  };
  const won = await card('1-1', { finishStatus: 1, achievementTime: '2027-05-18 10:20:30' });
  expect([won.labelDate.text, won.labelRank.node.active, won.buttonGo.node.active]).toEqual([
    '获得时间: 2027-05-18',
    true,
    false,
  ]);
  won.onTapClose();
  await parent.stage.advance(0.1);
  const due = await card('15-1', { finishStatus: 2 });
  expect([due.labelDate.node.active, due.labelTitle.node.parent!.active]).toEqual([false, false]);
  await parent.stage.tap('buttonGo');
  const open = ['PageAchievement', 'PageAchievementBook', 'AchievementBookShowPopup'];
  expect(open.filter((name) => PopupManager.Instance.isPopupHas(name))).toEqual([]);
  expect(gone).toHaveBeenCalledWith(COREPAGE.PVPPage);
  eventCenter.targetOff(gone);
});
