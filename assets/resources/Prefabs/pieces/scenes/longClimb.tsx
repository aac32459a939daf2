import { Align, Button, type Children, handler, Label, ProgressBar, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Countdown } from '#script/question/frame/level/Countdown';
import { GuidePages } from '#script/question/views/tree/race/GuidePages';
import { LongClimb } from '#script/question/views/tree/race/LongClimb';
import { GreenButton, TileButton } from '../buttons.tsx';
import { CountdownBalloon } from '../level/countdown.tsx';
import { INK } from '../question/cells.tsx';
import { Climb, climbParts } from './climb.tsx';

const FULL = <Align left={0} right={0} top={0} bottom={0} />;
const BAR = 300;

/** What both long climbs are bound to. */
export const longClimbParts = {
  ...climbParts,
  countDown: ref('countDown_balloon', Countdown),
  guidePages: ref('Guide', GuidePages),
  startMaskNode: ref('Start'),
  btnStartGame: ref('Start/btnStartGame'),
  lblCorrectCount: ref('TopBar/Birds/lblCorrectCount', Label),
  lblLeftTime: ref('TopBar/lblLeftTime', Label),
  progressBar: ref('TopBar/Progress', ProgressBar),
};

interface BarProps {
  icon: PicturePath;
  colour: 'orange' | 'blue';
  /** How much of the run is left, or done. */
  text: string;
  progress: number;
  children?: Children;
}

/** The way out, how far the run is, the birds that are saved, and the task once more. */
function RunBar({ icon, colour, text, progress, children }: BarProps) {
  const left = -58 - BAR / 2;
  return (
    <node name="TopBar" width={768} height={96}>
      <Align top={48} centerX={0} />
      <TileButton name="BackBtn" sign="back" x={-314} handlers={[handler('/', LongClimb, 'onTapReturn')]} />
      <sprite name="Track" picture="Texture/ui/bar-track" width={BAR + 16} height={56} x={-58} />
      <node name="Progress" x={left}>
        <ProgressBar bar={ref('Bar', Sprite)} progress={progress} />
        <sprite name="Bar" picture={`Texture/ui/bar-${colour}`} width={BAR} height={40} anchorX={0} />
      </node>
      <sprite name="Icon" picture={icon} width={84} height={84} x={left - 4} y={4} />
      <label name="lblLeftTime" text={text} size={38} color={INK.given} x={-18} y={1} />
      <sprite name="Birds" picture="Texture/ui/pill" width={188} height={84} x={252}>
        <figure source="Figures/bird" skin="yellow" animation="loop_2" scale={0.7} x={-46} y={-30} />
        <label name="lblCorrectCount" text="0" size={52} color={INK.given} x={34} y={2} />
      </sprite>
      <sprite name="AudioBtn" picture="Texture/ui/tile-sound-on" x={-314} y={-104}>
        <Button handlers={[handler('/', LongClimb, 'onTapAudioButton')]} />
      </sprite>
      {children}
    </node>
  );
}

/** What the bean says, in front of everything. */
function Says({ text, y = 0 }: { text: string; y?: number }) {
  return (
    <sprite name="dialog" picture="Texture/ui/panel" width={680} height={250} y={y}>
      <figure source="Figures/mascot" animation="talk" scale={0.72} x={-236} y={-96} />
      <label text={text} size={44} width={470} height={210} shrink color={INK.given} x={80} />
    </sprite>
  );
}

function Guide({ texts }: { texts: readonly [string, string] }) {
  return (
    <node name="Guide" active={false}>
      {FULL}
      <GuidePages step1={ref('step1')} step2={ref('step2')} />
      <sprite name="Veil" picture="Texture/intro/veil" blocksTouch>
        {FULL}
      </sprite>
      {texts.map((text, i) => (
        <node name={`step${i + 1}`} active={false}>
          {FULL}
          <Says text={text} />
        </node>
      ))}
      <node name="guideTouchLayer">
        {FULL}
        <Button transition="none" handlers={[handler('/Guide', GuidePages, 'onTapGuideTouchLayer')]} />
      </node>
    </node>
  );
}

/** Covers the scene until the countdown is over. */
function Start({ button, text }: { button: string; text?: string }) {
  return (
    <sprite name="Start" picture="Texture/intro/veil" active={false} blocksTouch>
      {FULL}
      {!!text && <Says text={text} y={170} />}
      <GreenButton
        name="btnStartGame"
        text={button}
        size={60}
        width={400}
        height={150}
        y={-90}
        handlers={[handler('/', LongClimb, 'onTapStartGame')]}
      />
    </sprite>
  );
}

interface LongClimbProps {
  name: string;
  view: Children;
  bar: BarProps;
  guide: readonly [string, string];
  start: Parameters<typeof Start>[0];
  /** The start page can be left by the way out. */
  canLeaveStart?: boolean;
}

/** A climb as a game of its own. */
export function LongClimbScene({ name, view, bar, guide, start, canLeaveStart = false }: LongClimbProps) {
  return (
    <Climb name={name} view={view}>
      {canLeaveStart && <Start {...start} />}
      <RunBar {...bar} />
      {!canLeaveStart && <Start {...start} />}
      <Guide texts={guide} />
      <CountdownBalloon />
    </Climb>
  );
}
