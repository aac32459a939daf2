import { Align, Figure, handler, Prefab, ref } from '#engine';
import { Combo } from '#script/level/play/Combo';
import { PVETopGameController } from '#script/level/play/PVETopGameController';
import { RatingTestGameController } from '#script/placement/test/RatingTestGameController';
import { RatingTestScene } from '#script/placement/test/RatingTestScene';
import { Countdown } from '#script/question/frame/level/Countdown';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import { CreamButton, TileButton } from '../resources/Prefabs/pieces/buttons.tsx';
import { CountdownBalloon } from '../resources/Prefabs/pieces/level/countdown.tsx';
import { QuestionFrame } from '../resources/Prefabs/pieces/level/frame.tsx';
import { ComboSign, LevelBar } from '../resources/Prefabs/pieces/level/level.tsx';
import { littlePictures } from '../resources/Prefabs/pieces/question/littlePictures.tsx';
import keypad from '../resources/Prefabs/TopicViews/KeyboardView.tsx';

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
        frame={ref('/QuestionFrame', LevelFrame)}
        element_prefabs={littlePictures}
        KeyboardViewPrefab={new Prefab('Prefabs/TopicViews/KeyboardView', keypad)}
        PVETopGameController_component={ref('/QuestionFrame/TopContainer/LevelBar', PVETopGameController)}
        BackBtn={ref('/QuestionFrame/TopContainer/BackBtn')}
        skip_node={ref('SkipBtn')}
        combo={ref('combo', Combo)}
        countdown={ref('countDown_balloon', Countdown)}
        levelComplete={ref('levelComplete', Figure)}
      />
      <CreamButton
        name="SkipBtn"
        text="跳过"
        size={38}
        width={150}
        height={84}
        x={270}
        y={-290}
        handlers={[handler('/PVEGameController', RatingTestGameController, 'skipTopic')]}
      />
      <ComboSign y={380} />
      <CountdownBalloon />
      <figure name="levelComplete" source="Figures/levelComplete" scale={1.5} y={-200} />
    </node>
  </node>
);
