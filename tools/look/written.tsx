import { build, Component, Layout, type Node, Prefab, ref } from '#engine';
import { ResourceManager } from '#script/app/assets/ResourceManager';
import { KeyboardView } from '#script/question/frame/keypad/KeyboardView';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { TopBar } from '../../assets/resources/Prefabs/pieces/bars.tsx';
import { Question, QuestionFrame } from '../../assets/resources/Prefabs/pieces/frame.tsx';
import keypad from '../../assets/resources/Prefabs/TopicViews/KeyboardView.tsx';

/** Puts the formula's rows on the container, and gives its boxes to the view. */
type Write = (container: Node, view: TopicViewBase) => void;

class Writer extends Component {
  question: { task: string; write: Write } | null = null;

  protected override async onLoad(): Promise<void> {
    const { task, write } = this.question!;
    await ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement');
    const frame = this.getComponent(LevelFrame)!;
    frame.keypad = this.node
      .addChild(new Prefab('KeyboardView', keypad).instantiate())
      .getComponent(KeyboardView);
    const view = frame.content.addChild(build(sheet)).getComponent(TopicViewBase)!;
    const container = view.node.getChildByName('container')!;
    view.initUI();
    write(container, view);
    container.getComponent(Layout)!.updateLayout();
    view.node.height = container.height * container.scale;
    frame.talk.say(task, '');
    frame.show(view);
  }
}

const sheet = (
  <Question height={400}>
    <TopicViewBase />
    <layout name="container" type="column" resize="container" spacingY={8} width={600} />
  </Question>
);

/** A formula as a question shows it. */
export const written = (task: string, write: Write) => (
  <QuestionFrame topBar={ref('TopBar')}>
    <TopBar progress={0.3} count="3/10" />
    <Writer question={{ task, write }} />
  </QuestionFrame>
);

/** What the child has typed so far. */
export function type(view: TopicViewBase, text: string): void {
  [...text].forEach((key, place) => {
    const box = view.answerBoxArr[place]!;
    box.setActive(true);
    box.updateAnswer(key);
  });
  view.answerBoxArr[text.length]?.setActive(true);
}
