import { beforeEach, expect, test } from 'vitest';
import { Label, ref } from '#engine';
import { Stage } from '#engine/testing/stage';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { platform, usePlatform } from '../../data/platform.ts';
import { services } from '../../data/services.ts';
import { CommonGold } from './CommonGold.ts';
import { LabelVerCompos } from './LabelVerCompos.ts';

let stage: Stage;

beforeEach(() => {
  stage = new Stage();
});

test('a gold counter shows the gold and follows it until it is gone', async () => {
  let gold = 9999;
  services.userModel = () => ({ ucId: '', userToken: '', Gold: gold, pvpModel: {} as never });
  const node = stage.show(
    <label name="Gold">
      <CommonGold labelGold={ref('', Label)} />
    </label>,
  );
  const label = node.getComponent(Label)!;
  expect(label.text).toBe('9999');
  gold = 12345;
  eventCenter.emit('UpdateGold');
  expect(label.text).toBe('1.2万');
  node.destroy();
  await stage.advance(0.1);
  expect(eventCenter.has('UpdateGold')).toBe(false);
});

test.each([
  ['native', '4.18.0|1589|1'],
  ['web', '4.18.0|1'],
] as const)('the version of the %s build', (kind, text) => {
  const { kind: before } = platform;
  usePlatform({ kind });
  const label = stage.show(
    <label>
      <LabelVerCompos />
    </label>,
  );
  usePlatform({ kind: before });
  expect(label.getComponent(Label)!.text).toBe(text);
});
