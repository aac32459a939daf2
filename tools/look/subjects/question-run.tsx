import { handler, type Node, ref, tween } from '#engine';
import { TopicViewBase } from '#script/question/frame/TopicViewBase';
import { GreenButton, OrangeButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { Question } from '../../../assets/resources/Prefabs/pieces/level/frame.tsx';

/** A story that begins anew with each question: whatever the last one still had to do never happens. */
class Example extends TopicViewBase {
  chick!: Node;

  override updateTopicUI(): void {
    super.updateTopicUI();
    void this.walk();
  }

  pause(): void {
    if (this.run.isPaused) this.run.resume();
    else this.run.pause();
  }

  private async walk(): Promise<void> {
    const { run, chick } = this;
    chick.x = -250;
    await run.wait(0.5);
    await run.play(tween(chick).to(2, { x: 250 }, 'sineInOut'));
    await run.play(tween(chick).to(0.2, { scale: 1.4 }).to(0.2, { scale: 1 }));
  }
}

export default (
  <Question name="Example" height={330}>
    <Example chick={ref('Chick')} />
    <sprite name="Chick" picture="Texture/animals/chick" y={80} />
    <GreenButton
      name="Again"
      text="再来"
      x={-130}
      y={-90}
      handlers={[handler('/', TopicViewBase, 'updateRender')]}
    />
    <OrangeButton name="Pause" text="停" x={130} y={-90} handlers={[handler('/', Example, 'pause')]} />
  </Question>
);
