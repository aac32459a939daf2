import { expect, test } from 'vitest';
import { Label } from '../index.ts';
import { Stage } from '../testing/stage.ts';

test('a text gives its node its size, wraps at a width, and shrinks into a size that was given', () => {
  const stage = new Stage();
  const plain = stage.show(<label text="12345" size={100} />);
  const { width } = plain;
  plain.getComponent(Label)!.text = '1234512345';
  expect(plain.width).toBeCloseTo(width * 2);

  const wrapped = stage.show(<label text="小朋友，更新到最新版本会有更好的体验哦！" size={40} wrap={440} />);
  expect([wrapped.width, wrapped.height]).toEqual([440, 104]);

  for (const shrunk of [
    stage.show(<label text="缩小到框里去的一句很长的话" size={60} shrink width={300} height={80} />),
    stage.show(<label width={300} height={80} shrink size={60} text="缩小到框里去的一句很长的话" />),
  ]) {
    const label = shrunk.getComponent(Label)!;
    expect([shrunk.width, shrunk.height]).toEqual([300, 80]);
    expect(label.shownSize).toBeLessThan(25);
    shrunk.width = 600;
    expect(label.shownSize).toBeGreaterThan(40);
    label.text = '短';
    expect(label.shownSize).toBe(60);
  }
});
