import { Prefab, ref } from '#engine';
import { TopicView85 } from '#script/question/views/counting/rows/TopicView85';
import { Question, Stack } from '../../pieces/level/frame.tsx';
import { BlankCell, INK } from '../../pieces/question/cells.tsx';

const HEIGHT = 92;
const lines = [0, 1, 2, 3, 4, 5].map((i) => `line_${i}`);

const number = (
  <sprite name="Number" picture="Texture/art/strip-white" width={112} height={HEIGHT}>
    <label name="label" size={70} width={100} shrink color={INK.given} />
  </sprite>
);

export default (
  <Question name="TopicView_85">
    <TopicView85
      answerBoxPfb={new Prefab('AnswerBox', <BlankCell name="AnswerBox" width={112} height={HEIGHT} />)}
      numberPfb={new Prefab('Number', number)}
      textPfb={new Prefab('Text', <label name="label" size={60} color={INK.given} />)}
      lines={lines.map((line) => ref(`Stack/${line}`))}
    />
    <Stack gap={20}>
      {lines.map((line) => (
        <layout name={line} type="row" spacingX={8} width={600} height={HEIGHT} anchorX={0} x={-316} />
      ))}
    </Stack>
  </Question>
);
