import { taughtTypes } from '#curriculum/types/index';
import { frame, touches } from '#engine';
import { questionType } from '#script/data/questions/topicTypes';
import { PlayedLevel } from '#script/level/testing/PlayedLevel';
import { TopicViewBaseGuide } from '#script/question/frame/guide/TopicViewBaseGuide';
import { defineResources } from '../../assets/resources/index.ts';

defineResources();

export const sceneTypes = taughtTypes.filter((type) => questionType(type)?.scene);

/** Seconds of play until a child who has been there before can answer the first question. */
export async function openingOf(type: number): Promise<number> {
  let start = 0;
  for (const _ of 'xx') {
    const level = await PlayedLevel.start(type, { questions: 1 });
    start = frame.time;
    await level.stage.until(() => canAnswer(level), 60);
  }
  return frame.time - start;
}

function canAnswer(level: PlayedLevel): boolean {
  const { PVEGameTopic_component: view } = level.controller;
  return level.canAnswer && !(view instanceof TopicViewBaseGuide && view.locked);
}

/** Seconds of play from the last touch of each right answer until the child can answer again. */
export async function waitsOf(type: number): Promise<number[]> {
  const level = await PlayedLevel.start(type, { questions: 4 });
  const { controller, stage } = level;
  const waits: number[] = [];
  let touchedAt = 0;
  const lift = touches.end;
  touches.end = (...finger) => {
    lift.apply(touches, finger);
    touchedAt = frame.time;
  };
  for (let i = 0; i < 3; i++) {
    await level.question(i);
    await level.answer(true);
    await stage.until(() => controller.currentTopicIndex > i && canAnswer(level), 30);
    waits.push(frame.time - touchedAt);
  }
  touches.end = lift;
  return waits;
}
