import { Align, Component } from '#engine';
import { CreamButton, TileButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { loadView, showQuestion } from '../question.tsx';

class Practise extends Component {
  protected override onLoad(): void {
    void this.ask();
  }

  private async ask(): Promise<void> {
    showQuestion(this.node, await loadView(1), 1, { topic: '8+?=15', answer: '7' });
    this.node.getChildByName('QuestionFrame/TopBar')!.active = false;
  }
}

export default (
  <node name="WrongQuestionSetPractisePopup">
    <Align left={0} right={0} top={0} bottom={0} />
    <node>
      <Align left={0} right={0} top={0} bottom={0} />
      <Practise />
    </node>
    <node name="Top" width={768} height={96}>
      <Align top={tablet ? 20 : 52} centerX={0} />
      <TileButton name="BackBtn" sign="back" x={-314} />
      <sprite name="Count" picture="Texture/ui/pill" width={260} height={84} x={-124}>
        <sprite picture="Texture/party/bubble" width={92} height={92} x={-100} y={4}>
          <label text="?" size={50} color="#ff8a1e" outlineWidth={4} />
        </sprite>
        <label name="labelErrorCount" text="错题数：8" size={36} x={32} y={3} />
      </sprite>
      <node name="About" x={190}>
        <label
          name="labelTitle"
          text="知识点：20以内进位加法"
          size={30}
          color="#3c7f9c"
          width={340}
          height={44}
          shrink
          y={18}
        />
        <label name="labelDate" text="2026/12/20" size={26} color="#5f9ab4" y={-22} />
      </node>
    </node>
    <CreamButton
      name="skip"
      text="跳过"
      size={38}
      width={150}
      height={84}
      x={tablet ? 290 : 270}
      y={tablet ? -176 : -290}
    />
  </node>
);
