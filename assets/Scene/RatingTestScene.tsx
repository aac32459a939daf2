import { Align, Figure, handler, ref } from '#engine';
import { RatingTestGameController } from '#script/placement/test/RatingTestGameController';
import { RatingTestScene } from '#script/placement/test/RatingTestScene';
import { TileButton } from '../resources/Prefabs/pieces/buttons.tsx';
import { QuestionFrame } from '../resources/Prefabs/pieces/level/frame.tsx';
import { GameParts, gameParts } from '../resources/Prefabs/pieces/level/game.tsx';
import { LevelBar } from '../resources/Prefabs/pieces/level/level.tsx';

/** Where the placement test is taken. */
export default (
  <node name="Canvas">
    <RatingTestScene PVEGameController_component={ref('PVEGameController', RatingTestGameController)} />
    <QuestionFrame topBar={ref('TopContainer')}>
      <node name="TopContainer" width={768} height={96}>
        <LevelBar />
        <TileButton
          name="BackBtn"
          sign="back"
          x={-314}
          handlers={[handler('/', RatingTestScene, 'backGameChapterScene')]}
        />
      </node>
    </QuestionFrame>
    <node name="PVEGameController">
      <Align left={0} right={0} top={0} bottom={0} />
      <RatingTestGameController
        {...gameParts('TopContainer', 'SkipBtn')}
        levelComplete={ref('levelComplete', Figure)}
      />
      <GameParts
        skip="SkipBtn"
        onSkip={handler('/PVEGameController', RatingTestGameController, 'skipTopic')}
      />
      <figure name="levelComplete" source="Figures/levelComplete" scale={1.5} y={-200} />
    </node>
  </node>
);
