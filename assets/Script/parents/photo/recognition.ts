import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import { CommonTools } from '../../data/tools/CommonTools.ts';
import type { WrongTopic } from '../../net/api/wrongBook.ts';

/** Whose answers tell a verdict and an explanation for each exercise; others only tell what is right. */
export const DETAILED = 'DEEP_BLUE';

export const ScanDataResultType = { NO: 'NO', YES: 'YES', NA: 'NA', EMPTY: 'EMPTY' } as const;

/** One exercise on the photograph. */
export interface RecognisedItem {
  /** In the photograph's pixels, from its top left corner. */
  itemCoord: { x: number; y: number; width: number; height: number };
  /** Of those that give details. */
  item?: string;
  /** Of the others. */
  result?: boolean;
  /** Written out with its right result. */
  answer?: string;
  expressionAnalysis?: string;
  expressionType?: string | number;
}

export type Verdict = 'right' | 'wrong' | 'unsure';

export function verdictOf({ item, result }: RecognisedItem, isDetailed: boolean): Verdict {
  if (isDetailed ? item === ScanDataResultType.YES : result) return 'right';
  return isDetailed && item === ScanDataResultType.NO ? 'wrong' : 'unsure';
}

/** "book_g2_…" is a page of second grade; what names none counts as first. */
export function gradeOfPage(pageKey: string | undefined): number {
  const grade = /^g([023])$/.exec(pageKey?.split('_')[1] ?? '');
  return grade ? Number(grade[1]) : 1;
}

/** Signs that no question of the book has, and two signs in a row. */
const FOREIGN = /[/*.()]|[-+=]{2}/;
const LARGEST = 100;
/** Equations and comparisons. */
const KINDS = ['1', '3'];

/** The exercise as a question for the wrong-question book; nothing where the book has none of its kind. */
export function wrongTopic(
  { answer = '', expressionType }: RecognisedItem,
  grade: number,
): WrongTopic | undefined {
  if (answer === '' || FOREIGN.test(answer) || !KINDS.includes(`${expressionType}`)) return undefined;
  const tokens = CommonTools.Instance.disposeTopic(answer);
  if (tokens.some((token) => Number(token) > LARGEST)) return undefined;
  const made = answer.includes('=') ? equation(answer, tokens) : comparison(answer);
  return made && { ...made, chapter: 'book', topicId: 0, grade, unit: 1 };
}

type Made = Pick<WrongTopic, 'type' | 'topic' | 'answer'>;

/** The last number is asked for. */
function equation(text: string, tokens: readonly string[]): Made | undefined {
  const hasNegative = text.split('=').some((side) => side.startsWith('-'));
  if (!/[-+]/.test(text) || /[<>]/.test(text) || hasNegative) return undefined;
  const asked = tokens.findLastIndex((token) => /\d/.test(token));
  if (asked < 0) {
    const [left, right = ''] = text.split('=');
    return { type: TOPICTYPE.across_number, topic: `${left}=?`, answer: right };
  }
  const topic = tokens.map((token, i) => (i === asked ? '?' : token)).join('');
  return { type: TOPICTYPE.across_number, topic, answer: tokens[asked]! };
}

function comparison(text: string): Made | undefined {
  const sign = text.match(/[<>=]/g)?.at(-1);
  if (!sign) return undefined;
  const [left, right] = text.split(sign);
  return { type: TOPICTYPE.size_symbol, topic: `${left}?${right}`, answer: sign };
}
