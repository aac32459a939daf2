import { Align, Prefab, ref } from '#engine';
import { PadAlign } from '#script/app/widgets/PadFitNodes';
import { Farm105 } from '#script/question/views/farm/pen/Farm105';
import { TopicView105 } from '#script/question/views/farm/pen/TopicView105';
import { animal, Board, PenScene, penParts, TRAY } from '../../pieces/scenes/pen.tsx';

export default (
  <PenScene
    name="TopicView_105"
    view={
      <TopicView105
        {...penParts}
        farm={ref('Content/Yard/Farm', Farm105)}
        questionBoardsNode={ref('Content/Boards')}
        questionBoardPfb={new Prefab('QuestionBoard103', <Board />)}
      />
    }
    farm={<Farm105 animalPfb={animal} />}
    boards={
      <layout name="Boards" type="row" resize="container" spacingX={16} spacingY={40} height={190}>
        <Align centerX={0} bottom={TRAY + 24} />
        <PadAlign edges={{ centerX: 330, bottom: null, centerY: 0 }} />
      </layout>
    }
  />
);
