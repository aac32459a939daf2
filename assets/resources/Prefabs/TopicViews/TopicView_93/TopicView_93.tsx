import { Figure, Label, Prefab, ref } from '#engine';
import { FlySaucer } from '#script/question/views/choosing/saucer/FlySaucer';
import { TopicView93 } from '#script/question/views/choosing/saucer/TopicView93';
import { Question } from '../../pieces/level/frame.tsx';
import { INK } from '../../pieces/question/cells.tsx';
import { ChoiceTray, choiceCard } from '../../pieces/question/choices.tsx';

const saucer = new Prefab(
  'FlySaucer',
  <node name="FlySaucer">
    <FlySaucer spine={ref('spine', Figure)} />
    <figure name="spine" source="Figures/flying_saucer" />
  </node>,
);

export default (
  <Question name="TopicView_93" height={420}>
    <TopicView93
      flyingSaucerPfb={saucer}
      imgMungBean="Texture/saucer/bean"
      flySaucerImgNode={ref('flying_saucer')}
      flySaucerEntry={ref('entry')}
      bgQuestion={ref('bg_question')}
      questionNum={ref('bg_question/num', Label)}
      optionPfb={choiceCard}
      optionContainer={ref('Tray/options')}
    />
    <figure
      name="flying_saucer"
      source="Figures/flying_saucer"
      animation="normal"
      x={-66}
      y={-70}
      active={false}
    />
    <node name="entry" x={-66} y={-130} />
    <sprite name="bg_question" picture="Texture/art/bubble" width={190} height={190} x={214} y={90}>
      <label name="num" size={140} color={INK.given} y={4} />
    </sprite>
    <ChoiceTray />
  </Question>
);
