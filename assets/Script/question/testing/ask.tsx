import { assets, build, type Element } from '#engine';
import { Stage } from '#engine/testing/stage';
import { QuestionFrame } from '../../../resources/Prefabs/pieces/level/frame.tsx';
import { littlePictures } from '../../../resources/Prefabs/pieces/question/littlePictures.tsx';
import { EventQuestion } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { KEYBOARD, KEYBOARD_CLICK_EVENT, type KeyKind } from '../../data/questions/keys.ts';
import { TopicWithPrefabMap } from '../../data/questions/topicTypes.ts';
import { silence } from '../../data/testing/silence.ts';
import { askTopic, openView } from '../frame/askTopic.ts';
import { LevelFrame } from '../frame/level/LevelFrame.ts';
import type { TopicViewBase } from '../frame/TopicViewBase.ts';
import type { QuestionContext } from '../frame/viewData.ts';
import { loadFormulaElements } from './formulaElements.ts';
import { topicOf } from './topicOf.ts';

/** On what, and by whom, a question is shown. */
interface Showing {
  context?: QuestionContext;
  width?: number;
  height?: number;
}

/**
 * Shows a question on a headless stage, otherwise as a level does. `results` gathers what the view reports; `next` asks the
 * same view another question; `press` and `erase` are the keys of views with boxes.
 */
export function ask<T extends TopicViewBase>(
  prefab: Element,
  type: number,
  text: string,
  answer: string,
  { context = 'level', ...size }: Showing = {},
) {
  silence();
  const stage = new Stage(size);
  const frame = stage.show(<QuestionFrame />).getComponent(LevelFrame)!;
  const view = openView(build(prefab), frame.content, context) as T;
  const results: boolean[] = [];
  eventCenter.on(EventQuestion.OnGetTotalResult, (isRight) => results.push(!!isRight), view);
  const next = (text: string, answer: string) => {
    askTopic(view, topicOf(type, text, answer), { pictures: littlePictures });
    // The wrong-question book's list has no screen around its questions.
    if (context !== 'preview') frame.show(view);
  };
  const key = async (kind: KeyKind, value?: string) => {
    eventCenter.emit(KEYBOARD_CLICK_EVENT, kind, value);
    if (kind === KEYBOARD.DEL) view.onDeleteKey();
    await stage.advance(1 / 60);
  };
  const press = async (keys: string) => {
    for (const sign of keys) await key(KEYBOARD.NUM, sign);
  };
  const erase = () => key(KEYBOARD.DEL);
  next(text, answer);
  return { stage, frame, view, results, next, press, erase };
}

/** The same with the type's own view. */
export async function askType<T extends TopicViewBase>(
  type: number,
  text: string,
  answer: string,
  showing?: Showing,
) {
  await loadFormulaElements();
  await assets.load('Prefabs/TopicViews/TopicGuide', 'prefab');
  const path = `Prefabs/TopicViews/${TopicWithPrefabMap.get(type)}`;
  const prefab = await assets.load(path, 'prefab');
  if (!prefab) throw new Error(`no prefab at "${path}"`);
  return ask<T>(prefab.element, type, text, answer, showing);
}
