import { expect, test } from 'vitest';
import { RichText } from '../index.ts';
import { Stage } from '../testing/stage.ts';

test('the node has the size of the text as soon as that changes, without its markup', () => {
  const stage = new Stage();
  const node = stage.show(<richtext size={30} text="一<color=#ff7700>二</color>" />);
  const text = node.getComponent(RichText)!;
  const { width, height } = node;
  text.text += '<br/><b>三四五六</b>';
  expect(text.text).toBe('一<color=#ff7700>二</color><br/><b>三四五六</b>');
  expect(node.width).toBeCloseTo(width * 2);
  expect(node.height).toBeCloseTo(height * 2);
  text.wrap = width * 1.2;
  expect(node.width).toBeCloseTo(width * 1.2);
  expect(node.height).toBeCloseTo(height * 3);
});
