import { beforeEach, expect, test, vi } from 'vitest';
import { BlockInput, Button, type ClickEvent, handler, type JsonAsset, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { UIIndex } from '../layers/UIIndex.ts';
import { UIManager } from '../layers/UIManager.ts';
import { PopupBaseView } from '../popups/PopupBaseView.ts';
import { AudioController } from '../sound/AudioController.ts';
import { BaseView } from './BaseView.ts';

let stage: Stage;
let pressed: string[];

class Row extends BaseView {
  override onBtnClicked(event: ClickEvent) {
    pressed.push(`row ${event.target.name}`);
  }
}
class Page extends PopupBaseView {
  override onBtnClicked(event: ClickEvent, data: string) {
    pressed.push(event.target.name);
    super.onBtnClicked(event, data);
  }
  save() {
    pressed.push('saved');
  }
}

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  vi.spyOn(AudioController.Instance, 'playEffect').mockResolvedValue();
  UIManager.Instance.clearAllLayerView();
  stage = new Stage();
  pressed = [];
});

const page = () => (
  <button name="Page" width={700} height={700}>
    <Page />
    <BlockInput />
    <node name="Body">
      <button name="Btn_Save" width={50} height={50} y={100} handlers={[handler('/', Page, 'save')]} />
      <node name="Row">
        <Row />
        <button name="Btn_Delete" width={50} height={50} />
        <label name="Text" text="deep" />
      </node>
      <button name="Btn_Close" width={50} height={50} y={-100} active={false} />
    </node>
    <label name="Text" text="near" y={-200} />
  </button>
);

test('each view hears its own buttons, except those that are wired in the prefab', async () => {
  const view = stage.show(page()).getComponent(Page)!;
  UIManager.Instance.pushView(view, UIIndex.STACK);
  expect(view.GetGameObject('Body')!.scale).toBe(0);
  await stage.advance(0.6);
  expect(view.GetGameObject('Body')!.scale).toBe(1);
  stage.find('Btn_Close').active = true;
  await stage.tap('Btn_Save');
  await stage.tap('Btn_Delete');
  await stage.tap({ x: 100, y: 900 });
  expect(pressed).toEqual(['saved', 'row Btn_Delete', 'Page']);
  const late = view.GetGameObject('Body')!.addChild(new Node('Btn_Late'));
  late.setSize(50, 50).addComponent(Button);
  await stage.tap(late);
  expect(pressed.splice(3)).toEqual(['Btn_Late']);
  await stage.tap('Btn_Close');
  expect([view.isValid, AudioController.Instance.playEffect]).toEqual([false, expect.anything()]);
  expect(AudioController.Instance.playEffect).toHaveBeenCalledTimes(1);
});

test('finds nodes by name or path, nearest first, and forgets those that are gone', async () => {
  const view = stage.show(page()).getComponent(Page)!;
  expect([view.GetText('Text')!.text, view.GetText('Body/Row/Text')!.text]).toEqual(['near', 'deep']);
  expect([view.GetGameObject('Page'), view.GetSprite('Text'), view.GetText('None')]).toEqual([
    view.node,
    null,
    null,
  ]);
  view.SetText('None', 'nothing happens');
  view.SetText('Text', 'new');
  expect(view.GetText('Text')!.text).toBe('new');
  view.GetGameObject('Text')!.destroy();
  expect(view.GetText('Text')!.text).toBe('deep');
  view.node.destroy();
  expect(view.GetGameObject('Body')).toBeNull();
});

test('what a view loads lives as long as the view', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const view = stage.show(page()).getComponent(Page)!;
  const asset = (await view.resLoader.load<JsonAsset>('Bin/PVPChapterList'))!;
  expect(asset.refCount).toBe(1);
  view.node.destroy();
  await stage.advance(0.05);
  expect(asset.refCount).toBe(0);
});
