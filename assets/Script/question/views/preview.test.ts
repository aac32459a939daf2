import { expect, it } from 'vitest';
import { Label } from '#engine';
import type { TopicViewBaseGuide } from '../frame/guide/TopicViewBaseGuide.ts';
import { askType } from '../testing/ask.tsx';

it.each([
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
    const { stage, view, results } = await askType<TopicViewBaseGuide>(type, text, answer, {
      context: 'preview',
    });
    view.restoreUserAnswer(done.split(','));
    await stage.advance(3);
    const shown = view.node
      .getComponentsInChildren(Label)
      .filter(({ node }) => node.activeInHierarchy)
      .map(({ text }) => text);
    expect(shown).toEqual(expect.arrayContaining(done.split(',')));
    expect(shown).not.toContain('?');
    expect([view.locked, results]).toEqual([true, []]);
  },
);
