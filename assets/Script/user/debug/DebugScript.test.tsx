/*
 * Tries the hidden debug mode on a stage: the ten taps that ask for it, the text that names a
 * level, and the panel's test of one question type. Toasts are caught in a list instead of being
 * shown, and the setup clears what would outlast a test, such as the storage and the static debug
 * flag.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { definePrefabs, EditBox, ref } from '#engine';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import Panel from '../../../resources/Prefabs/DebugPanel.tsx';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { platform, usePlatform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { startHostStub } from '../../net/testing/hostStub.ts';
import { DebugScript } from './DebugScript.ts';
import { DebugSwitchVisible } from './DebugSwitchVisible.ts';

/**
 * A copy, taken before a test changes the platform, so that each test can be followed by a return
 * to it.
 */
const asStarted = { ...platform };
const toasts: string[] = [];
let stage: Stage;

beforeEach(() => {
  for (const method of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, method).mockImplementation(() => {});
  // Emptied in place, because the spy pushes into this same array.
  toasts.length = 0;
  vi.spyOn(ToastManager.Instance, 'showToast').mockImplementation(async (text) => void toasts.push(text));
  // `DebugScript` loads the panel by this path once debug mode is on.
  definePrefabs({ './Prefabs/DebugPanel.tsx': async () => ({ default: Panel }) }, './');
  storage.clear();
  DebugScript.isDebug = false;
  stage = new Stage();
});
afterEach(() => usePlatform(asStarted));

const home = (
  <node name="Home">
    <DebugScript debugNode={ref('Corner')} debugPanel={ref('Panel')} />
    <node name="Corner" width={90} height={90} />
    <node name="Panel" y={-500} />
    <node name="ForDevelopers">
      <DebugSwitchVisible />
    </node>
  </node>
);

async function tapCorner(times: number) {
  for (let i = 0; i < times; i++) await stage.tap('Corner');
}

// On Android the host's answer decides, whatever the build. On iOS the build decides: the last row
// opens although the host would say no.
test.each([
  { os: 'android', debugBuild: false, host: true, opens: true },
  { os: 'android', debugBuild: true, host: false, opens: false },
  { os: 'ios', debugBuild: false, host: true, opens: false },
  { os: 'ios', debugBuild: true, host: false, opens: true },
] as const)('ten quick taps on $os, development build $debugBuild, host $host', async (given) => {
  usePlatform({ kind: 'native', os: given.os, debugBuild: given.debugBuild });
  startHostStub({ 'egg.switch/eggOpenCheck': () => ({ eggIsShow: given.host }) });
  const node = stage.show(home);
  const seen = () => ['Panel', 'ForDevelopers'].map((name) => node.getChildByName(name)!.active);
  expect(seen()).toEqual([false, false]);
  await tapCorner(9);
  // Longer than the 0.2 seconds after which taps are forgotten, so the next tap counts as the
  // first, not the tenth.
  await stage.advance(0.25);
  await tapCorner(1);
  expect(storage.getItem('isDebug')).toBeNull();
  await tapCorner(9);
  // Stored at the tenth tap, before permission is asked, and so expected even in the rows where
  // nothing opens.
  expect(storage.getItem('isDebug')).toBe('true');
  await stage.advance(0.2);
  expect(seen()).toEqual([given.opens, given.opens]);
  expect(!!node.getChildByName('Panel/DebugPanel')).toBe(given.opens);
});

// Only exactly two parts make a practice level; one or three give the challenge of the first
// number, with order 1.
test.each([
  ['3-2', { isPractice: true, travelId: 3, order: 2 }],
  ['7', { isPractice: false, travelId: 7, order: 1 }],
  ['3-2-1', { isPractice: false, travelId: 3, order: 1 }],
])('"%s" names a level', (text, level) => {
  expect(DebugScript.parseLevel(text)).toEqual(level);
});

test.each([
  ['abc', '请输入正确的题型ID'],
  ['99', '题型ID不存在'],
  ['5', undefined],
])('trying question type "%s"', async (text, complaint) => {
  const practised: number[] = [];
  services.WrongQuestionSetDataManager = {
    // Type 5 is the only one known: "99" is a number but has no entry, and "abc" is no number at
    // all.
    getTypeTopicMap: async () => new Map([[5, []]]),
    spawnSpecifyTypeTopic: (type: number) => practised.push(type),
  } as never;
  const popup = vi.spyOn(PopupManager.Instance, 'Popup').mockImplementation(() => {});
  const panel = stage.show(Panel);
  // The panel starts closed, so it has to be opened before its button can be tapped.
  await stage.tap('Switch');
  panel.getChildByName('Panel/TopicType')!.getComponent(EditBox)!.text = text;
  await stage.tap('Go');
  // Loading comes before the text is checked, so a complaint follows both loading toasts.
  expect(toasts).toEqual(['正在请求数据，请勿操作', '请求完成', ...(complaint ? [complaint] : [])]);
  expect(practised).toEqual(complaint ? [] : [5]);
  expect(popup).toHaveBeenCalledTimes(complaint ? 0 : 1);
  popup.mockRestore();
});
