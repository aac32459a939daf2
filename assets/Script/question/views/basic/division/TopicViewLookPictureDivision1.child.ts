import { EventQuestion } from '../../../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../../../data/events/eventCenter.ts';
import { KEYBOARD } from '../../../../data/questions/keys.ts';
import type { Child } from '../../../testing/child.ts';

/** Types into each blank what it takes first; a wrong answer has only zeros in the last one. */
export default {
  types: [41],
  async answer({ stage, topic }, isRight) {
    const blanks = topic.answer.includes('|') ? topic.answer.split('|') : topic.answer.split(',');
    const values = blanks.map((entry) => entry.split(',')[0]!);
    if (!isRight) values.push(values.pop()!.replace(/./g, '0'));
    for (const digit of values.join('')) {
      eventCenter.emit(EventQuestion.KeyboardClick, KEYBOARD.NUM, digit);
      await stage.advance(0.1);
    }
  },
} satisfies Child;
