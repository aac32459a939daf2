import { expect, test, vi } from 'vitest';
import { build } from '#engine';
import { Stage } from '#engine/testing/stage';
import prefab from '../../../../resources/Prefabs/TopicViews/LittleElement/InputBox.tsx';
import { AudioController } from '../../../app/sound/AudioController.ts';
import { InputBox, InputBoxState } from './InputBox.ts';
import { TopicRemind } from './TopicRemind.ts';

test('a box shows what its state asks for', () => {
  const box = new Stage().show(build(prefab)).getComponent(InputBox)!;
  const shown = () => box.node.children.filter(({ active }) => active).map(({ name }) => name);
  box.state = InputBoxState.Focused;
  expect(shown()).toEqual(['border', 'ask']);
  box.inputChar('4');
  box.inputChar('2');
  box.deleteChar();
  expect([box.getText(), box.state, shown()]).toEqual(['4', InputBoxState.Inputting, ['border', 'text']]);
  box.state = InputBoxState.Wrong;
  expect([box.getText(), shown()]).toEqual(['4', ['border', 'img_wrong', 'text']]);
  box.state = InputBoxState.Reset;
  expect([box.getText(), shown()]).toEqual(['', ['bg_unfocused', 'ask_unfocused']]);
});

test('reminds at every interval, counted from the last start', async () => {
  const stage = new Stage();
  const stops = vi.spyOn(AudioController.Instance, 'stopEffect');
  const node = stage.show(<node />);
  const remind = node.addComponent(TopicRemind);
  remind.setNodes([node]);
  remind.run();
  await stage.advance(5);
  remind.run();
  await stage.advance(9.9);
  expect([node.x, stops.mock.calls.length]).toEqual([0, 2]);
  await stage.advance(0.25);
  expect(node.x).not.toBe(0);
  remind.setInterval(-1);
  remind.run();
  await stage.advance(20);
  expect(node.x).toBe(0);
});
