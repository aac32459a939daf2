/*
 * Checks when an answer that comes late still counts. Each test starts a wait with `awaitHere`,
 * lets something happen while the veil lies over the stage, and only then resolves the promise
 * through `answer`. The word about waiting is mocked away, so no toast gets in between.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { director, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { UIIndex } from '../layers/UIIndex.ts';
import { UIManager } from '../layers/UIManager.ts';
import { BaseView } from '../views/BaseView.ts';
import { awaitHere } from './awaitHere.ts';
import { PopupBaseView } from './PopupBaseView.ts';
import { ToastManager } from './ToastManager.ts';

let stage: Stage;
let view: BaseView;
let answer: (value: string) => void;
/**
 * Each call overwrites `answer` with its own resolve, so `answer` settles the latest question
 * only.
 */
const ask = vi.fn(() => new Promise<string>((resolve) => (answer = resolve)));

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  vi.spyOn(ToastManager.Instance, 'showWhile').mockResolvedValue();
  stage = new Stage();
  view = stage.show(new Node('Door')).addComponent(BaseView);
  ask.mockClear();
});
afterEach(() => {
  UIManager.Instance.clearAllLayerView();
  vi.restoreAllMocks();
});

const openOver = (name: string, kind = UIIndex.STACK) =>
  UIManager.Instance.pushView(new Node(name).addComponent(PopupBaseView), kind);

it.each([
  ['nothing else happened', () => {}, 'open'],
  ['a page that lay there was closed', () => UIManager.Instance.popView(), 'open'],
  ['something opened by itself', () => openOver('Badge', UIIndex.QUEUE), 'open'],
  ['the child went on to another scene', () => director.launch('Level', [new Node('Canvas')]), undefined],
  ['the child turned to another page', () => (view.node.active = false), undefined],
])('a late answer, when %s', async (_what, act, outcome) => {
  // Gives `popView` a page to close in the second case.
  openOver('Ground');
  const answered = awaitHere(view, ask);
  // The veil of the first wait still lies there, so this one returns at once and `ask` isn't
  // called again.
  expect(await awaitHere(view, ask)).toBeUndefined();
  expect(ask).toHaveBeenCalledTimes(1);
  act();
  answer('open');
  expect(await answered).toBe(outcome);
});

it('the first tap decides, until somebody is tired of waiting', async () => {
  const heard = vi.fn();
  const level = stage.show(new Node('Level').setSize(100, 100));
  level.on('touch-end', heard);
  const tapElsewhere = async () => {
    await stage.advance(0.5);
    await stage.tap(level);
    // Emptying the record makes each call count its own tap alone.
    return heard.mock.calls.splice(0).length;
  };
  const first = awaitHere(view, ask);
  expect(await tapElsewhere()).toBe(0);
  answer('open');
  expect(await first).toBe('open');
  expect(await tapElsewhere()).toBe(1);

  const second = awaitHere(null, ask);
  await stage.advance(6);
  // The first tap comes after 6.5 seconds, past the 5 of `PATIENCE`: it removes the veil but
  // doesn't reach the level, hence 0. The next one does, hence 1.
  expect([await tapElsewhere(), await tapElsewhere()]).toEqual([0, 1]);
  answer('open');
  expect(await second).toBeUndefined();
});
