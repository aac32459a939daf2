import { Align, handler, ref } from '#engine';
import { Breaks } from '#script/level/play/Breaks';
import { PVEGameController } from '#script/level/play/PVEGameController';
import { PVEScene } from '#script/level/scene/PVEScene';
import { TileButton } from '../resources/Prefabs/pieces/buttons.tsx';
import { QuestionFrame } from '../resources/Prefabs/pieces/level/frame.tsx';
import { GameParts, gameParts } from '../resources/Prefabs/pieces/level/game.tsx';
import { BreakStage, LevelBar } from '../resources/Prefabs/pieces/level/level.tsx';

/** Where a level is played. */
export default (
  <node name="Canvas">
    <PVEScene
      PVEGameController_component={ref('Game', PVEGameController)}
      TeachVidewBtn={ref('QuestionFrame/TopBar/TeachVidewBtn')}
    />
    <QuestionFrame topBar={ref('TopBar')}>
      <node name="TopBar" width={768} height={96}>
        <LevelBar videoBtn={ref('/QuestionFrame/TopBar/TeachVidewBtn')} />
        <TileButton
          name="BackBtn"
          sign="back"
          x={-314}
          handlers={[handler('/', PVEScene, 'backGameChapterScene')]}
        />
        <TileButton
          name="TeachVidewBtn"
          sign="play"
          x={314}
          handlers={[handler('/', PVEScene, 'onClickTeachVideo')]}
        />
      </node>
    </QuestionFrame>
    <node name="Game">
      <Align left={0} right={0} top={0} bottom={0} />
      <PVEGameController {...gameParts('TopBar', 'skip')} breaks={ref('Breaks', Breaks)} />
      <GameParts skip="skip" onSkip={handler('/Game', PVEGameController, 'skipTopic')} />
      <BreakStage />
    </node>
  </node>
);
