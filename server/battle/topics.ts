import { type TopicRow, topicsOf, travelRows } from '#curriculum';
import { asTyped, fill, holds } from '#curriculum/checkers/reading';
import { nearMisses } from '#curriculum/making/cards';
import { Random } from '#curriculum/random';

export interface BattleTopic extends TopicRow {
  /** Two or three wrong choices, joined by ",". */
  wrongAnswer: string;
}

const SIGNS = ['>', '<', '='];
const WRONG_ANSWERS = 3;
const RUNS = 8;

/**
 * Questions for the monster battle of a knowledge point, which deals answers as cards: only formulas with one blank
 * suit it. A point that has none takes those of the nearest point that has.
 */
export function battleTopics(knowledgePointId: number, size: number, seed: string): BattleTopic[] {
  const random = new Random(`battle ${seed}`);
  const points = [...new Set(travelRows().map((row) => row.knowledgePointId))];
  const wanted = points.indexOf(knowledgePointId);
  if (wanted < 0) return [];
  const nearest = points
    .map((point, i) => ({ point, distance: Math.abs(i - wanted) }))
    .sort((a, b) => a.distance - b.distance);
  const found = new Map<string, BattleTopic>();
  for (const { point } of nearest) {
    for (const topic of random.shuffle(poolOf(point))) found.set(topic.topic, topic);
    if (found.size >= size) break;
  }
  return random.shuffle([...found.values()].slice(0, size));
}

const pools = new Map<number, readonly BattleTopic[]>();

/** What the battles of a knowledge point draw from: making it takes far longer than drawing. */
function poolOf(knowledgePointId: number): readonly BattleTopic[] {
  let pool = pools.get(knowledgePointId);
  if (!pool) {
    const random = new Random(`pool ${knowledgePointId}`);
    pool = formulasOf(knowledgePointId).map((topic) => withWrongAnswers(topic, random));
    pools.set(knowledgePointId, pool);
  }
  return pool;
}

function formulasOf(knowledgePointId: number): TopicRow[] {
  const levels = travelRows().filter((row) => row.knowledgePointId === knowledgePointId);
  return levels
    .flatMap(({ travelId, chapterId }) =>
      Array.from({ length: RUNS }, (_, run) =>
        topicsOf({ travelId, chapterId, position: 3, size: 10 }, `battle ${run}`),
      ).flat(),
    )
    .filter(isFormula);
}

/** The battle shows every question as a plain formula, so that "2+5=?" for two tens and five ones would mislead. */
const isFormula = ({ topic, answer }: TopicRow) =>
  /^[\d+\-*/×÷=?]+$/.test(topic) &&
  topic.split('?').length === 2 &&
  (SIGNS.includes(answer) || (/^\d+$/.test(answer) && isTrue(fill(topic, [answer]))));

const isTrue = (equation: string) => holds(asTyped(equation));

function withWrongAnswers(topic: TopicRow, random: Random): BattleTopic {
  const wrong = SIGNS.includes(topic.answer)
    ? SIGNS.filter((sign) => sign !== topic.answer)
    : nearMisses(Number(topic.answer), WRONG_ANSWERS, rangeOf(topic), random);
  return { ...topic, wrongAnswer: wrong.join() };
}

/** Beside 30+40 and 3*20 only whole tens are tempting. */
function rangeOf({ topic, answer }: TopicRow) {
  const long = topic.match(/\d\d+/g) ?? [];
  const inTens = long.length > 0 && [answer, ...long].every((number) => /\d0$/.test(number));
  return { min: 0, max: Number.POSITIVE_INFINITY, unit: inTens ? 10 : 1 };
}
