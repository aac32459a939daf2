import { type Question, type TopicRow, type TravelRow, topicIdOf, topicsOf, travelRows } from '#curriculum';
import { wrongCards } from '#curriculum/making/wrongCards';
import { BATTLE_TYPE } from '#curriculum/packaged/battleQuestions';
import { Random } from '#curriculum/random';
import { duelOf, entryOf } from '#curriculum/types/index';
import { PRESCHOOL } from '../child/travels.ts';

export interface BattleTopic extends TopicRow {
  /** Two or three wrong choices, joined by ",". */
  wrongAnswer: string;
}

/** How often each practice of a level is drawn. */
const RUNS = [1, 2, 3];
const PRACTICES = [1, 2, 3];
/** Two fractions, and a sum of them, have screens of their own in a battle, as have number bonds. */
const FRACTIONS: Readonly<Record<number, number>> = {
  56: BATTLE_TYPE.compareFractions,
  57: BATTLE_TYPE.sumOfFractions,
};
const battleTypeOf = (type: number) =>
  entryOf(type).form === '分与合' ? BATTLE_TYPE.numberBond : (FRACTIONS[type] ?? type);

/**
 * Questions for the monster battle of a knowledge point, which deals answers as cards. A point that has too few takes
 * some of those before it: what comes later nobody has learnt.
 */
export function battleTopics(knowledgePointId: number, size: number, seed: string): BattleTopic[] {
  const random = new Random(`battle ${seed}`);
  const points = [...new Set(travelRows().map((row) => row.knowledgePointId))];
  const found = new Map<string, BattleTopic>();
  for (let i = points.indexOf(knowledgePointId); i >= 0 && found.size < size; i--)
    for (const topic of mixed(random.shuffle(poolOf(points[i]!)))) found.set(topic.topic, topic);
  return random.shuffle([...found.values()].slice(0, size));
}

/** First those whose answers differ: nobody likes to count to one four times. */
function mixed(topics: readonly BattleTopic[]): BattleTopic[] {
  const times = new Map<string, number>();
  const nth = new Map(
    topics.map((topic) => {
      const before = times.get(topic.answer) ?? 0;
      times.set(topic.answer, before + 1);
      return [topic, before];
    }),
  );
  return topics.toSorted((a, b) => nth.get(a)! - nth.get(b)!);
}

const pools = new Map<number, readonly BattleTopic[]>();

/** What the battles of a knowledge point draw from: making it takes far longer than drawing. */
function poolOf(knowledgePointId: number): readonly BattleTopic[] {
  let pool = pools.get(knowledgePointId);
  if (!pool) {
    pool = makePool(knowledgePointId);
    pools.set(knowledgePointId, pool);
  }
  return pool;
}

function makePool(knowledgePointId: number): BattleTopic[] {
  const random = new Random(`pool ${knowledgePointId}`);
  const levels = travelRows().filter((row) => row.knowledgePointId === knowledgePointId);
  const own = levels.filter(({ repeats }) => !repeats);
  const duels = new Map(
    own.flatMap(questionsOf).flatMap((row) => {
      const duel = duelOf(row.typeId, row, random);
      return duel ? [[duel.topic, { ...row, ...duel }]] : [];
    }),
  );
  const known = levels[0]?.gradeType === PRESCHOOL ? knownIn([...duels.values()]) : undefined;
  return [...duels.values()].map((row) => ({
    ...row,
    topicId: topicIdOf(row.chapterId, row),
    typeId: battleTypeOf(row.typeId),
    wrongAnswer: wrongCards(row, random, known).join(),
  }));
}

const questionsOf = ({ travelId, chapterId }: TravelRow): TopicRow[] =>
  PRACTICES.flatMap((position) =>
    RUNS.flatMap((run) => topicsOf({ travelId, chapterId, position, size: 10 }, `battle ${run}`)),
  );

/** Whoever counts to five can't read a 7 yet. */
function knownIn(questions: readonly Question[]) {
  const numbers = questions.flatMap(({ topic, answer }) => `${topic} ${answer}`.match(/\d+/g) ?? []);
  return { min: 1, max: Math.max(5, ...numbers.map(Number)) };
}
