import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { director, Label, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { defineResources } from '../../../resources/index.ts';
import { PopupResPath } from '../../data/paths.ts';
import { AudioController } from '../sound/AudioController.ts';
import { CloudLoading } from './CloudLoading.ts';
import { Dialog, DialogIp } from './Dialog.ts';
import { PopupManager } from './PopupManager.ts';
import { ToastManager } from './ToastManager.ts';

const popups = PopupManager.Instance;
let stage: Stage;

beforeAll(() => {
  for (const kind of ['debug', 'log'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  vi.spyOn(AudioController.Instance, 'playOneShot').mockResolvedValue();
  defineResources();
});
beforeEach(() => {
  popups.closeAllPopup();
  stage = new Stage();
});

const isShown = (name: string) => {
  for (let node: Node | null = stage.find(name); node; node = node.parent) if (!node.active) return false;
  return true;
};

async function openDialog(set: (dialog: Dialog) => void): Promise<Dialog> {
  let dialog!: Dialog;
  popups.Popup(PopupResPath.Dialog, Dialog, (view) => {
    dialog = view!;
    set(dialog);
  });
  await stage.advance(0.6);
  return dialog;
}

test('a cached dialog opens within a frame and shows what it was given, nothing else', async () => {
  await popups.LoadCache(PopupResPath.Dialog);
  const ok = vi.fn();
  popups.openTipsPopup(null, '内容', ok);
  await stage.advance(1 / 60);
  const visible = ['ip', 'msg', 'btn_positive', 'title', 'btn_negative', 'btn_close'].map(isShown);
  expect([visible, popups.hasDialog()]).toEqual([[true, true, true, false, false, false], true]);
  const width = stage.find('btn_positive').width;
  expect(width).toBeGreaterThan(240);
  await stage.advance(0.6);
  await stage.tap('btn_positive');
  expect([ok.mock.calls.length, popups.isPopupHas('Dialog')]).toEqual([1, false]);
});

test('the panel follows the texts; only the close button closes', async () => {
  const pressed: string[] = [];
  const dialog = await openDialog((view) =>
    view
      .setIp(DialogIp.None)
      .setTitle('标题')
      .setMessage('')
      .setNegativeButton('取消', () => pressed.push('no'))
      .setPositiveButton('更新', () => pressed.push('yes'))
      .setCloseButton(() => {
        pressed.push('close');
        throw new Error('closes all the same');
      }),
  );
  expect([isShown('ip'), isShown('msg'), isShown('title')]).toEqual([false, false, true]);
  expect(['btn_negative', 'btn_positive'].map((name) => stage.find(name).width)).toEqual([240, 240]);
  expect(stage.find('btn_positive/txt').getComponent(Label)!.text).toBe('更新');
  const { height } = dialog.container;
  dialog.setIp(DialogIp.Doctor).setMessage('内容'.repeat(30));
  await stage.advance(0.05);
  expect(dialog.container.height).toBeGreaterThan(height + 150);
  const quiet = vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const name of ['btn_negative', 'btn_positive', 'btn_close']) await stage.tap(name);
  expect([pressed, dialog.node.isValid]).toEqual([['no', 'yes', 'close'], false]);
  quiet.mockRestore();
});

test('one toast at a time, for 2.6 seconds, above the popups and in the next scene too', async () => {
  const toasts = () => director.canvas!.children.filter((node) => node.isValid && node.name === 'Toast');
  await ToastManager.Instance.showToast('第一');
  await openDialog((dialog) => dialog.setMessage('内容'));
  expect(toasts()).toEqual([director.canvas!.children.at(-1)]);
  await ToastManager.Instance.showToast('第二'.repeat(40));
  expect(toasts()).toEqual([director.canvas!.children.at(-1)]);
  director.launch('Next', [new Node('Canvas')]);
  await stage.advance(2.5);
  expect(stage.find('Toast/Content').width).toBeLessThan(768);
  expect(toasts()).toHaveLength(1);
  await stage.advance(0.15);
  expect(toasts()).toHaveLength(0);
});

test('the clouds wait closed until what lies beneath is ready', async () => {
  const { CloudClose, CloudOpen, CloudOpendEnd } = CloudLoading.EventType;
  const quiet = vi.spyOn(console, 'error').mockImplementation(() => {});
  for (const figure of ['Figures/clouds', 'Figures/nowhere']) {
    const log: string[] = [];
    let node!: Node;
    popups.Popup(PopupResPath.CloudLoading, CloudLoading, (view) => {
      node = view!.node;
      view!.spCloud.source = figure;
      node.once(CloudClose, () => log.push('closed'));
      node.once(CloudOpendEnd, () => log.push('opened'));
    });
    await stage.advance(5);
    expect([log, popups.isPopupHas('CloudLoading')]).toEqual([['closed'], true]);
    node.emit(CloudOpen);
    await stage.advance(3);
    expect([log, popups.isPopupHas('CloudLoading')]).toEqual([['closed', 'opened'], false]);
  }
  quiet.mockRestore();
});
