import { expect, test, vi } from 'vitest';
import { build, Figure, Label, ProgressBar, ref } from '#engine';
import { Stage } from '#engine/testing/stage';
import prefab from '../../resources/Prefabs/TopicViews/LittleElement/InputBox.tsx';
import { AudioController } from '../app/sound/AudioController.ts';
import { PVPGameManager } from '../battle/PVPGameManager.ts';
import { BackgroundAndEffect } from './backgroundAndEffect.ts';
import { CommonConfirm } from './CommonConfirm.ts';
import { PVPGameController_base, PVPLoadingView } from './kingBattle.ts';
import { TopicRemind } from './TopicRemind.ts';
import { InputBox, InputBoxState } from './widgets/InputBox.ts';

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

test('the clock of a battle stands still with its opponent, and ends with the battle', async () => {
  const stage = new Stage();
  PVPGameManager.Instance.PVPSpeedScale = 2;
  const clock = stage.show(<node />).addComponent(PVPGameController_base);
  await stage.advance(1);
  clock.pause();
  await stage.advance(1);
  clock.continue();
  expect(clock.gameCurTime).toBeCloseTo(2);
  clock.baseInitData(true, 60);
  await stage.advance(1);
  expect(clock.gameCurTime).toBeCloseTo(2);
  PVPGameManager.Instance.PVPSpeedScale = 1;
});

test('a loading bar counts to 100, and then makes room', () => {
  const view = new Stage()
    .show(
      <node>
        <PVPLoadingView bar={ref('Bar', ProgressBar)} percent={ref('Percent', Label)} />
        <node name="Bar">
          <ProgressBar />
        </node>
        <label name="Percent" />
      </node>,
    )
    .getComponent(PVPLoadingView)!;
  const shown = (progress: number) => {
    view.updateProgress(progress);
    return [view.percent.text, view.bar.node.active, view.percent.node.active];
  };
  expect([0.126, 1, 1.2].map(shown)).toEqual([
    ['13%', true, true],
    ['100%', false, true],
    ['100%', false, false],
  ]);
});

test('a confirm box shows only the buttons that have captions', () => {
  const stage = new Stage();
  const isShown = (name: string) => stage.find(name).activeInHierarchy;
  const box = stage.show(
    <node>
      <CommonConfirm
        labelText={ref('Text', Label)}
        labelLeft={ref('Left/Caption', Label)}
        labelRight={ref('Right/Caption', Label)}
      />
      <label name="Text" />
      <node name="Left">
        <label name="Caption" />
      </node>
      <node name="Right">
        <label name="Caption" />
      </node>
    </node>,
  );
  const confirm = box.getComponent(CommonConfirm)!;
  confirm.bindData({ text: '内容' });
  expect([isShown('Left'), isShown('Right')]).toEqual([false, false]);
  const right = vi.fn();
  confirm.bindData({ text: '内容', rightText: '好', rightCallBack: right });
  confirm.onClickLeft();
  confirm.onClickRight();
  expect([isShown('Left'), isShown('Right'), right.mock.calls.length]).toEqual([false, true, 1]);
});

test('a ship sails past ten places and earns its three stars', async () => {
  const places = Array.from({ length: 10 }, (_, i) => `Place${i}`);
  const stars = ['Star0', 'Star1', 'Star2'];
  const stage = new Stage();
  const node = stage.show(
    <node name="Sea">
      <BackgroundAndEffect
        ship_node={ref('Ship', Figure)}
        shipStartPos={ref('Start')}
        shipEndPos={ref('End')}
        shipMovePos={places.map((name) => ref(name))}
        starDot_yellow={stars.map((name) => ref(name))}
      />
      <node name="Start" x={-300} />
      <node name="End" x={300} />
      {places.map((name, i) => (
        <node name={name} x={i * 50} />
      ))}
      {stars.map((name) => (
        <node name={name} />
      ))}
      <figure name="Ship" />
    </node>,
  );
  const ship = node.getComponent(BackgroundAndEffect)!;
  const lit = () => stars.filter((name) => stage.find(name).active).length;
  await stage.advance(0.1);
  const seen: [number, number][] = [[stage.find('Ship').x, lit()]];
  for (let i = 0; i < 11; i++) {
    ship.shipMove();
    await stage.advance(3.2);
    seen.push([stage.find('Ship').x, lit()]);
  }
  expect(seen).toEqual([
    [-300, 0],
    ...[0, 50, 100, 150, 200].map((x) => [x, 0]),
    [250, 1],
    [300, 1],
    [350, 2],
    [400, 2],
    [450, 3],
    [450, 3],
  ]);
});
