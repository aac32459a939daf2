/*
 * Keeps the questions a child got wrong and lists them as solved, unsolved or from yesterday. A
 * report inserts or reopens questions, and solving one fills in `doneTime`, which alone decides
 * the list it belongs to. Both use `doneAt`, so reports that arrive out of order can be compared.
 * The lists share `latest`, which narrows the child's rows, sorts and limits them and adds the
 * chapter's details through `recordOf`.
 */
import * as v from 'valibot';
import { travelOfChapter } from '#curriculum/travels';
import { dayOf, startOfDay, timeText } from '../clock.ts';
import { type ChildCall, nothing, own } from '../endpoint.ts';
import { Refusal } from '../envelope.ts';
import { text, whole } from '../fields.ts';
import type { WrongQuestionTable } from '../store/tables.ts';

const book = '/api/varko/user/wrongQuestionSet';

/** Of one child. The oldest make room for new ones. */
const MOST_QUESTIONS = 5000;
/** The latest of each list are shown; older ones follow as those are solved. */
const SHOWN = 1000;

/**
 * The whole object is stored as JSON and given back with the lists; `type`, `chapter` and `topic`
 * also form the key that recognises a question.
 */
const question = v.object({
  answer: text(500),
  chapter: text(20),
  grade: v.optional(text(10)),
  topic: text(500),
  topicId: text(20),
  type: v.pipe(v.string(), v.regex(/^\d{1,6}$/)),
  unit: v.optional(text(10)),
});

type WrongQuestion = v.InferOutput<typeof question>;

/** The wrong-question book. */
export const wrongBook = [
  own(
    'POST',
    `${book}/report`,
    v.object({ wrongBookReqs: v.pipe(v.array(question), v.maxLength(100)) }),
    report,
  ),
  own(
    'POST',
    `${book}/v2/eliminate`,
    v.object({ questionId: whole(1, 2 ** 31 - 1), doneAnswer: text(500) }),
    ({ write, childId, doneAt }, { questionId, doneAnswer }) =>
      write(async (database) => {
        // Ids are counted for each child separately, so `id` alone could match another child's
        // question. Solving one again just replaces the answer and its time.
        const row = await database
          .updateTable('wrongQuestion')
          .set({ doneAnswer, doneTime: doneAt })
          .where('accountId', '=', childId)
          .where('id', '=', questionId)
          .returning('id')
          .executeTakeFirst();
        if (!row) throw new Refusal('NOT_FOUND', 404, '错题不存在');
        return row;
      }),
  ),
  own('GET', `${book}/v2/getAll`, nothing, async (call) => {
    // Each list has its own limit, so many solved questions can't push unsolved ones out of the
    // reply.
    const [done, undone] = await Promise.all([
      latest(call, (book) => book.where('doneTime', 'is not', null)),
      latest(call, (book) => book.where('doneTime', 'is', null)),
    ]);
    return { done, undone };
  }),
  own('GET', `${book}/getYesterday`, nothing, (call) => {
    const { timeZoneOffset } = call.settings;
    const today = dayOf(call.now, timeZoneOffset);
    // Yesterday runs from its first moment up to, but not including, the first of today, in the
    // configured time zone. A question updated exactly at midnight belongs to the new day.
    const start = (day: number) => startOfDay(day, timeZoneOffset);
    return latest(call, (book) =>
      book.where('updateTime', '>=', start(today - 1)).where('updateTime', '<', start(today)),
    );
  }),
];

/** A question that is already in the book is undone again, with a fresh time, unless it was solved after that. */
function report(
  { writeOnce, childId, doneAt }: ChildCall,
  { wrongBookReqs }: { wrongBookReqs: WrongQuestion[] },
) {
  return writeOnce(async (database) => {
    // The highest id of this child, or null while the book is empty, in which case numbering
    // starts at 1.
    const { last } = await database
      .selectFrom('wrongQuestion')
      .select((row) => row.fn.max('id').as('last'))
      .where('accountId', '=', childId)
      .executeTakeFirstOrThrow();
    let id = last ?? 0;
    for (const question of wrongBookReqs) {
      // Counts on for known questions too, though those keep their old id. With 10 as the last id
      // and three questions of which the second is known, the new rows get 11 and 13. Gaps do no
      // harm, as ids need only be unique and rising.
      id++;
      // A conflict on the key reopens the question, also when one report holds it twice. The
      // condition protects a later solution: if it was solved at 500, a report from 400 arriving
      // now changes nothing, while one from 600 clears the answer.
      await database
        .insertInto('wrongQuestion')
        .values({
          accountId: childId,
          id,
          questionKey: `${question.type} ${question.chapter} ${question.topic}`,
          questionJson: JSON.stringify(question),
          createTime: doneAt,
          updateTime: doneAt,
          doneAnswer: null,
          doneTime: null,
        })
        .onConflict((conflict) =>
          conflict
            .columns(['accountId', 'questionKey'])
            .doUpdateSet({
              questionJson: JSON.stringify(question),
              updateTime: doneAt,
              doneAnswer: null,
              doneTime: null,
            })
            .where(({ eb, or }) =>
              or([eb('wrongQuestion.doneTime', 'is', null), eb('wrongQuestion.doneTime', '<=', doneAt)]),
            ),
        )
        .execute();
    }
    // Goes by the last id before this report, so the new rows are not touched: with 5003, ids 1 to
    // 3 are deleted, and up to 5000 nothing is. The book may thus exceed the limit by the size of
    // one report. Age means the id here, so a reopened question keeps its old place.
    await database
      .deleteFrom('wrongQuestion')
      .where('accountId', '=', childId)
      .where('id', '<=', (last ?? 0) - MOST_QUESTIONS)
      .execute();
  });
}

/**
 * Starting point of all lists; the condition on the child is set here, so `choose` can only narrow
 * it further.
 */
const allOf = ({ store, childId }: ChildCall) =>
  store.read.selectFrom('wrongQuestion').selectAll().where('accountId', '=', childId);

async function latest(call: ChildCall, choose: (book: ReturnType<typeof allOf>) => ReturnType<typeof allOf>) {
  // The id settles the order of questions from one report, which share their `updateTime`.
  const rows = await choose(allOf(call))
    .orderBy('updateTime', 'desc')
    .orderBy('id', 'desc')
    .limit(SHOWN)
    .execute();
  return rows.map((row) => recordOf(call, row));
}

/**
 * Fields after the spread win over stored ones of the same name. A chapter that is not found gives
 * an empty name and title 0, so the question is still listed.
 */
function recordOf({ settings }: ChildCall, row: WrongQuestionTable) {
  const question: WrongQuestion = JSON.parse(row.questionJson);
  const level = travelOfChapter(Number(question.chapter))?.row;
  return {
    ...question,
    id: row.id,
    chapterName: level?.chapterName ?? '',
    titleId: level?.titleId ?? 0,
    updateTime: timeText(row.updateTime, settings.timeZoneOffset),
    doneAnswer: row.doneAnswer ?? '',
  };
}
