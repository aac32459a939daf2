import type { Topic } from '../../data/questions/Topic.ts';
import { questionType } from '../../data/questions/topicTypes.ts';

const withoutCommas = (text: string) => text.replaceAll(',', '');

/** An answer that the child types as one text, however many blanks it fills. */
export class TypedAnswer {
  text = '';
  /** More characters than these are not taken. */
  private readonly limit: number;
  /** Each of them is right. */
  private readonly right: readonly string[];

  constructor({ type, answer }: Pick<Topic, 'type' | 'answer'>) {
    const { digits = 2, answers = 1, joined, wholeAnswer } = questionType(type) ?? {};
    this.limit = wholeAnswer ? answer.length : joined ? withoutCommas(answer).length : digits * answers;
    this.right = answer.split('|').map(withoutCommas);
  }

  add(key: string): void {
    if (this.text.length < this.limit) this.text += key === '.' && !this.text ? '0.' : key;
  }

  /** Right as soon as it is; wrong once it is as long as the answer, or `isFinal`; undefined while there is more to come. */
  judge(isFinal: boolean): boolean | undefined {
    const { text, right } = this;
    if (!text) return undefined;
    if (right.includes(text)) return true;
    return isFinal || text.length >= right[0]!.length ? false : undefined;
  }
}
