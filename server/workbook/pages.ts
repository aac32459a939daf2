import type { Source, Workbook } from '#curriculum/packaged/workbooks';
import type { Question } from '#curriculum/question';
import { type Travel, travelOfChapter } from '#curriculum/travels';
import { wordsOf } from '#curriculum/types/index';
import { bean, beanBox } from './bean.ts';
import { apart, deckOf } from './deck.ts';
import { type Exercise, type Form, UNTOLD } from './forms/form.ts';
import { formOf } from './forms/index.ts';
import { allOf, type Box, below, type Drawing, moved, QUIET, together, words } from './paper/drawing.ts';
import { inColumns } from './paper/formula.ts';
import { HEIGHT, MARGIN, WIDTH } from './paper/sizes.ts';
import type { PlacedExercise } from './placed.ts';

/** Below the head and above the foot. */
const FIELD: Box = { x: MARGIN, y: 142, width: WIDTH - 2 * MARGIN, height: 645 };

/** Room for a section's title, and for the number before each exercise. */
const TITLE = 27;
const NUMBER = 18;
const GAP = { across: 14, down: 13, section: 16 };
/** Several lines of one exercise must not run into those of the next; a field of squares ends it clearly enough. */
const APART = 9;
/** Few exercises spread out, but not beyond what belongs together. */
const SPREAD = 1.65;
const MOST_ACROSS = 4;
const MOST = 30;
/** A few long questions don't cost all others a column: so large a part of them sets the width. */
const USUAL = 0.8;

export interface Page {
  drawing: Drawing;
  exercises: readonly PlacedExercise[];
}

interface Asked extends Exercise {
  question: Question;
  /** Of its story. */
  words: string | undefined;
}

interface Made extends Asked {
  drawing: Drawing;
}

interface Grid {
  box: Box;
  wide: number;
  rows: number;
  count: number;
  stepX: number;
  stepY: number;
}

interface Section {
  form: Form;
  deck: readonly Made[];
  grid: Grid;
}

/** The pages of a workbook, from easy to hard; always the same ones. */
export function pagesOf({ row, sources }: Workbook): Page[] {
  const sections = layOut(sources, row.pageCount, `${row.id}`);
  return Array.from({ length: row.pageCount }, (_, page) => {
    let first = 1;
    const parts = sections.map((section, i) => {
      const numeral = sections.length > 1 ? `${'一二三四'[i]}、` : '';
      const part = partOf(section, page, first, numeral);
      first += part.exercises.length;
      return part;
    });
    return {
      drawing: together(WIDTH, HEIGHT, [...parts.map(({ drawing }) => drawing), bean()]),
      exercises: parts.flatMap(({ exercises }) => exercises),
    };
  });
}

const levelOf = (source: Source): Travel => {
  const [id, numbers] = typeof source === 'number' ? [source, {}] : source;
  const travel = travelOfChapter(id);
  if (!travel) throw new Error(`a workbook asks for level ${id}, which the plan doesn’t have`);
  return { ...travel, numbers: { ...travel.numbers, ...numbers } };
};

/** Levels that ask in the same way share a section; each takes what the ones before left over. */
function layOut(sources: readonly Source[], pages: number, seed: string): Section[] {
  const forms = new Map<Form['make'] | Travel, { form: Form; levels: Travel[] }>();
  for (const level of sources.map(levelOf)) {
    const form = formOf(level.type);
    const key = form.isApart ? level : form.make;
    const known = forms.get(key);
    if (known) known.levels.push(level);
    else forms.set(key, { form, levels: [level] });
  }
  const left = { ...FIELD };
  return [...forms.values()].map(({ form, levels }, i) => {
    const most = form.most ?? MOST;
    const each = Math.ceil((pages * most) / levels.length);
    const decks = levels.map((level) =>
      deckOf(level, each, `${seed} ${level.row.chapterId}`, form.fits).map((question) => ({
        ...form.make(question),
        question,
        words: wordsOf(level.type, question),
      })),
    );
    const made = drawAll(decks[0]!.flatMap((_, j) => decks.map((deck) => deck[j]!)));
    const share = (left.height + GAP.section) / (forms.size - i) - GAP.section;
    const grid = gridFor(made, { ...left, height: share }, most);
    const used = TITLE + grid.rows * grid.stepY + GAP.section - GAP.down;
    left.y += used;
    left.height -= used;
    const fitting = made.filter(({ drawing }) => drawing.width <= grid.wide);
    return { form, grid, deck: apart(fitting, gistOf, ({ words }) => words) };
  });
}

/** What answers the next one as well; of what has no single answer only the very same. */
const gistOf = ({ solved, question }: Made) => (solved === UNTOLD ? question.topic : solved);

/** As many as have room, in columns of one width. */
function gridFor(made: readonly Made[], box: Box, most: number): Grid {
  const room = { width: box.width + GAP.across, height: box.height - TITLE + GAP.down };
  const columnsOf = (width: number) =>
    Math.min(MOST_ACROSS, Math.max(1, Math.floor(room.width / (width + NUMBER + GAP.across))));
  const widths = made.map(({ drawing }) => drawing.width).sort((a, b) => a - b);
  const across = columnsOf(widths[Math.floor(widths.length * USUAL)]!);
  const wide = widths.findLast((width) => columnsOf(width) >= across)!;
  const high = Math.max(...made.map(({ drawing }) => drawing.height));
  const step = high + GAP.down + (high > 40 && !made.some(({ room }) => room) ? APART : 0);
  const down = Math.max(1, Math.floor(room.height / step));
  const count = Math.min(across * down, most);
  const rows = Math.ceil(count / across);
  const stepY = Math.min(room.height / rows, SPREAD * step);
  return { box, wide, rows, count, stepX: room.width / across, stepY };
}

function partOf({ form, deck, grid }: Section, page: number, first: number, numeral: string): Page {
  const { box, rows, count, stepX, stepY, wide } = grid;
  const made = Array.from({ length: count }, (_, i) => deck[(page * count + i) % deck.length]!);
  const waiting = [...made];
  const placed = made.flatMap((_, i) => {
    const left = box.x + Math.floor(i / rows) * stepX + NUMBER;
    const areaOf = ({ drawing: { width, height }, picture }: Made): Box => ({
      x: left + (picture ? (wide - width) / 2 : 0),
      y: box.y + TITLE + (i % rows) * stepY,
      width,
      height,
    });
    // Beside the bean a shorter one may have room where the next has none.
    const next = waiting.findIndex((one) => !touches(areaOf(one), beanBox));
    return next < 0 ? [] : waiting.splice(next, 1).map((one) => ({ ...one, left, area: areaOf(one) }));
  });
  const title =
    typeof form.title === 'string' ? form.title : form.title(made.map(({ question }) => question));
  const numbers = placed.map(({ area, left }, i) =>
    numberAt(first + i, left - 5, area.y + Math.min(area.height / 2, 13)),
  );
  return {
    drawing: together(0, 0, [
      moved(words(numeral + title, 13), box.x, box.y),
      ...placed.map(({ drawing, area }) => moved(drawing, area.x, area.y)),
      ...numbers,
    ]),
    exercises: placed.map(({ solved, thought, area, drawing }) => ({
      solved,
      thought,
      area,
      blanks: allOf('blanks', moved(drawing, area.x, area.y)),
    })),
  };
}

function drawAll(made: readonly Asked[]): Made[] {
  const most = Math.max(...made.map((one) => one.lines.length));
  const lines = Array.from({ length: most }, (_, i) =>
    inColumns(
      made.map((one) => one.lines[i] ?? []),
      most === 1,
    ),
  );
  return made.map((one, i) => {
    const text = below(
      one.lines.map((_, j) => lines[j]![i]!),
      7,
    );
    const parts = [one.picture, one.lines.length > 0 ? text : undefined].filter((part) => part !== undefined);
    const whole = below(parts, 9, 'middle');
    return { ...one, drawing: one.room ? below([whole, one.room], 8) : whole };
  });
}

function numberAt(number: number, right: number, middle: number): Drawing {
  const label = words(`${number}`, 7, QUIET);
  return moved(label, right - label.width, middle - label.height / 2);
}

const touches = (a: Box, b: Box) =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
