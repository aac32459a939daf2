import { expect, it } from 'vitest';
import { Label } from '#engine';
import { askType } from '../testing/ask.tsx';

/** On a phone 68 mm wide. */
const FOUR_MM = 45;

it('the numbers of a number line can be read on a phone', async () => {
  const { view } = await askType(20, '13+5=?', '18', { height: 1365 });
  const labels = view.node.getChildByName('Stack/line')!.getComponentsInChildren(Label);
  expect(labels.map(({ text }) => Number(text))).toEqual([10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20]);
  // Digits take so much of a label's size.
  const heights = labels.map(({ size, node }) => 0.72 * size * node.worldScale.y);
  expect(Math.min(...heights)).toBeGreaterThan(0.74 * FOUR_MM);
});

/** Things to count by their nodes' names, and how wide they are drawn, where the node doesn't say so. */
it.each([
  [79, '9+?=10|9+?=10', '1', 'Thing', 0],
  [112, '10,?', '9', 'FruitItem110', 76],
  [116, '4+4=?|8,9,10', '8', 'Animal116', 90],
  [124, '10=?+4', '6', 'Animal124', 90],
])(
  'type %i: "%s" can be counted on a phone of 16:9 and on a tablet',
  async (type, text, answer, name, drawn) => {
    for (const height of [1365, 1024]) {
      const { stage, view } = await askType(type, text, answer, { height });
      await stage.advance(6);
      const things = [...view.node.walk()].filter((node) => node.name === name && node.activeInHierarchy);
      const sizes = things.map((node) => (drawn || node.width) * Math.abs(node.worldScale.x));
      expect(sizes.length).toBeGreaterThan(9);
      // A tablet is twice as wide.
      expect(Math.min(...sizes)).toBeGreaterThan(height === 1024 ? FOUR_MM / 2 : FOUR_MM);
    }
  },
);
