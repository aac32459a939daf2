import type { Page } from 'playwright-core';
import type { Node, ScrollView } from '#engine';
import type { PopupManager } from '#script/app/popups/PopupManager';
import type { WrongQuestionSetDataManager } from '#script/book/WrongQuestionSetDataManager';
import { BuiltGame, beginAtTerm, leaveLevel } from '../BuiltGame.ts';
import { Trace } from './Trace.ts';
import { median, tell } from './tell.ts';

// A wrong-question book of 2,000 questions: how soon it opens, and what its frames cost while it scrolls.

const ROUNDS = 5;
const QUESTIONS = 2000;
/** Frames of one way through a page. */
const RUN = 90;
const FOLDER = 'Prefabs/Popup/';

interface Game {
  tumi: { node: Node };
  WrongQuestionSetDataManager: typeof WrongQuestionSetDataManager;
  PopupManager: typeof PopupManager;
}

/** Hands the book its questions and opens it. Gives the milliseconds until its rows are on screen. */
async function openBook(page: Page): Promise<number> {
  const trace = await Trace.of(page, () =>
    page.evaluate(
      async ([count, path]) => {
        const game = window as unknown as Game;
        const book = game.WrongQuestionSetDataManager.Instance;
        await book.parseKnowledgePointChaptersData();
        const all = [...(await book.getTypeTopicMap()).values()].flat();
        const records = Array.from({ length: count }, (_, id) => {
          const { nativeTopic: topic, answer, ...about } = all[id % all.length]!;
          return { ...about, id, topic, answer, doneAnswer: answer, grade: id % 4 };
        });
        performance.clearMarks();
        performance.mark('data');
        book.parseUnDone(records.slice(0, count / 2));
        book.parseDone(records.slice(count / 2));
        game.PopupManager.Instance.Popup(path, 'WrongQuestionSetListPopup');
        while (![...game.tumi.node.parent!.walk()].some(({ name }) => name === 'WrongQuestionSetListItem'))
          await new Promise(requestAnimationFrame);
        await new Promise(requestAnimationFrame);
        performance.mark('shown');
      },
      [QUESTIONS, `${FOLDER}WrongQuestionSet/WrongQuestionSetListPopup`] as const,
    ),
  );
  return trace.time('data', 'shown');
}

/** Milliseconds of each frame while the list of that name runs from its top to its end. */
async function scroll(page: Page, name: string): Promise<number[]> {
  const trace = await Trace.of(page, () =>
    page.evaluate(
      async ([name, frames]) => {
        const world = (window as unknown as Game).tumi.node.parent!;
        const list = [...world.walk()].findLast((node) => node.name === name)!;
        const scrollView = list.getComponent<ScrollView>('ScrollView')!;
        performance.clearMarks();
        performance.mark('begin');
        for (let i = 0; i <= frames; i++) {
          scrollView.scrollTo({ y: (scrollView.maxOffset.y * i) / frames });
          await new Promise(requestAnimationFrame);
        }
        performance.mark('end');
      },
      [name, RUN] as const,
    ),
  );
  return trace.frames('begin', 'end');
}

const close = (page: Page) =>
  page.evaluate(() => (window as unknown as Game).PopupManager.Instance.closeAllPopup());

function tellFrames(what: string, runs: number[][]): void {
  const mean = median(runs.map((frames) => frames.reduce((sum, cost) => sum + cost) / frames.length));
  const most = median(runs.map((frames) => Math.max(...frames)));
  const value = `${mean.toFixed(1)} ms, ${most.toFixed(1)} ms at most`;
  tell(what, value, 'at most 2 ms, never above 8 ms', mean <= 2 && most <= 8);
}

const game = await BuiltGame.start();
const page = await game.openPhone();
await page.goto('/');
await beginAtTerm(page);
await leaveLevel(page);
const times: number[] = [];
const lists: number[][] = [];
for (let i = 0; i < ROUNDS; i++) {
  times.push(await openBook(page));
  lists.push(await scroll(page, 'QuestionList'));
  await close(page);
}
const worst = Math.max(...times);
tell(`a book of ${QUESTIONS} questions opens`, `${worst.toFixed(0)} ms`, 'at most 500 ms', worst <= 500);
tellFrames('a frame while its list scrolls', lists);
await game.stop();
