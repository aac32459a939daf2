import { beforeEach, expect, test, vi } from 'vitest';
import { Align, director, Node, touches } from '#engine';
import { Stage } from '#engine/testing/stage';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { services } from '../../data/services.ts';
import { ResType } from '../assets/ResLoader.ts';
import { UIManager } from '../layers/UIManager.ts';
import { beginGame, endGame } from '../playing.ts';
import { SceneManager } from '../scenes/SceneManager.ts';
import { SlowPrefabs } from '../testing/prefabs.ts';
import { leadOn } from './openPage.ts';
import { PopupBaseView } from './PopupBaseView.ts';
import { PopupManager, UIIndex } from './PopupManager.ts';
import { ToastManager } from './ToastManager.ts';

const { QUEUE, STACK, SINGLE, NETWORK } = UIIndex;

let log: string[];
let stage: Stage;
let prefabs: SlowPrefabs;
const popups = PopupManager.Instance;

class Page extends PopupBaseView {
  protected override onLoad() {
    super.onLoad();
    log.push(`${this.node.name} load`);
  }
  protected override start() {
    log.push(`${this.node.name} start`);
  }
}
class A extends Page {}
class B extends Page {}
class C extends Page {}
class Badge extends Page {
  override isRepeat = true;
}
class AchievementBadgeGetPopup extends Badge {
  init(achievement: string) {
    log.push(achievement);
  }
}
const classes = { A, B, C, Badge };
type Name = keyof typeof classes;

const frames = () => stage.advance(0.05);
const shown = () =>
  (director.canvas?.getChildByName('PopupLayer')?.children ?? [])
    .filter((node) => node.isValid)
    .map((node) => node.name)
    .join('');

function open(name: Name, kind = QUEUE, init?: (view: Page | undefined) => void) {
  const callBack = (view?: Page) => {
    log.push(`${name} init${view ? '' : ' without view'}`);
    init?.(view);
  };
  popups.Popup(name, classes[name], callBack, kind, false, () => log.push(`${name} closed`));
}

/** The popup's component, wherever its node is. */
async function openLoaded(name: Name, kind = QUEUE, init?: (view: Page | undefined) => void): Promise<void> {
  const { length } = prefabs.asked;
  open(name, kind, init);
  await frames();
  if (prefabs.asked.length > length) prefabs.settle();
  await frames();
}

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  popups.closeAllPopup();
  SceneManager.Instance.resLoader.release();
  stage = new Stage();
  prefabs = new SlowPrefabs({
    A: (
      <node name="A">
        <A />
      </node>
    ),
    B: (
      <node name="B">
        <B />
      </node>
    ),
    C: (
      <node name="C">
        <C />
      </node>
    ),
    Badge: (
      <node name="Badge">
        <Badge />
      </node>
    ),
    Bare: <node name="Bare" />,
    'Prefabs/Popup/AchievementBadgeGetPopup': (
      <node name="Earned">
        <AchievementBadgeGetPopup />
      </node>
    ),
  });
  log = [];
});

test('queue requests load one after another and show one after another', async () => {
  for (const name of ['A', 'B', 'C'] as const) open(name);
  await frames();
  expect(prefabs.asked).toEqual(['A']);
  expect(popups.getMaxPriority()).toBe(3);
  prefabs.settle();
  await frames();
  expect(log).toEqual(['A load', 'A init', 'A start']);
  expect(prefabs.asked).toEqual(['A', 'B']);
  prefabs.settle();
  await frames();
  prefabs.settle();
  await frames();
  expect(popups.getMaxPriority()).toBe(0);
  expect([shown(), UIManager.Instance.getOpenUICount(), popups.isPopupHas('C')]).toEqual(['A', 3, true]);

  log = [];
  popups.closePopupByName('A');
  expect(shown()).toBe('B');
  popups.closePopupByName('C');
  popups.closePopupByName('B');
  expect([shown(), log.join()]).toEqual(['', 'A closed,B load,B init,C init without view,C closed,B closed']);
});

test('a finger that lies on a door opens it no more once a popup has come over it', async () => {
  const opened = vi.fn();
  const door = stage.show(<node name="Door" width={100} height={100} />);
  door.on('touch-end', opened);
  const { x, y } = door.worldPosition;
  touches.start(1, x, y);
  await openLoaded('A', STACK);
  touches.end(1, x, y);
  expect([shown(), opened.mock.calls]).toEqual(['A', []]);
});

test('a tap on what can’t be loaded gets an answer', async () => {
  const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
  popups.Popup('Nowhere', A);
  popups.Popup('Nowhere', A, null, QUEUE);
  await frames();
  expect(toast).toHaveBeenCalledOnce();
});

test('whatever goes wrong with a popup, the queue moves on', async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const warnings = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const fail = () => {
    throw new Error('no');
  };
  // No prefab, no component, a failing init callback, a load that the next level scene cancels.
  popups.Popup('Nowhere', A, (view) => log.push(`nowhere ${view}`), QUEUE);
  popups.Popup('Bare', A, fail, QUEUE);
  open('B', QUEUE, fail);
  open('C');
  await frames();
  expect([prefabs.asked.join(), log.join()]).toEqual(['Bare', 'nowhere undefined']);
  prefabs.settle();
  await frames();
  expect(warnings).toHaveBeenCalledWith('未找到A组件');
  prefabs.settle();
  await frames();
  expect(shown()).toBe('B');
  SceneManager.Instance.resLoader.release();
  prefabs.settle();
  await frames();
  expect(log.at(-1)).toBe('C init without view');
  popups.Popup('Badge', Badge, null, QUEUE, false, fail);
  await frames();
  prefabs.settle();
  await openLoaded('A');
  popups.closePopupByName('B');
  popups.closePopupByName('Badge');
  expect(shown()).toBe('A');
  expect(errors).toHaveBeenCalled();
});

test('a load that fails at first is tried again before the popup is given up', async () => {
  const quiet = [vi.spyOn(console, 'error'), vi.spyOn(console, 'warn')].map((spy) =>
    spy.mockImplementation(() => {}),
  );
  open('A');
  for (const arrives of [false, false, false, true]) {
    await frames();
    prefabs.settle(arrives);
  }
  await frames();
  expect(shown()).toBe('A');
  for (const spy of quiet) spy.mockRestore();
});

test('closing one popup may close and open others without showing any twice', async () => {
  await openLoaded('A', QUEUE, (view) => {
    view!.PopCloseCallBack = () => popups.closePopupByName('B');
  });
  await openLoaded('B');
  await openLoaded('C', QUEUE, (view) => view!.close());
  log = [];
  popups.closePopupByName('A');
  expect(log).toEqual(['B init without view', 'B closed', 'C load', 'C init', 'C closed']);
  await openLoaded('A');
  expect(shown()).toBe('A');
});

test('only one popup of a class, unless the class repeats in the queue', async () => {
  for (const kind of [STACK, QUEUE]) {
    await openLoaded('A', kind);
    await openLoaded('A', kind);
    expect([shown(), UIManager.Instance.getOpenUICount()]).toEqual(['A', 1]);
    popups.closeAllPopup();
    await openLoaded('Badge', kind);
    await openLoaded('Badge', kind);
    expect(UIManager.Instance.getOpenUICount()).toBe(kind === QUEUE ? 2 : 1);
    popups.closeAllPopup();
  }
  await openLoaded('A', SINGLE);
  await openLoaded('B', SINGLE);
  expect(shown()).toBe('B');
  // Whoever asked for another hears that it won't come.
  expect(log.filter((line) => line === 'A init')).toHaveLength(3);
  expect(log.filter((line) => line === 'A init without view')).toHaveLength(2);
});

test('popups lie above each other in the order of their showing; the topmost layer closes first, and then comes the queue', async () => {
  await openLoaded('A');
  await openLoaded('B');
  await openLoaded('C', STACK);
  await openLoaded('Badge', SINGLE);
  popups.popupNode(new Node('Guide'));
  const closed = vi.fn();
  eventCenter.on(UIManager.EventType.OnViewClose, closed, closed);
  popups.closePopupByName('A');
  for (const left of ['CBadgeGuide', 'CGuide', 'GuideB', 'Guide', 'Guide']) {
    await frames();
    expect(shown()).toBe(left);
    UIManager.Instance.popView();
  }
  expect(closed).toHaveBeenCalledTimes(6);
  eventCenter.targetOff(closed);
  const layer = stage.find('PopupLayer');
  expect([layer.width, layer.height, !!layer.getComponent(Align)]).toEqual([768, 1663, true]);
});

test('clearing ends shown and waiting popups, but not what is still to be loaded', async () => {
  await openLoaded('A');
  await openLoaded('B');
  open('C');
  await frames();
  log = [];
  popups.closeAllPopup();
  expect(log).toEqual(['A closed', 'B init without view', 'B closed']);
  prefabs.settle();
  await frames();
  expect(shown()).toBe('C');
});

test.each([
  ['queue', QUEUE],
  ['stack', STACK],
  ['single', SINGLE],
  ['network', NETWORK],
])(
  'what was asked for on the map in the %s opens over no level; only a question about the network does',
  async (_, kind) => {
    const goes = kind === NETWORK;
    // One is shown, in the queue one waits for it, and two are still to be loaded.
    await openLoaded('A', kind);
    await openLoaded('B', kind);
    open('C', kind);
    open('Badge', kind);
    await frames();
    log = [];
    director.launch('Level', [new Node('Canvas')]);
    while (prefabs.isLoading) {
      prefabs.settle();
      await frames();
    }
    expect(shown()).toBe(goes ? 'A' : '');
    const told = log.filter((line) => line.endsWith('without view'));
    const unshown = ['C init without view', 'Badge init without view'];
    if (kind === QUEUE) unshown.unshift('B init without view');
    expect(told).toEqual(goes ? [] : unshown);
    expect(log.filter((line) => line.endsWith('closed'))).toHaveLength(goes ? 0 : kind === SINGLE ? 1 : 2);
    popups.closeAllPopup();
    await openLoaded('A', kind);
    expect(shown()).toBe('A');
  },
);

test('on the way to another scene nothing opens that was asked for before; what the way itself asks does', async () => {
  const leaving = vi.spyOn(SceneManager.Instance, 'isLoadingScene').mockReturnValue(false);
  open('A');
  await frames();
  leaving.mockReturnValue(true);
  prefabs.settle();
  await frames();
  await openLoaded('B', STACK);
  expect([log, shown()]).toEqual([['A init without view', 'B load', 'B init', 'B start'], 'B']);
  leaving.mockRestore();
});

test('over a game opens only what was asked for in it; the queue waits for its end', async () => {
  const game = stage.show(new Node('Game')).addComponent(PopupBaseView);
  open('A', STACK);
  open('B');
  await frames();
  beginGame(game);
  for (let loads = 2; loads > 0; loads--) prefabs.settle();
  await openLoaded('C', STACK);
  popups.closePopupByName('C');
  await frames();
  expect(shown()).toBe('');
  endGame(game);
  expect(shown()).toBe('B');
});

test('what a tap has asked for is called off by the next one that leads elsewhere', async () => {
  const door = stage.show(new Node('Door').setSize(100, 100));
  const tap = async (...names: Name[]) => {
    door.once('touch-end', () => {
      for (const name of names) open(name, STACK);
    });
    await stage.tap(door);
  };
  await tap('A');
  await tap();
  await tap('B', 'C');
  // A page that asks for something by itself calls nothing off.
  open('Badge', STACK);
  while (prefabs.isLoading) prefabs.settle();
  await frames();
  expect([shown(), log[0]]).toEqual(['BCBadge', 'A init without view']);
});

test.each([true, false])(
  'a popup that leads on stays until the next one stands, or can’t come',
  async (comes) => {
    await openLoaded('A', STACK, (view) => view && leadOn(view, 'B', B));
    expect(shown()).toBe('A');
    while (prefabs.isLoading) {
      prefabs.settle(comes);
      await stage.advance(0.5);
    }
    expect(shown()).toBe(comes ? 'B' : '');
  },
);

test('a page that takes long says that its door was tapped', async () => {
  const told = vi.spyOn(ToastManager.Instance, 'showWhile').mockResolvedValue();
  open('A', STACK);
  await frames();
  const [[text, isAwaited]] = told.mock.calls as [[string, () => boolean]];
  expect([text, isAwaited()]).toEqual(['请稍等', true]);
  prefabs.settle();
  await frames();
  expect(isAwaited()).toBe(false);
});

test('a closed popup gives its prefab back, unless it repeats, keeps it, or the next one is loading it', async () => {
  const { resLoader } = SceneManager.Instance;
  const cached = (name: Name) => !!resLoader.getItem(name, ResType.None);
  await openLoaded('A');
  await openLoaded('B');
  await openLoaded('Badge', STACK);
  await openLoaded('C', STACK, (view) => {
    view!.isReleaseSelf = false;
  });
  popups.closeAllPopup();
  // B waited and never loaded, so it has nothing to give back.
  expect(['A', 'B', 'C', 'Badge'].map((name) => cached(name as Name))).toEqual([false, true, true, true]);

  await openLoaded('A', STACK);
  resLoader.release();
  const next = popups.LoadCache('A');
  popups.closeAllPopup();
  expect(await next).not.toBeNull();
});

test('achievements earned together show one by one', async () => {
  const earned = ['first', 'second'];
  services.AchievementDataManager = {
    hasAchievement: () => earned.length > 0,
    getAchievementList: () => [...earned],
    clearAchivementList: () => earned.splice(0),
  } as unknown as typeof services.AchievementDataManager;
  popups.showAchivementPopop();
  popups.showAchivementPopop();
  await frames();
  prefabs.settle();
  await frames();
  popups.closePopupByName('Earned');
  expect(log.filter((line) => !line.startsWith('Earned'))).toEqual(['first', 'second']);
});
