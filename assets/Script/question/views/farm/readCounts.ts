import type { LOG_TAG } from '../../../data/log/QZLog.ts';
import type { TopicViewBase } from '../../frame/TopicViewBase.ts';

/** Texts may ask for anything; a child can count up to ten, and so much fits into the scenes. */
export function isCount(value: number): boolean {
  return Number.isInteger(value) && value > 0 && value <= 10;
}

/** "3,5|5,3": what the places ask for, and what can be carried to them. */
export function readPairs(view: TopicViewBase, tag: LOG_TAG): { places: number[]; carried: number[] } {
  const text = view.config?.nativeTopic;
  if (!text) view.refuse(tag, `${tag}->updateTopicUI() config error!`, view.config);
  const lists = text.split('|').map((list) => list.split(',').map(Number));
  if (lists.length !== 2 || !lists.flat().every(isCount))
    view.refuse(tag, `${tag}->updateTopicUI() config.nativeTopic error!`, text);
  const [places, carried] = lists as [number[], number[]];
  if (places.length !== carried.length)
    view.refuse(tag, `${tag}->updateTopicUI() config.nativeTopic can not match!`, text);
  return { places, carried };
}
