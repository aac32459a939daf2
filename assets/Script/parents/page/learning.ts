import type { PlayerSingleTravelData } from '../../data/storage/PlayerSingleTravelData.ts';
import type { TravelTable } from '../../data/TravelTable.ts';

/** So many answers say something about a knowledge point. */
const ENOUGH = 10;
/** Percent of right answers from which a knowledge point needs no more practice. */
const SURE = 90;

export interface KnownPoint {
  name: string;
  /** Right answers in percent. */
  rate: number;
  needsPractice: boolean;
}

export interface Learning {
  rate: number;
  correct: number;
  minutes: number;
  /** The one furthest on the map first. */
  points: KnownPoint[];
}

/** What a child can do and what to practise, from all it has played; nothing before the first answer. */
export function learningOf(
  records: Iterable<PlayerSingleTravelData>,
  table: Pick<TravelTable, 'getTravelByIdx' | 'getSubject'>,
): Learning | undefined {
  const points = new Map<string, { idx: number; correct: number; wrong: number }>();
  const all = { correct: 0, wrong: 0, seconds: 0 };
  for (const record of records) {
    const travel = table.getTravelByIdx(record.idx ?? 0);
    const subject = travel && table.getSubject(travel);
    const point = points.get(subject?.knowledgePointName ?? '') ?? { correct: 0, wrong: 0 };
    for (const play of playsOf(record)) {
      all.seconds += play.timeCost || 0;
      for (const sum of [all, point]) {
        sum.correct += play.correctQuestionNumber || 0;
        sum.wrong += play.incorrectQuestionNumber || 0;
      }
    }
    if (subject) points.set(subject.knowledgePointName, { ...point, idx: subject.idx });
  }
  if (all.correct + all.wrong === 0) return undefined;
  return {
    rate: percent(all),
    correct: all.correct,
    minutes: Math.ceil(all.seconds / 60),
    points: [...points]
      .filter(([, { correct, wrong }]) => correct + wrong > 0)
      .sort(([, a], [, b]) => b.idx - a.idx)
      .map(([name, point]) => ({
        name,
        rate: percent(point),
        needsPractice: point.correct + point.wrong >= ENOUGH && percent(point) < SURE,
      })),
  };
}

/** Until the challenge is passed, a record only repeats its first practice. */
function playsOf(record: PlayerSingleTravelData) {
  const practices = record.practiceData ?? [];
  return record.star || !practices.length ? [record, ...practices] : practices;
}

const percent = ({ correct, wrong }: { correct: number; wrong: number }) =>
  Math.floor((correct * 100) / (correct + wrong));
