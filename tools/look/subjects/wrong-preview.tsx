import { Align } from '#engine';
import { CreamButton } from '../../../assets/resources/Prefabs/pieces/buttons.tsx';
import { tablet } from '../../../assets/resources/Prefabs/pieces/level/kit.tsx';
import { PageContent, PageGround } from '../../../assets/resources/Prefabs/pieces/pages.tsx';
import { NumberedSheet } from '../../../assets/resources/Prefabs/pieces/study/book.tsx';
import { Solved } from '../asked.tsx';

const QUESTIONS: [type: number, topic: string, answer: string, tall: number][] = [
  [1, '8+5=?', '13', 176],
  [1, '?+7=15', '8', 176],
  [4, '9+4?15', '<', 176],
  [5, '35+47=?', '82', 470],
  [1, '16-9=?', '7', 176],
  [1, '9+8=?', '17', 176],
];
const BAR = tablet ? 120 : 168;

export default (
  <node name="WrongQuestionPreviewPopup" width={768} height={1663}>
    <PageGround title="20以内进位加法" />
    <PageContent>
      {QUESTIONS.map(([type, topic, answer, tall], i) => (
        <NumberedSheet number={i + 1} tall={tall}>
          <node y={4} scale={0.86}>
            <Solved type={type} topic={topic} answer={answer} />
          </node>
        </NumberedSheet>
      ))}
    </PageContent>
    <sprite name="Bottom" picture="Texture/ui/tray-tabs" width={768} height={BAR}>
      <Align bottom={0} />
      <CreamButton
        name="BeforePage"
        text=""
        width={300}
        height={104}
        x={-170}
        y={tablet ? 0 : 10}
        opacity={150}
      >
        <label name="Content" text="上一页" size={46} color="#72D0ED" y={6} />
      </CreamButton>
      <CreamButton name="NextPage" text="" width={300} height={104} x={170} y={tablet ? 0 : 10}>
        <label name="Content" text="下一页" size={46} color="#23BDEB" y={6} />
      </CreamButton>
    </sprite>
  </node>
);
