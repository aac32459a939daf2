import { expect, it } from 'vitest';
import { Label } from '#engine';
import { restoreAnswer } from '../frame/givenAnswer.ts';
import { askType } from '../testing/ask.tsx';
import type { ChoiceView } from './choosing/ChoiceView.ts';
import type { TopicView100 } from './farm/fields/TopicView100.ts';

it.each([
  [1, '8+5=?', '13', '13'],
  [32, '?*?=49,7*7', '7,7', '7,7'],
  [80, '9+3-5=?', '7', '12,7'],
  [64, '3,7,5,9', '5', '5'],
  [92, '2,3|3,2', '2,3', '2,3'],
  [100, '3,5|5,3', '3,5', '3,5'],
  [102, '6', '6', '6'],
  [103, '2|3|5', '3', '3'],
  [105, '3|5', '3,5', '3,5'],
  [106, '?,5,?', '4,6|6,4', '6,4'],
  [110, '3?5|0', '<', '<'],
  [112, '?,4', '6', '6,4'],
  [114, '?+?=7|3,4,5', '3,4', '3,4'],
  [117, '9+3=?', '12', '12'],
  [120, '17,?,15,?,13', '16,14', '16,14'],
  [121, '18-5-?=12', '1', '1'],
])(
  'the wrong-question book shows type %i as it was solved, and takes no answer',
  async (type, text, answer, done) => {
    const { stage, view, results } = await askType(type, text, answer, {
      context: 'preview',
    });
    restoreAnswer(view, done.split(','));
    await stage.advance(3);
    const shown = view.node
      .getComponentsInChildren(Label)
      .filter(({ node }) => node.activeInHierarchy)
      .map(({ text }) => text);
    expect(shown).toEqual(expect.arrayContaining(done.split(',')));
    expect(shown).not.toContain('?');
    expect(results).toEqual([]);
  },
);

it('cards to choose from stand below the question, within its height', async () => {
  const { view } = await askType<ChoiceView>(60, '2|3|4', '3', { context: 'preview' });
  const { node, options } = view;
  const { y, height } = node.boxInWorld;
  for (const card of options) {
    const box = card.node.boxInWorld;
    expect(box.y).toBeGreaterThan(y);
    // The question itself takes the upper part.
    expect(box.y + box.height).toBeLessThan(y + height / 2);
  }
});

it.each([
  [99, '5,9|9,5', '5,9'],
  [100, '5,9|9,5', '5,9'],
  [101, '2|4|3', '2'],
  [102, '2', '2'],
])('type %i: what was carried lies on the card, beside its field', async (type, text, answer) => {
  const { view } = await askType<TopicView100>(type, text, answer, { context: 'preview' });
  restoreAnswer(view, answer.split(','));
  const card = view.node.boxInWorld;
  const carried = view.bags.filter((bag) => bag.isPreviewed());
  expect(carried).toHaveLength(view.lands.length);
  for (const { node } of carried) {
    const { x, width } = node.boxInWorld;
    expect(x + width).toBeLessThan(card.x + card.width);
  }
});
