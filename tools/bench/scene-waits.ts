import { taughtTypes } from '#curriculum/types/index';
import { frame } from '#engine';
import { EventQuestion } from '#script/data/events/AllEventEnum';
import { eventCenter } from '#script/data/events/eventCenter';
import { questionType } from '#script/data/questions/topicTypes';
import { PlayedLevel } from '#script/level/testing/PlayedLevel';

import { TopicViewBaseGuide } from '#script/question/frame/guide/TopicViewBaseGuide';
import { defineResources } from '../../assets/resources/index.ts';

defineResources();

export const sceneTypes = taughtTypes.filter((type) => questionType(type)?.scene);

/** Seconds of play from each right answer of a level until the child can answer again. */
export async function waitsOf(type: number): Promise<number[]> {
  const level = await PlayedLevel.start(type, { questions: 4 });
  const { controller, stage } = level;
  const waits: number[] = [];
  let solvedAt = 0;
  const note = () => {
    solvedAt ||= frame.time;
  };
  eventCenter.on(EventQuestion.OnSolved, note, note);
  eventCenter.on(EventQuestion.OnGetTotalResult, note, note);
  for (let i = 0; i < 3; i++) {
    await level.question(i);
    solvedAt = 0;
    await level.answer(true);
    await stage.until(() => controller.asked[i]!.state || controller.asked[i]!.isSolved);
    note();
    const { PVEGameTopic_component: view } = controller;
    await stage.until(
      () =>
        controller.currentTopicIndex > i &&
        level.canAnswer &&
        !(view instanceof TopicViewBaseGuide && view.locked),
      30,
    );
    waits.push(frame.time - solvedAt);
  }
  eventCenter.targetOff(note);
  return waits;
}
