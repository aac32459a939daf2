import { Align, handler, Prefab, ref } from '#engine';
import { Breaks } from '#script/level/play/Breaks';
import { Combo } from '#script/level/play/Combo';
import { PVEGameController } from '#script/level/play/PVEGameController';
import { PVETopGameController } from '#script/level/play/PVETopGameController';
import { PVEScene } from '#script/level/scene/PVEScene';
import { Countdown } from '#script/question/frame/level/Countdown';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import { CreamButton, TileButton } from '../resources/Prefabs/pieces/buttons.tsx';
import { CountdownBalloon } from '../resources/Prefabs/pieces/level/countdown.tsx';
import { QuestionFrame } from '../resources/Prefabs/pieces/level/frame.tsx';
import { BreakStage, ComboSign, LevelBar } from '../resources/Prefabs/pieces/level/level.tsx';
import { littlePictures } from '../resources/Prefabs/pieces/question/littlePictures.tsx';
import keypad from '../resources/Prefabs/TopicViews/KeyboardView.tsx';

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
      <PVEGameController
        frame={ref('/QuestionFrame', LevelFrame)}
        element_prefabs={littlePictures}
        KeyboardViewPrefab={new Prefab('Prefabs/TopicViews/KeyboardView', keypad)}
        PVETopGameController_component={ref('/QuestionFrame/TopBar/LevelBar', PVETopGameController)}
        BackBtn={ref('/QuestionFrame/TopBar/BackBtn')}
        skip_node={ref('skip')}
        combo={ref('combo', Combo)}
        breaks={ref('Breaks', Breaks)}
        countdown={ref('countDown_balloon', Countdown)}
      />
      <CreamButton
        name="skip"
        text="跳过"
        size={38}
        width={150}
        height={84}
        x={270}
        y={-290}
        handlers={[handler('/Game', PVEGameController, 'skipTopic')]}
      />
      <ComboSign y={380} />
      <BreakStage />
      <CountdownBalloon />
    </node>
  </node>
);
