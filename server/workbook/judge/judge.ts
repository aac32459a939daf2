import { isReadable, type PlacedExercise } from '../pages.ts';
import type { Blank, Box } from '../paper/drawing.ts';
import { explain, written } from './explain.ts';
import { COLUMNS, ROWS, read } from './handwriting.ts';
import { openPhoto } from './open.ts';
import { boxOn, cut, findPage } from './page.ts';
import { HIDDEN_CORNER, type Judgement, TOO_LARGE, type Verdict } from './result.ts';

/** Children are mostly right: the right answer counts as read when it is this likely beside any other. */
const LIKELY = 0.3;
/** A wrongly given cross hurts a child: for one, the right answer must be less likely than this... */
const UNLIKELY = 0.0001;
/** ...and another one clearly there, however one looks. */
const CLEAR = 0.8;
/** With how much around the frame, in points; and without ink up to this, such as traces of what was rubbed out. */
const looks = [
  { edge: 3, palest: 0 },
  { edge: 4.5, palest: 0 },
  { edge: 4.5, palest: 0.5 },
] as const;

/** Of the photo's longer side, in pixels. A code that is small on it, or seen askew, is found only when enlarged. */
const SIZES = [2000, 3000, 1500];

type Lookup = (code: string) => Promise<readonly PlacedExercise[] | undefined>;

/** Marks a photographed sheet. Nothing comes back when its code can't be made out. */
export async function judge(file: string, exercisesOf: Lookup): Promise<Judgement> {
  const original = await openPhoto(file);
  if (!original) return TOO_LARGE;
  let isSheet = false;
  for (const size of SIZES) {
    const photo = await original.sized(size);
    const page = findPage(photo);
    const exercises = page && (await exercisesOf(page.code));
    isSheet ||= exercises !== undefined;
    const view = page?.view;
    if (!exercises || !view) continue;
    return exercises.filter(isReadable).map((exercise) => {
      const item = verdictOf(exercise, (blank, { edge, palest }) => {
        const piece = cut(photo, view, around(blank, edge), COLUMNS, ROWS);
        return read(piece.map((ink) => Math.max(0, (ink - palest) / (1 - palest))));
      });
      const answer = written(exercise.solved);
      return {
        itemCoord: boxOn(view, exercise.area, original.width / photo.width),
        item,
        answer,
        expressionAnalysis: item === 'NO' ? explain(exercise.solved, exercise.thought) : '',
        expressionType: /[<>]/.test(answer) ? '3' : answer.includes('=') ? '1' : '0',
      };
    });
  }
  return isSheet ? HIDDEN_CORNER : [];
}

/** Children write beyond the frame, and paper is never quite flat. The edge is that of an ordinary frame. */
function around({ x, y, width, height }: Box, edge: number): Box {
  const own = (edge * width) / 46;
  const wide = width + 2 * own;
  const high = (wide * ROWS) / COLUMNS;
  return { x: x - own, y: y + (height - high) / 2, width: wide, height: high };
}

type Reading = ReturnType<typeof read>;

/** Right when one of the right ways stands there whole; wrong when each of them is ruled out. */
function verdictOf(
  { blanks }: PlacedExercise,
  look: (blank: Blank, how: (typeof looks)[number]) => Reading,
): Verdict {
  const readings = blanks.map((blank) => {
    const known: Reading[] = [];
    const reading = (i: number) => {
      known[i] ??= look(blank, looks[i]!);
      return known[i];
    };
    return (way: number) => verdictOn(blank.answers[way] ?? blank.answers[0]!, reading);
  });
  const ways = Math.max(...blanks.map(({ answers }) => answers.length));
  let best: Verdict = 'NO';
  for (let way = 0; way < ways; way++) {
    const found = readings.map((verdictIn) => verdictIn(way));
    if (found.every((one) => one === 'YES')) return 'YES';
    if (!found.includes('NO')) best = found.every((one) => one === 'EMPTY') ? 'EMPTY' : 'NA';
  }
  return best;
}

function verdictOn(answer: string, reading: (look: number) => Reading): Verdict {
  const { chance, other, isCorrected } = reading(0)(answer);
  if (chance > Math.max(0.02, LIKELY * other.chance)) return 'YES';
  if (other.chance < CLEAR) return 'NA';
  if (other.text === '') return 'EMPTY';
  // What was crossed out may have covered the answer's first digit.
  if (isCorrected && answer.endsWith(other.text)) return 'NA';
  const isWrong = looks.every((_, i) => {
    const again = reading(i)(answer);
    return again.chance <= UNLIKELY && again.other.chance >= CLEAR && again.other.text === other.text;
  });
  return isWrong ? 'NO' : 'NA';
}
