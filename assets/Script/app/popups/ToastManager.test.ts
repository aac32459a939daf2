/*
 * Follows the one shared ToastManager while the tests move the stage's clock. The first test
 * carries toasts across scene launches; the second replaces `showToast` and compares the texts
 * that `tellFailure` hands it. The current toast stays with the manager from step to step.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { director, Label, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { networkState } from '../networkState.ts';
import { ToastManager } from './ToastManager.ts';

defineResources();
const toasts = ToastManager.Instance;
let stage: Stage;

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  stage = new Stage();
});

/**
 * Falsy once the toast is destroyed, so it also serves as the condition for `until`.
 */
const shown = () => toasts.curToastNode?.isValid && stage.find('Content/Label').getComponent(Label)!.text;

it('a wait is told of in its own scene alone, and keeps no news waiting', async () => {
  void toasts.showWhile('请稍等', () => true);
  await stage.until(shown);
  expect([shown(), toasts.isShown()]).toEqual(['请稍等', false]);
  director.launch('Level', [new Node('Canvas')]);
  await stage.advance(0.1);
  expect(shown()).toBe(false);

  // The launch falls within the half second that `showWhile` lets pass first, so the wait finds
  // another scene and opens nothing.
  void toasts.showWhile('请稍等', () => true);
  director.launch('Map', [new Node('Canvas')]);
  await stage.advance(2);
  expect(shown()).toBe(false);

  void toasts.showToast('登录已过期');
  await stage.until(shown);
  director.launch('Login', [new Node('Canvas')]);
  await stage.advance(0.1);
  expect([shown(), toasts.isShown()]).toEqual(['登录已过期', true]);
});

it('the network is to blame only where nothing answers, and whoever has just given up needs no word', async () => {
  const tell = vi.spyOn(toasts, 'showToast').mockResolvedValue();
  // `tellFailure` picks its text before it first awaits, so the state may change right after each
  // call.
  networkState.unanswered();
  void toasts.tellFailure();
  networkState.answered();
  void toasts.tellFailure();
  vi.stubGlobal('navigator', { onLine: false });
  void toasts.tellFailure();
  vi.unstubAllGlobals();
  networkState.givenUp();
  void toasts.tellFailure();
  await stage.advance(2);
  void toasts.tellFailure();
  const [byNetwork, now] = ['打不开，请检查网络后再试', '现在打不开，请过一会儿再试'];
  // Five calls, four texts: the one right after `givenUp` stays silent.
  expect(tell.mock.calls.flat()).toEqual([byNetwork, now, byNetwork, now]);
  tell.mockRestore();
});
