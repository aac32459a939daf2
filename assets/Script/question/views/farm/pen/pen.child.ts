import type { Child } from '../../../testing/child.ts';
import type { AnimalScene } from './AnimalScene.ts';
import type { QuestionBoard103 } from './QuestionBoard103.ts';
import { TopicView103 } from './TopicView103.ts';
import type { TopicView105 } from './TopicView105.ts';

/** Taps on the card for each board, or on a wrong one. */
const child: Child = {
  types: [103, 104, 105],
  async answer({ stage, view }, isRight) {
    const scene = view as AnimalScene;
    const boards: QuestionBoard103[] =
      scene instanceof TopicView103 ? [scene.questionBoard] : (scene as TopicView105).boards;
    await stage.until(() => !scene.locked);
    for (const board of isRight ? boards.filter((each) => !each.isAnswered()) : boards.slice(0, 1)) {
      await stage.until(() => !scene.locked);
      await stage.tap(scene.options.find(({ num }) => board.match(num) === isRight)!.node);
      // The card flies to the board.
      await stage.advance(0.25);
    }
  },
};
export default child;
