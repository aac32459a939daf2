import { type Handler, Prefab, ref } from '#engine';
import { Combo } from '#script/level/play/Combo';
import { PVETopGameController } from '#script/level/play/PVETopGameController';
import { Countdown } from '#script/question/frame/level/Countdown';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import keypad from '../../TopicViews/KeyboardView.tsx';
import { CreamButton } from '../buttons.tsx';
import { littlePictures } from '../question/littlePictures.tsx';
import { CountdownBalloon } from './countdown.tsx';
import { ComboSign } from './level.tsx';

/** What a controller of a whole run of questions finds in its scene, whose upper bar and skip button have these names. */
export const gameParts = (topBar: string, skip: string) => ({
  frame: ref('/QuestionFrame', LevelFrame),
  element_prefabs: littlePictures,
  KeyboardViewPrefab: new Prefab('Prefabs/TopicViews/KeyboardView', keypad),
  PVETopGameController_component: ref(`/QuestionFrame/${topBar}/LevelBar`, PVETopGameController),
  BackBtn: ref(`/QuestionFrame/${topBar}/BackBtn`),
  skip_node: ref(skip),
  combo: ref('combo', Combo),
  countdown: ref('countDown_balloon', Countdown),
});

/** The nodes of those parts, below the controller's. */
export function GameParts({ skip, onSkip }: { skip: string; onSkip: Handler }) {
  return (
    <fragment>
      <CreamButton
        name={skip}
        text="跳过"
        size={38}
        width={150}
        height={84}
        x={270}
        y={-290}
        handlers={[onSkip]}
      />
      <ComboSign y={380} />
      <CountdownBalloon />
    </fragment>
  );
}
