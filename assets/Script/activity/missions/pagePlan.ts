import type { ClientTask } from '../../user/activities/ActivityConfig.ts';

/** All that happens on the page, decided before any of it moves: it may be cut off anywhere. */
export interface PagePlan {
  from: number;
  to: number;
  newTasks: readonly ClientTask[];
  /** Where the bear is at first. */
  scene: BearScene;
  /** Where it goes, if it moves. */
  nextScene: BearScene | undefined;
  /** How many tasks brought it there. */
  reached: readonly number[];
  comesOut: boolean;
}

export type BearScene = 'loop_2' | 'loop_3' | 'loop_4';

interface Progress {
  oldCompleteCount: number;
  newCompleteCount: number;
  newCompletedTasks: readonly ClientTask[];
}

/** Far away, behind the tree, close by. */
const SCENES: readonly BearScene[] = ['loop_3', 'loop_4', 'loop_2'];
const STEPS = [2, 4, 6];
const ALL = 6;

const sceneAt = (count: number) => SCENES[Math.min(Math.floor(count / 2), SCENES.length - 1)]!;

/** Nothing is left to plan once the bear has been found and seen. */
export function planPage(
  { oldCompleteCount: from, newCompleteCount: to, newCompletedTasks: newTasks }: Progress,
  { isAllComplete, bearComes }: { isAllComplete: boolean; bearComes: boolean },
): PagePlan | undefined {
  if (!bearComes && (isAllComplete || from >= ALL)) return undefined;
  const reached = STEPS.filter((step) => from < step && to >= step);
  const scene = sceneAt(from);
  const comesOut = bearComes || reached.includes(ALL);
  const nextScene = reached.length && !comesOut ? sceneAt(to) : undefined;
  return { from, to, newTasks, scene, nextScene, reached, comesOut };
}
