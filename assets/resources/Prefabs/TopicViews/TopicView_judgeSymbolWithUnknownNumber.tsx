import { Label, Prefab, ref } from '#engine';
import { TopicViewJudgeSymbolWithUnknownNumber } from '#script/question/views/basic/numbers/TopicViewJudgeSymbolWithUnknownNumber';
import { Question } from '../pieces/level/frame.tsx';
import { BlankCell, INK } from '../pieces/question/cells.tsx';

/** Things in which a number may hide. */
const hidingPlaces = (['toys/gift', 'school/backpack', 'school/envelope'] as const).map(
  (name) => new Prefab(name, <sprite name="Unknown" picture={`Texture/${name}`} width={96} height={96} />),
);

function Side({ name }: { name: string }) {
  return (
    <layout name={name} type="row" resize="container" spacingX={6} height={136}>
      <label name="label" size={94} color={INK.given} />
    </layout>
  );
}

export default (
  <Question name="TopicView_judgeSymbolWithUnknownNumber" height={180}>
    <TopicViewJudgeSymbolWithUnknownNumber
      currentTopic_node={ref('currentTopic')}
      littleElements={hidingPlaces}
      labelLeft={ref('currentTopic/left/label', Label)}
      labelRight={ref('currentTopic/right/label', Label)}
      containerLeft={ref('currentTopic/left')}
      containerRight={ref('currentTopic/right')}
    />
    <layout name="currentTopic" type="row" resize="container" spacingX={22}>
      <Side name="left" />
      <BlankCell name="expressionNumberBg" width={136} />
      <Side name="right" />
    </layout>
  </Question>
);
