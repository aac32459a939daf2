import { titleRows, topicsOf } from '#curriculum';
import { travels } from '#curriculum/travels';
import { assets, build, type Node, ref } from '#engine';
import { ResourceManager } from '#script/app/assets/ResourceManager';
import { questionType, TopicWithPrefabMap } from '#script/data/questions/topicTypes';
import { LocalDataManager } from '#script/data/storage/LocalDataManager';
import { PLAYERPVEDATA } from '#script/data/storageKeys';
import { travelTable } from '#script/data/TravelTable';
import { askTopic, openView } from '#script/question/frame/askTopic';
import { restoreAnswer } from '#script/question/frame/givenAnswer';
import { TopicViewBaseGuideFullScreen } from '#script/question/frame/guide/TopicViewBaseGuideFullScreen';
import { KeyboardView } from '#script/question/frame/keypad/KeyboardView';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import { topicOf } from '#script/question/testing/topicOf';
import { UserCenter } from '#script/user/UserCenter';
import { TopBar } from '../../assets/resources/Prefabs/pieces/bars.tsx';
import { QuestionFrame } from '../../assets/resources/Prefabs/pieces/level/frame.tsx';
import { littlePictures } from '../../assets/resources/Prefabs/pieces/question/littlePictures.tsx';
import keypad from '../../assets/resources/Prefabs/TopicViews/KeyboardView.tsx';
import { answerOnKeys } from './answering.ts';

/** What to ask; without a topic one of the curriculum. */
export interface Wanted {
  topic?: string;
  answer?: string;
  /** Chapter of a level of the map. */
  level?: string;
  /** Which question of the level, from 1; later ones are harder. */
  nth?: string;
  /** Anything: as for a child who meets the type for the first time. */
  guide?: string;
  /** How a scene begins: "first" when it was just opened, or "again". */
  opening?: string;
  /** What the child answered: as it stands in the wrong-question book. */
  book?: string;
}

/** The screen of a question type. */
export async function loadView(type: number): Promise<Node> {
  await ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement');
  const prefab = await assets.load(`Prefabs/TopicViews/${TopicWithPrefabMap.get(type)}`, 'prefab');
  if (!prefab) throw new Error(`question type ${type} has no view yet`);
  return prefab.instantiate();
}

/** Puts the bean, the top bar and the keypad around a view and asks it a question, as a level does. */
export function showQuestion(canvas: Node, node: Node, type: number, wanted: Wanted): void {
  const { text, answer, title } = questionOf(type, wanted);
  console.info(`${text}  →  ${answer}`);
  if (!wanted.guide) LocalDataManager.Instance.setObjectValue(PLAYERPVEDATA.TopicGuide, { [type]: 1 });
  if (wanted.book) {
    const view = openView(node, canvas, 'preview');
    askTopic(view, topicOf(type, text, answer), { pictures: littlePictures });
    restoreAnswer(view, wanted.book.split(','));
    return;
  }
  const screen = canvas.addChild(
    build(
      <QuestionFrame topBar={ref('TopBar')}>
        <TopBar progress={0.3} count="3/10" />
      </QuestionFrame>,
    ),
  );
  const frame = screen.getComponent(LevelFrame)!;
  const keys = screen.addChild(build(keypad)).getComponent(KeyboardView)!;
  frame.keypad = keys;
  const view = openView(node, frame.content, 'level');
  frame.updateTopicTheme(type);
  travelTable.getTitleData = () => title;
  const topic = topicOf(type, text, answer);
  askTopic(view, topic, { pictures: littlePictures });
  answerOnKeys(view, topic);
  keys.node.active = !questionType(type)?.restores && !node.getChildByName('Tray');
  keys.isWhole = !answer.includes('.');
  keys.switchKeyboard(type);
  frame.talk.say(title?.name ?? '', title?.audio);
  frame.show(view);
  // Some scenes have a bar of their own.
  screen.getChildByName('TopBar')!.active = !node.getChildByName('TopBar');
  if (!wanted.opening) return;
  UserCenter.Instance.init();
  if (view instanceof TopicViewBaseGuideFullScreen)
    void view.playTargetAnimation(title?.target ?? '', wanted.opening === 'first');
}

function questionOf(type: number, { topic, answer = '', level, nth = '3' }: Wanted) {
  const travel = travels.find(({ row, type: asked }) => (level ? row.chapterId === +level : asked === type));
  const title = titleRows().find(({ titleId }) => titleId === travel?.row.titleId);
  if (topic) return { text: topic, answer, title };
  if (!travel) throw new Error(`no level asks questions of type ${type}: name one with --topic and --answer`);
  const { chapterId, travelId } = travel.row;
  const questions = topicsOf({ chapterId, travelId, position: 1, size: 10 }, 'look');
  // A short level ends with its hardest one.
  const question = questions[Math.min(+nth, questions.length) - 1]!;
  return { text: question.topic, answer: question.answer, title };
}
