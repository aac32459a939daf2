import { expect, test } from 'vitest';
import { BlockInput, Mask } from '../index.ts';
import { Stage } from '../testing/stage.ts';

test('what a mask hides takes no touches; through a hole they reach what lies below', async () => {
  const stage = new Stage();
  const heard: string[] = [];
  const below = stage.show(<node name="Below" width={600} height={600} />);
  stage.show(
    <mask name="Mask" inverted width={100} height={100}>
      <node name="Cover" width={600} height={600}>
        <BlockInput />
      </node>
    </mask>,
  );
  below.on('touch-end', () => heard.push('below'));
  stage.find('Cover').on('touch-end', () => heard.push('cover'));
  const outside = { x: 384 + 200, y: 831 };
  await stage.tap('Below');
  await stage.tap(outside);
  expect(heard).toEqual(['below', 'cover']);
  const mask = stage.find('Mask').getComponent(Mask)!;
  mask.inverted = false;
  await stage.tap(outside);
  await stage.tap('Below');
  expect(heard.slice(2)).toEqual(['below', 'cover']);
  mask.enabled = false;
  await stage.tap(outside);
  expect(heard.at(-1)).toBe('cover');
});
