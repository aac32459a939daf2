import { Align, ref } from '#engine';
import { PadAlign } from '#script/app/widgets/PadFitNodes';
import { Farm103 } from '#script/question/views/farm/pen/Farm103';
import { QuestionBoard103 } from '#script/question/views/farm/pen/QuestionBoard103';
import { TopicView103 } from '#script/question/views/farm/pen/TopicView103';
import { animal, Board, PenScene, penParts, TRAY } from '../../pieces/scenes/pen.tsx';

export default (
  <PenScene
    name="TopicView_103"
    view={
      <TopicView103
        {...penParts}
        farm={ref('Content/Yard/Farm', Farm103)}
        questionBoard={ref('Content/Board/QuestionBoard103', QuestionBoard103)}
      />
    }
    farm={<Farm103 animalPfb={animal} />}
    boards={
      <node name="Board" height={190}>
        <Align centerX={0} bottom={TRAY + 24} />
        <PadAlign edges={{ centerX: 330, bottom: TRAY + 300 }} />
        <Board />
      </node>
    }
  />
);
