import { Align, type Children, type NodeProps, Socket } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TopBar } from './bars.tsx';
import { CreamButton, TileButton } from './buttons.tsx';
import { Ask, Given, height, INK, tablet, WIDTH } from './kit.tsx';

const COLOURS = ['blue', 'pink', 'yellow'] as const;

/** Height of the first platform above the ground, from one to the next, and how far they stand aside. */
const FIRST = 210;
const STEP = 236;
const ASIDE = 206;
/** The tree is smaller on a tablet, so that the next platform is always in view. */
const SIZE = tablet ? 0.72 : 1;
const TRUNK = 520;

const TRAY = tablet ? 142 : 236;
const PLATE = tablet ? 136 : 184;
const LIFT = tablet ? 10 : 18;
/** What the question covers of the tree. */
export const QUESTION = TRAY + PLATE + LIFT;

export const platformAt = (i: number) => ({ x: i % 2 ? ASIDE : -ASIDE, y: FIRST + i * STEP });

function Platform({ i, animation }: { i: number; animation?: string }) {
  return (
    <node name={i % 2 ? 'platformRight' : 'platformLeft'} {...platformAt(i)}>
      <figure name="spPlace" source="Figures/platform" animation={animation} scaleX={i % 2 ? -1 : 1} />
    </node>
  );
}

export function Bird({ i, animation = 'loop_1', ...place }: NodeProps & { i: number; animation?: string }) {
  return <figure source="Figures/bird" skin={COLOURS[i % 3]} animation={animation} {...place} />;
}

const FLOWERS: readonly [PicturePath, number, number, number][] = [
  ['Texture/scenery/tulip', -318, 10, 84],
  ['Texture/scenery/blossom', -238, -34, 50],
  ['Texture/scenery/mushroom', 256, -16, 74],
  ['Texture/scenery/sunflower', 330, 26, 104],
];

interface TreeProps {
  /** Height on the tree that stands at the lower edge of what is seen. */
  from: number;
  platforms?: number;
  /** What the mother does. */
  mother?: string;
  /** Birds that are home. */
  flock?: number;
  children?: Children;
}

const FLOCK = [
  'fly_1',
  'fly_2',
  'fly_3',
  'fly_4',
  'fly_5',
  'stand_1',
  'stand_2',
  'stand_3',
  'stand_4',
  'stand_5',
];

/** The tree with its platforms; `children` are placed on it, y up from the ground. */
export function Tree({ from, platforms = 10, mother = 'loop', flock = 0, children }: TreeProps) {
  const pieces = Math.ceil((FIRST + platforms * STEP - 60) / TRUNK);
  const crest = 60 + pieces * (TRUNK - 1);
  return (
    <node name="Tree" y={-height / 2 + QUESTION} scale={SIZE}>
      <node y={-from}>
        {[-1, 1].map((side) =>
          Array.from({ length: Math.ceil((crest + 1400) / 899) }, (_, k) => (
            <sprite
              picture="Texture/tree/thicket"
              scaleX={-side}
              x={side * (384 / SIZE - 84)}
              y={k * 899 + 320}
            />
          )),
        )}
        <sprite picture="Texture/scenery/hills-far" y={46} width={WIDTH / SIZE} height={260} />
        <sprite picture="Texture/scenery/hills-near" y={-66} width={WIDTH / SIZE} height={240} />
        <sprite picture="Texture/backdrop/ground" type="simple" width={WIDTH / SIZE} height={900} y={-560} />
        {FLOWERS.map(([picture, x, y, size]) => (
          <sprite picture={picture} x={x} y={y} width={size} height={size} />
        ))}
        {Array.from({ length: platforms }, (_, i) => (
          <Platform i={i} />
        ))}
        {Array.from({ length: pieces }, (_, k) => (
          <sprite picture="Texture/tree/trunk" y={60 + (k + 0.5) * (TRUNK - 1)} />
        ))}
        <sprite picture="Texture/tree/roots" y={18} />
        <sprite picture="Texture/tree/crown" y={crest + 90} />
        <figure name="Mother" source="Figures/motherBird" animation={mother} y={crest + 236} scale={1.25}>
          {FLOCK.slice(0, flock).map((part, i) => (
            <node name={part}>
              <Socket part={`root/${part}`} />
              <Bird i={i} animation={i < 5 ? 'fly' : 'end_win'} />
            </node>
          ))}
        </figure>
        {children}
      </node>
    </node>
  );
}

/** The bean with the birds that it carries. */
export function Climber({
  birds,
  animation = 'loop_l',
  ...place
}: NodeProps & { birds: number; animation?: string }) {
  return (
    <figure name="Character" source="Figures/climber" animation={animation} scale={0.74} {...place}>
      {Array.from({ length: birds }, (_, i) => birds - 1 - i).map((i) => (
        <node name={`Seat${i + 1}`}>
          <Socket part={`root/bird_${i + 1}`} />
          <Bird i={i} animation="loop_2" />
        </node>
      ))}
    </figure>
  );
}

const KEY = { width: 206, height: tablet ? 100 : 156 };

/** The formula on its plate, and the answers to choose from in the tray below. */
export function Question({
  formula,
  options,
  typed,
  state = 'next',
}: {
  formula: string;
  options: readonly string[];
  typed?: string;
  state?: 'next' | 'right' | 'wrong';
}) {
  const size = tablet ? 84 : 108;
  const pieces = formula.split(' ');
  return (
    <node name="questionArea" width={WIDTH} height={QUESTION}>
      <Align bottom={0} />
      <sprite name="Tray" picture="Texture/ui/tray-keys" width={WIDTH} height={TRAY}>
        <Align bottom={0} />
        {options.map((text, i) => (
          <CreamButton
            name={`Option${text}`}
            {...KEY}
            x={(i - (options.length - 1) / 2) * (KEY.width + 26)}
            y={tablet ? 2 : 6}
          >
            {/\d/.test(text) ? (
              <label text={text} size={tablet ? 68 : 100} color={INK.given} y={7} />
            ) : (
              <label text={text} size={tablet ? 104 : 156} color={INK.sign} y={tablet ? 17 : 25} />
            )}
          </CreamButton>
        ))}
      </sprite>
      <sprite name="questionBg" picture="Texture/ui/panel" width={704} height={PLATE}>
        <Align bottom={TRAY + LIFT - 8} />
        <layout type="row" resize="container" spacingX={tablet ? 20 : 24} y={7}>
          {pieces.map((piece) =>
            piece === '?' ? (
              <Ask kind="a" state={state} text={typed} scale={tablet ? 0.78 : 0.94} />
            ) : (
              <Given text={piece} size={size} />
            ),
          )}
        </layout>
      </sprite>
    </node>
  );
}

/** Far behind the tree. */
function Clouds() {
  return (
    <>
      <sprite picture="Texture/tree/glow" x={210} y={height / 2 - 120} scale={3} />
      <sprite picture="Texture/scenery/cloud-1" x={170} y={height * 0.17} scale={0.9} opacity={150} />
      <sprite picture="Texture/scenery/cloud-2" x={-150} y={height * 0.33} scale={1} opacity={150} />
      <sprite picture="Texture/scenery/cloud-2" x={-168} y={-height * 0.13} scale={0.9} opacity={150} />
    </>
  );
}

interface RunBarProps {
  /** Birds saved so far. */
  birds: number;
  progress: number;
  text: string;
  icon: PicturePath;
  colour?: 'orange' | 'green' | 'blue';
  children?: Children;
}

/** Of the long climbs: back, what is left, and the birds saved. */
export function RunBar({ birds, progress, text, icon, colour = 'orange', children }: RunBarProps) {
  const length = 300;
  return (
    <node name="TopBar" width={WIDTH} height={96}>
      <Align top={tablet ? 18 : 48} centerX={0} />
      <TileButton name="BackBtn" sign="back" x={-314} />
      <sprite picture="Texture/ui/bar-track" width={length + 16} height={56} x={-58} />
      <sprite
        picture={`Texture/ui/bar-${colour}`}
        width={Math.max(44, length * progress)}
        height={40}
        anchorX={0}
        x={-58 - length / 2}
      />
      <sprite picture={icon} width={84} height={84} x={-62 - length / 2} y={4} />
      <label text={text} size={38} color={INK.given} x={-40} y={1} />
      <sprite picture="Texture/ui/pill" width={188} height={84} x={252}>
        <Bird i={2} animation="loop_2" scale={0.7} x={-46} y={-30} />
        <label name="lblCorrectCount" text={`${birds}`} size={52} color={INK.given} x={34} y={2} />
      </sprite>
      {children}
    </node>
  );
}

/** How many mistakes are left. */
export function Chances({ lost }: { lost: number }) {
  return (
    <sprite picture="Texture/ui/pill" width={316} height={70} x={-58} y={-88}>
      {Array.from({ length: 5 }, (_, i) => (
        <sprite
          picture={i < 5 - lost ? 'Texture/tree/chance' : 'Texture/tree/chance-lost'}
          scale={0.72}
          x={(i - 2) * 54}
          y={1}
        />
      ))}
    </sprite>
  );
}

/** All saved birds around their mother at the top of the tree. */
export function Homecoming({ birds }: { birds: number }) {
  const middle = 2890 - ((tablet ? 0.4 : 0.5) * height) / SIZE;
  return (
    <node name="Homecoming">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <Clouds />
      <sprite picture="Texture/ui/burst" scale={3.4} y={height * (tablet ? 0.02 : 0.08)} opacity={190} />
      <node y={-QUESTION}>
        <Tree from={middle} mother="win" flock={birds} />
      </node>
    </node>
  );
}

interface ClimbProps {
  done: number;
  all: number;
  climbed: number;
  formula: string;
  options: readonly string[];
  typed?: string;
  state?: 'next' | 'right' | 'wrong';
  animation?: string;
  /** Animation of the bird that waits next. */
  waiting?: string;
  bar?: Children;
}

/** Middle of a level: the bean has climbed so many platforms and carries as many birds. */
export function Climb({ done, all, climbed, animation, waiting, bar, ...question }: ClimbProps) {
  const place = climbed ? platformAt(climbed - 1) : { x: 20, y: -26 };
  const from = climbed ? place.y - height / 6 / SIZE - 46 : -86;
  const idle = climbed % 2 ? 'loop_r' : 'loop_l';
  const shown = climbed ? [climbed] : [0, 1, 2];
  return (
    <node name="Climb">
      <Align left={0} right={0} top={0} bottom={0} />
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <Clouds />
      <Tree from={from} platforms={all}>
        <node name="birdLayer">
          {shown.map((i) => (
            <Bird i={i} animation={waiting} scale={1.1} {...platformAt(i)} />
          ))}
        </node>
        <Climber birds={Math.min(10, climbed)} animation={animation ?? idle} {...place} />
      </Tree>
      <Question {...question} />
      {bar ?? <TopBar progress={done / all} count={`${done}/${all}`} top={tablet ? 18 : 48} />}
    </node>
  );
}
