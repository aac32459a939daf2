import { afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { topicsOf } from '#curriculum';
import type { TopicRequest } from '#curriculum/rows';
import { assets, director, type Node, type Prefab, wait } from '#engine';
import { storage } from '#engine/storage';
import { delayFiles } from '#engine/testing/delayFiles';
import { Stage } from '#engine/testing/stage';
import { CloudLoading } from '../../app/popups/CloudLoading.ts';
import { Dialog } from '../../app/popups/Dialog.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { SceneManager } from '../../app/scenes/SceneManager.ts';
import { Grade } from '../../data/grades.ts';
import { TravelState } from '../../data/levels.ts';
import { PopupResPath, ResourcesPath, SceneName } from '../../data/paths.ts';
import { services } from '../../data/services.ts';
import { silence } from '../../data/testing/silence.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { loadFormulaElements } from '../../question/testing/formulaElements.ts';
import { dueBoxes } from '../../user/progress/treasureBoxes.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { childAt, pass, play, travelsOf } from '../testing/climber.ts';
import { PageHomeNew } from './PageHomeNew.ts';
import { PageHomeNewLevelButton } from './pieces/PageHomeNewLevelButton.ts';

let prefab: Prefab;
let stage: Stage;
let page: PageHomeNew;
/** Empty when the backend has none. */
let questions: object[] | undefined;
/** Seconds until they come. */
let delay: number;

silence('CompoundADManager');
beforeAll(async () => {
  await loadFormulaElements();
  prefab = (await assets.load(ResourcesPath.PageHome, 'prefab'))!;
});

beforeEach(() => {
  storage.clear();
  questions = undefined;
  delay = 0.3;
  const sendRequest = async (endpoint: unknown, request?: object) => {
    if (endpoint !== HttpAPI.getTopicData) return undefined;
    await wait(delay);
    return questions ?? topicsOf(request as TopicRequest, 'map');
  };
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
  director.defineScene(SceneName.PVEScene, async () => ({ build: () => [], needs: [] }));
  for (const kind of ['error', 'debug', 'log', 'warn'] as const)
    vi.spyOn(console, kind).mockImplementation(() => {});
});

afterEach(() => {
  vi.restoreAllMocks();
});

async function open(): Promise<void> {
  stage = new Stage();
  stage.show(prefab.instantiate());
  page = stage.canvas.getComponentInChildren(PageHomeNew)!;
  await stage.advance(0.1);
}

const buttons = () =>
  stage.canvas.getComponentsInChildren(PageHomeNewLevelButton).filter(({ node }) => node.activeInHierarchy);
const buttonOf = (idx: number) => buttons().find(({ data }) => data?.idx === idx);
const middle = ({ boxInWorld: { y, height } }: Node) => y + height / 2;

it('the land that is kept ready is the child’s own, also while it has a look at another grade', () => {
  const progress = childAt(Grade.PrimarySchool1, 3);
  const own = progress.CurrentLevel;
  progress.standAt(travelsOf(Grade.Preschool)[0]!.idx);
  progress.initSnapshoot(own);
  const map = PVETopicDataManager.Instance;
  map.played = progress;
  progress.standAt(own);
  void services.loadMap().catch(() => {});
  map.played = undefined;
  expect(assets.spriteFrame('Texture/land-sea/ground')!.refCount).toBe(1);
});

describe('the map', () => {
  it('opens at the level of the child, with the bean beside it, and builds only what is in sight', async () => {
    const progress = childAt(Grade.PrimarySchool1, 40);
    await open();
    const { node } = buttonOf(progress.CurrentLevel)!;
    expect(middle(node)).toBeCloseTo(middle(page.listMap.node), 0);
    expect(Math.abs(middle(page.companion.cursor.node) - middle(node))).toBeLessThan(120);
    expect(page.currentScreenNearestLayer).toBe(page.currentUserLayer);
    page.forceFocusToLayer(page.layerDataMap.size, 0.5);
    let most = 0;
    for (let i = 0; i < 60; i++) {
      await stage.advance(1 / 60);
      most = Math.max(most, buttons().length);
    }
    expect(most).toBeLessThan(15);
    expect(buttonOf(travelsOf(Grade.PrimarySchool1).at(-1)!.idx)).toBeDefined();
    expect([page.btnGoBottom.node.active, page.btnGoTop.node.active]).toEqual([true, false]);
  });

  it('shows another grade from its beginning, without the child', async () => {
    childAt(Grade.Preschool, 5);
    await open();
    page.updateCurrentGradeData(2, 3);
    page.updateMap();
    await stage.advance(0.1);
    expect(buttonOf(travelsOf(Grade.PrimarySchool3)[0]!.idx)).toBeDefined();
    expect([page.companion.cursor.node.active, page.unitProgressContainer.node.active]).toEqual([
      false,
      false,
    ]);
  });
});

describe('the map pulled beyond its end', () => {
  const pullUp = async (distance: number) => {
    const { x, y } = page.listMap.node.worldPosition;
    await stage.drag({ x, y }, { x, y: y + distance });
    await stage.advance(0.6);
  };
  const dialog = () => stage.canvas.getComponentInChildren(Dialog);

  it('offers the grade before, and goes there behind clouds', async () => {
    childAt(Grade.PrimarySchool1, 0);
    await open();
    await pullUp(150);
    expect(dialog()).toBeNull();
    await pullUp(500);
    expect(dialog()!.title.text).toBe('要前往幼儿园吗？');
    await stage.tap('btn_positive');
    await stage.until(() => page.currentGradeOrder === Grade.Preschool);
    expect(stage.canvas.getComponentInChildren(CloudLoading)).not.toBeNull();
    await stage.until(() => !stage.canvas.getComponentInChildren(CloudLoading));
    expect(buttonOf(travelsOf(Grade.Preschool)[0]!.idx)).toBeDefined();
  });

  it('offers nothing before preschool', async () => {
    childAt(Grade.Preschool, 0);
    await open();
    await pullUp(500);
    expect(dialog()).toBeNull();
  });
});

describe('a tap on a level', () => {
  it('moves the child only once its questions are there, and starts one level however often it is tapped', async () => {
    const progress = childAt(Grade.Preschool, 5);
    await open();
    const [now, before] = [progress.CurrentLevel, progress.CurrentLevel - 1];
    await stage.tap(buttonOf(before)!.node);
    expect(progress.CurrentLevel).toBe(now);
    page.startLevel(now, 'practice', 1);
    await stage.until(() => director.scene?.name === SceneName.PVEScene);
    expect([progress.CurrentLevel, progress.order]).toEqual([before, 3]);
  });

  it('leaves everything as it is when no questions come, which the child is told, or the level is locked', async () => {
    const progress = childAt(Grade.Preschool, 5);
    questions = [];
    await open();
    const tell = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
    const now = progress.CurrentLevel;
    const { userModel } = UserCenter.Instance;
    // As the list of films does it.
    Object.assign(userModel, { isTeachingVideoIng: true, isTeachingVideoId: 3 });
    await stage.tap(buttonOf(now - 1)!.node);
    await stage.advance(1);
    expect(tell.mock.calls).toEqual([['现在打不开，请过一会儿再试']]);
    expect(userModel).toMatchObject({ isTeachingVideoIng: false, isTeachingVideoId: -1 });
    expect(stage.canvas.getChildByName('LoadingView')).toBeNull();
    const locked = buttons().find(({ _state }) => _state === TravelState.Locked)!;
    await stage.tap(locked.node);
    await stage.advance(1);
    expect([progress.CurrentLevel, progress.snapshoot, director.scene?.name]).toEqual([
      now,
      undefined,
      'Test',
    ]);
  });
});

describe('back from a level', () => {
  it('a star of practice flies in, and the child stays', async () => {
    const progress = childAt(Grade.Preschool, 1);
    play(progress, 1);
    await open();
    const { CurrentLevel: now } = progress;
    expect(buttonOf(now)!._state).toBe(TravelState.Unlocked);
    await stage.advance(1.5);
    expect([buttonOf(now)!._state, progress.CurrentLevel]).toEqual([TravelState.Stage1, now]);
  });

  it('a passed travel sends the child on, within two and a half seconds', async () => {
    const progress = childAt(Grade.Preschool, 1, 0);
    const { CurrentLevel: now } = progress;
    play(progress, 3);
    await open();
    expect(buttonOf(now + 1)!._state).toBe(TravelState.Locked);
    // A tap before the last star has come doesn't start the same level again.
    await stage.tap(buttonOf(now)!.node);
    await stage.advance(1.8);
    expect(progress.CurrentLevel).toBe(now + 1);
    expect(buttonOf(now + 1)!._isFocused).toBe(true);
    expect(buttonOf(now)!._state).toBe(TravelState.Stage3);
  });

  it.each([
    ['a star', 1],
    ['the star before a treasure box', 3],
  ])('who scrolls away from %s misses nothing', async (_, passed) => {
    const travels = travelsOf(Grade.Preschool);
    const last = travels.findIndex((each) => each.knowledgePointId !== travels[0]!.knowledgePointId) - 1;
    const progress = childAt(Grade.Preschool, passed === 3 ? last : 0, 2);
    const now = progress.CurrentLevel;
    play(progress, 3);
    await open();
    await stage.until(() => progress.snapshoot!.handleTravel);
    page.forceFocusToLayer(40, 0.2);
    if (passed === 3) await stage.until(() => PopupManager.Instance.isPopupHas('OpenBoxPopup'));
    else {
      await stage.until(() => progress.CurrentLevel === now + 1, 1);
      await stage.advance(1);
      expect(buttonOf(now + 1)!._isFocused).toBe(true);
    }
  });

  it('the last travel of a grade leads behind clouds into the next', async () => {
    const grade = travelsOf(Grade.Preschool);
    const progress = childAt(Grade.Preschool, grade.length - 1);
    pass(progress, grade.at(-1)!, 3);
    await open();
    progress.addCurrentLevel();
    await stage.until(() => stage.canvas.getComponentInChildren(CloudLoading));
    expect(page.currentGradeOrder).toBe(Grade.Preschool);
    await stage.until(() => !stage.canvas.getComponentInChildren(CloudLoading));
    expect(buttonOf(travelsOf(Grade.PrimarySchool1)[0]!.idx)!._isFocused).toBe(true);
  });

  it('the box of a finished knowledge point opens, pays once its reward is on screen, and sends the child on after its report', async () => {
    const travels = travelsOf(Grade.Preschool);
    const last = travels.findIndex((each) => each.knowledgePointId !== travels[0]!.knowledgePointId) - 1;
    const progress = childAt(Grade.Preschool, last, 2);
    play(progress, 3);
    await open();
    const bar = () => page.unitProgressContainer.lblUnitProgress.text;
    expect(bar()).toMatch(/^0/);
    const { userModel } = UserCenter.Instance;
    expect([dueBoxes().length, userModel.Gold]).toEqual([1, 0]);
    await stage.until(() => PopupManager.Instance.isPopupHas('OpenBoxPopup'));
    expect([dueBoxes().length, userModel.Gold]).toEqual([0, 300]);
    await stage.advance(7.5);
    expect(bar()).toMatch(/^1/);
    await stage.tap('btnReport');
    expect(progress.CurrentLevel).toBe(travels[last]!.idx);
    await stage.advance(1);
    await stage.tap('btnReport');
    await stage.until(() => PopupManager.Instance.isPopupHas('StudyReport'));
    expect(progress.CurrentLevel).toBe(travels[last]!.idx);
    await stage.tap('btnBack');
    await stage.advance(0.5);
    expect([progress.CurrentLevel, userModel.Gold]).toEqual([travels[last]!.idx + 1, 300]);
  });

  it('where its reward does not come the box says so and keeps it, and the child goes on', async () => {
    const travels = travelsOf(Grade.Preschool);
    const last = travels.findIndex((each) => each.knowledgePointId !== travels[0]!.knowledgePointId) - 1;
    const progress = childAt(Grade.Preschool, last, 2);
    play(progress, 3);
    SceneManager.Instance.resLoader.release();
    delayFiles((path) => path === PopupResPath.OpenBoxPopup);
    const wait = vi.spyOn(ToastManager.Instance, 'showWhile').mockResolvedValue();
    const tell = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
    await open();
    await stage.until(() => wait.mock.calls.at(-1)?.[1]());
    expect(tell).not.toHaveBeenCalled();
    await stage.until(() => progress.CurrentLevel === travels[last]!.idx + 1, 25);
    expect(tell.mock.calls).toEqual([['现在打不开，请过一会儿再试']]);
    expect([dueBoxes().length, UserCenter.Instance.userModel.Gold]).toEqual([1, 0]);
  });

  it('a level that is tapped while the box opens is played in peace, and the box waits on the map', async () => {
    const travels = travelsOf(Grade.Preschool);
    const last = travels.findIndex((each) => each.knowledgePointId !== travels[0]!.knowledgePointId) - 1;
    const progress = childAt(Grade.Preschool, last, 2);
    play(progress, 3);
    await open();
    delay = 3;
    await stage.until(() => progress.snapshoot!.handleTreasureBox);
    await stage.advance(1);
    await stage.tap(buttonOf(travels[last]!.idx)!.node);
    await stage.until(() => director.scene?.name === SceneName.PVEScene);
    await stage.advance(5);
    expect(PopupManager.Instance.hasPopup()).toBe(false);
    expect([dueBoxes().length, UserCenter.Instance.userModel.Gold]).toEqual([1, 0]);
  });
});
