import { Align, Component } from '#engine';
import { CreamButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { loadView, showQuestion } from '../question.tsx';

class Test extends Component {
  protected override onLoad(): void {
    void this.ask();
  }

  private async ask(): Promise<void> {
    showQuestion(this.node, await loadView(1), 1, { topic: '9+6=?', answer: '15' });
  }
}

export default (
  <node name="RatingTestScene">
    <Align left={0} right={0} top={0} bottom={0} />
    <node>
      <Align left={0} right={0} top={0} bottom={0} />
      <Test />
    </node>
    <CreamButton
      name="SkipBtn"
      text="跳过"
      size={38}
      width={150}
      height={84}
      x={tablet ? 290 : 270}
      y={tablet ? -176 : -290}
    />
  </node>
);
