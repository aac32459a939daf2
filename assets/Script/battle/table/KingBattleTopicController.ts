import { Component, type Node, tween } from '#engine';
import { PVPGame } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { Topic } from '../../data/questions/Topic.ts';
import { TOPICTYPE } from '../../data/questions/topicTypes.ts';
import type { QuestionRecord } from '../../net/api/learning.ts';
import { askTopic } from '../../question/frame/askTopic.ts';
import type { TopicViewBase } from '../../question/frame/TopicViewBase.ts';
import type { TopicView56 } from '../../question/views/written/fractions/TopicView56.ts';
import type { TopicView57 } from '../../question/views/written/fractions/TopicView57.ts';
import { type BattleTopic, PVPTopicCreateManager } from '../questions/PVPTopicCreateManager.ts';
import type { BattleBondView } from './BattleBondView.ts';
import type { KingBattleTopicView } from './KingBattleTopicView.ts';

/** Questions of these battle types have a look of their own; all others are formulas. */
const COMPARED_FRACTIONS = 1056;
const SUM_OF_FRACTIONS = 1057;
const NUMBER_BOND = 1058;

const PLACE = { x: 0, y: 248 };
/** How far, and for how many seconds, a question slides in from the left and out to the right. */
const SLIDE = { way: 968, time: 0.3 };

/** A monster battle's question, as the backend deals it. */
export type BattleQuestionRecord = QuestionRecord & { wrongAnswer: string };

/** The question side of a card battle: shows one after the other, and tells whether the child's card is right. */
export class KingBattleTopicController extends Component {
  Topic_component_common!: KingBattleTopicView;
  Topic_component56!: TopicView56;
  Topic_component57!: TopicView57;
  bond!: BattleBondView;
  /** Holds the way out: a tap on it outlasts the question. */
  corner!: Node;

  currentTopic = '';
  topicAnswer = '';
  /** Joined by ",". */
  wrongAnswers = '';
  type = 0;
  /** The card that the child took last. */
  currentAnswer = '';
  /** Shows the present question. */
  Topic_component: TopicViewBase | null = null;
  /** Of a monster battle. */
  readonly PVEBattleTopicList: BattleTopic[] = [];

  protected override onLoad(): void {
    const { Topic_component_common: formula, Topic_component56, Topic_component57, bond } = this;
    for (const view of [formula, Topic_component56, Topic_component57, bond]) {
      view.context = 'game';
      view.initUI();
      view.answerCorrect = formula.answerCorrect;
    }
  }

  /** Begins with the first question. */
  init(list: readonly BattleQuestionRecord[] = []): void {
    for (const { topicId, topic, answer, wrongAnswer, typeId } of list) {
      if (this.PVEBattleTopicList.some(({ id }) => id === topicId)) continue;
      this.PVEBattleTopicList.push({
        id: topicId,
        topicString: topic,
        answer,
        wrongAnswers: wrongAnswer,
        type: typeId,
      });
    }
    this.initTopic();
  }

  /** Without another question the present one stays. */
  gotoNextTopic(): void {
    this.initTopic();
  }

  getTopicString(): BattleTopic | undefined {
    return PVPTopicCreateManager.Instance.getTopicString();
  }

  /** Gives at once whether the card is right; both sides hear of it when the question has shown it. */
  chooseAnswer(answer: string): boolean {
    const view = this.Topic_component;
    this.currentAnswer = answer;
    view?.updateAnswerUI(answer);
    const isCorrect = this.judgeAnswer();
    const confirm = () => eventCenter.emit(PVPGame.KingBattle.ConfirmAnswer, 'Player', isCorrect);
    if (isCorrect) view?.answerCorrect(confirm);
    else
      view?.answerError(() => {
        confirm();
        view.clearAnswerUI();
      });
    return isCorrect;
  }

  judgeAnswer(): boolean {
    return this.currentAnswer !== '' && this.currentAnswer === this.topicAnswer;
  }

  topicShow(): void {
    this.slide(this.Topic_component?.node, PLACE.x - SLIDE.way);
  }

  topicHide(callback: () => void): void {
    this.slide(this.Topic_component?.node, PLACE.x, callback);
  }

  private slide(node: Node | undefined, from: number, callback = () => {}): void {
    if (!node) {
      callback();
      return;
    }
    node.setPosition(from, PLACE.y);
    tween(node)
      .to(SLIDE.time, { x: from + SLIDE.way }, 'sineOut')
      .call(callback)
      .start();
  }

  private initTopic(): void {
    const next = this.getTopicString();
    console.log(`topicAndAnswer: ${JSON.stringify(next)}`);
    if (!next) return;
    this.currentTopic = next.topicString;
    this.topicAnswer = next.answer;
    this.wrongAnswers = next.wrongAnswers;
    this.type = next.type;
    const [view, type] = this.viewOf(next.type);
    this.Topic_component = view;
    const topic = new Topic().initData({
      topicId: 0,
      topic: next.topicString,
      performTopic: '',
      nativeTopic: next.topicString,
      type,
      unit: 1,
      chapter: 1,
      chapterName: '',
      answer: next.answer,
    });
    askTopic(view, topic, { bar: this.corner });
  }

  private viewOf(type: number): [TopicViewBase, number] {
    if (type === COMPARED_FRACTIONS) return [this.Topic_component56, TOPICTYPE.Topic56];
    if (type === SUM_OF_FRACTIONS) return [this.Topic_component57, TOPICTYPE.Topic57];
    return [type === NUMBER_BOND ? this.bond : this.Topic_component_common, TOPICTYPE.across_number];
  }
}
