import { Align, type Children, handler, Prefab, ref } from '#engine';
import { BirdScene } from '#script/birds/run/BirdScene';
import { Combo } from '#script/level/play/Combo';
import { LevelFrame } from '#script/question/frame/level/LevelFrame';
import keypad from '../../TopicViews/KeyboardView.tsx';
import { TileButton } from '../buttons.tsx';
import { QuestionFrame } from '../level/frame.tsx';
import { ComboSign } from '../level/level.tsx';

/** What the controllers of both climbs are bound to. */
export const birdGameParts = {
  frame: ref('/QuestionFrame', LevelFrame),
  combo: ref('combo', Combo),
  KeyboardViewPrefab: new Prefab('Prefabs/TopicViews/KeyboardView', keypad),
};

/** The climb fills the screen, and brings its own way out; until it is there, this one shows. */
export function BirdStage({ controller }: { controller: Children }) {
  return (
    <>
      <QuestionFrame topBar={ref('TopContainer')}>
        <node name="TopContainer" width={768} height={96}>
          <TileButton
            name="BackBtn"
            sign="back"
            x={-314}
            handlers={[handler('/', BirdScene, 'backGameChapterScene')]}
          />
        </node>
      </QuestionFrame>
      <node name="PVEGameController">
        <Align left={0} right={0} top={0} bottom={0} />
        {controller}
        <ComboSign y={380} />
      </node>
    </>
  );
}
