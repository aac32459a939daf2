import type { Blank, Box } from '../paper/drawing.ts';
import { isReadable, type PlacedExercise } from '../placed.ts';
import { explain, written } from './explain.ts';
import { COLUMNS, ROWS, read } from './handwriting.ts';
import { openPhoto } from './open.ts';
import { boxOn, cut, findPage } from './page.ts';
import { HIDDEN_CORNER, type Judgement, type Verdict } from './result.ts';

/** Children are mostly right: the right answer counts as read when it is this likely beside any other. */
const LIKELY = 0.3;
/** A wrongly given cross hurts a child: for one, the right answer must be less likely than this... */
const UNLIKELY = 0.0001;
/** ...and another one clearly there, however one looks. */
const CLEAR = 0.8;

interface Look {
  /** How much around the frame, in points. */
  edge: number;
  /** Paler ink doesn't count, such as traces of what was rubbed out. */
  palest?: number;
  isMirrored?: boolean;
}
const looks: readonly Look[] = [{ edge: 3 }, { edge: 4.5 }, { edge: 4.5, palest: 0.5 }];
const inMirror: Look = { edge: 4.5, isMirrored: true };

/** Of the photo's longer side, in pixels. A code that is small on it, or seen askew, is found only when enlarged. */
const SIZES = [2000, 3000, 1500];

export type Lookup = (code: string) => Promise<readonly PlacedExercise[] | undefined>;

/** Marks a photographed sheet. Nothing comes back when its code can't be made out. */
export async function judge(file: string, exercisesOf: Lookup): Promise<Judgement> {
  const original = await openPhoto(file);
  let isSheet = false;
  for (const size of SIZES) {
    const photo = await original.sized(size);
    const page = findPage(photo);
    const exercises = page && (await exercisesOf(page.code));
    isSheet ||= exercises !== undefined;
    const view = page?.view;
    if (!exercises || !view) continue;
    return exercises.filter(isReadable).map((exercise) => {
      const item = verdictOf(exercise, (blank, { edge, palest = 0, isMirrored }) => {
        const box = around(blank, edge);
        const seen = isMirrored ? { ...box, x: box.x + box.width, width: -box.width } : box;
        const piece = cut(photo, view, seen, COLUMNS, ROWS);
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
function verdictOf({ blanks }: PlacedExercise, look: (blank: Blank, how: Look) => Reading): Verdict {
  const readings = blanks.map((blank) => {
    const known = new Map<Look, Reading>();
    const reading = (how: Look) => {
      const found = known.get(how) ?? look(blank, how);
      known.set(how, found);
      return found;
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

function verdictOn(answer: string, reading: (how: Look) => Reading): Verdict {
  const { chance, other, isCorrected } = reading(looks[0]!)(answer);
  if (chance > Math.max(0.02, LIKELY * other.chance)) return 'YES';
  if (other.chance < CLEAR) return 'NA';
  if (other.text === '') return 'EMPTY';
  // What was crossed out may have covered the answer's first digit.
  if (isCorrected && answer.endsWith(other.text)) return 'NA';
  const isWrong = looks.every((how) => {
    const again = reading(how)(answer);
    return again.chance <= UNLIKELY && again.other.chance >= CLEAR && again.other.text === other.text;
  });
  return isWrong && !isMirrored(answer, reading) ? 'NO' : 'NA';
}

/** Digits that look otherwise in a mirror. */
const LOPSIDED = /[2-79]/;

/** At five or six, children write many a digit the wrong way round, and some the whole number. */
function isMirrored(answer: string, reading: (how: Look) => Reading): boolean {
  if (!LOPSIDED.test(answer)) return false;
  const inPlace = [...answer].reverse().join('');
  // The last one after a first try that was crossed out.
  if ([answer, inPlace, `${inPlace}x`].some((text) => reading(inMirror)(text).chance > LIKELY)) return true;
  // Some may be turned and others not: then each is right in one of the two looks.
  return [...answer].every((digit, place) => {
    const alone = [...answer].map((one, i) => (i === place || one === '.' ? one : '?'));
    if (reading(looks[0]!)(alone.join('')).chance > CLEAR) return true;
    // What is turned there may be nothing that can be read.
    const inMirrored = [alone.reverse().join(''), digit].map((text) => reading(inMirror)(text).chance);
    return LOPSIDED.test(digit) && Math.max(...inMirrored) > CLEAR;
  });
}
