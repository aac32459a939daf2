import { Align, type Children, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TileButton } from '../buttons.tsx';
import { Ask, Given, height, INK, tablet, WIDTH } from './kit.tsx';

const BAR_TOP = tablet ? 18 : 48;

/** What the child does lies in the lower part: the question, and the cards in their tray. */
const TRAY = tablet ? 212 : 316;
const PLATE = tablet ? 128 : 180;
export const TABLE = TRAY + PLATE + (tablet ? 6 : 10);

const CARD = { width: 156, height: 216 };

export function Card({
  text,
  animation = 'normal',
  time,
  ...place
}: NodeProps & { text: string; animation?: string; time?: number }) {
  const [above, below] = text.split('/');
  const hidden = animation === 'correct' || animation === 'in' || animation === 'split_smash';
  return (
    <node {...CARD} {...place}>
      <figure name="sp" source="Figures/answerCard" animation={animation} />
      {!hidden && below === undefined && (
        <label name="label" text={text} size={text.length > 2 ? 66 : 92} color={INK.given} y={4} />
      )}
      {!hidden && below !== undefined && (
        <node name="FengNode">
          <label name="fenzi" text={above} size={66} color={INK.given} y={46} />
          <sprite picture="Texture/art/rule" width={84} height={9} y={2} />
          <label name="fenmu" text={below} size={66} color={INK.given} y={-42} />
        </node>
      )}
    </node>
  );
}

function Fraction({ text }: { text: string }) {
  const [above, below] = text.split('/');
  const scale = tablet ? 0.78 : 1;
  return (
    <node width={80 * scale} height={140 * scale} scale={scale}>
      <label text={above} size={66} color={INK.given} y={42} />
      <sprite picture="Texture/art/rule" width={72} height={9} y={1} />
      <label text={below} size={66} color={INK.given} y={-40} />
    </node>
  );
}

interface TableProps {
  formula: string;
  answers: readonly string[];
  /** What each card shows just now. */
  cards?: readonly string[];
}

/** Question and cards of both battles. */
export function Table({ formula, answers, cards = [] }: TableProps) {
  const gap = answers.length > 3 ? 20 : 60;
  const scale = tablet ? 0.82 : 1;
  const size = tablet ? 84 : 108;
  return (
    <node name="Table" width={WIDTH} height={TABLE}>
      <Align bottom={0} />
      <sprite name="Tray" picture="Texture/ui/tray-keys" width={WIDTH} height={TRAY}>
        <Align bottom={0} />
        <layout
          type="row"
          name="AnswerChoose"
          resize="container"
          spacingX={gap}
          scale={scale}
          y={tablet ? 2 : 18}
        >
          {answers.map((text, i) => (
            <Card name={`card_${i}`} text={text} animation={cards[i]} />
          ))}
        </layout>
      </sprite>
      <sprite name="Question" picture="Texture/ui/panel" width={704} height={PLATE}>
        <Align bottom={TRAY + 4} />
        <layout type="row" resize="container" spacingX={tablet ? 20 : 24} y={7}>
          {formula
            .split(' ')
            .map((piece) =>
              piece === '?' ? (
                <Ask kind="a" state="next" scale={tablet ? 0.74 : 0.94} />
              ) : piece.includes('/') ? (
                <Fraction text={piece} />
              ) : (
                <Given text={piece} size={size} />
              ),
            )}
        </layout>
      </sprite>
    </node>
  );
}

/** Seconds that are left for this round. */
export function Countdown({ seconds, ...place }: NodeProps & { seconds: number }) {
  return (
    <sprite name="Countdown" picture="Texture/battle/clock" {...place}>
      <label name="Label" text={`${seconds}`} size={64} color={INK.given} y={-4} />
    </sprite>
  );
}

export function Health({
  value,
  all,
  colour,
  width = 250,
  ...place
}: NodeProps & { value: number; all: number; colour: 'red' | 'blue' | 'green'; width?: number }) {
  const length = width - 16;
  return (
    <node name="Health" {...place}>
      <sprite picture="Texture/battle/health-track" width={width} height={48} />
      <sprite
        picture={`Texture/battle/health-${colour}` as PicturePath}
        width={Math.max(34, length * (value / all))}
        height={32}
        anchorX={0}
        x={-length / 2}
      />
      <sprite picture="Texture/tree/chance" scale={0.92} x={-width / 2 + 14} y={1} />
      <label
        name="Label"
        text={`${value}`}
        size={32}
        color="#ffffff"
        outlineWidth={4}
        outlineColor="#7A4A2A"
        x={14}
        y={1}
      />
    </node>
  );
}

interface KingProps extends NodeProps {
  colour: 'blue' | 'red';
  player: string;
  value: number;
  animation?: string;
  tower?: string;
  children?: Children;
}

const TOWER_HEIGHT = 232;

export function King({ colour, player, value, animation = 'idle', tower, children, ...place }: KingProps) {
  const side = colour === 'blue' ? 1 : -1;
  return (
    <node name={`King_${colour}`} {...place}>
      <sprite picture="Texture/tree/shadow-soft" width={330} height={70} y={2} />
      <figure name="Tower_spine" source="Figures/tower" skin={colour} animation={tower} scaleX={side} />
      <node name="King" y={TOWER_HEIGHT + 2} scaleX={side}>
        <figure name="King_spine" source="Figures/king" skin={colour} animation={animation} scale={0.92} />
      </node>
      <Health value={value} all={200} colour={colour} width={226} y={TOWER_HEIGHT + 292} />
      <sprite picture="Texture/battle/name" width={262} height={56} y={-34}>
        <label
          name="Name_label"
          text={player}
          size={32}
          width={230}
          height={44}
          shrink
          color={INK.given}
          y={1}
        />
      </sprite>
      {children}
    </node>
  );
}

interface BattleProps extends TableProps {
  seconds: number;
  blue?: Partial<KingProps>;
  red?: Partial<KingProps>;
  /** What flies between the two. */
  children?: Children;
}

/** Both kings on their towers, above the table with the cards. */
export function KingBattle({ seconds, blue, red, children, ...table }: BattleProps) {
  const room = height - TABLE - BAR_TOP - (tablet ? 96 : 20);
  const scale = Math.min(1.16, room / 610);
  const spare = Math.max(0, room - 720 * scale);
  const ground = -height / 2 + TABLE + 76 * scale + spare * 0.42;
  return (
    <node name="Battle">
      <Align left={0} right={0} top={0} bottom={0} />
      <Field ground={TABLE + 150 * scale + spare * 0.42} />
      <node name="kings_node" y={ground} scale={scale}>
        <King colour="blue" player="可爱的图米" value={160} x={-196} {...blue} />
        <King colour="red" player="聪明的铃铛" value={120} x={196} {...red} />
        {children}
      </node>
      <Countdown
        seconds={seconds}
        y={height / 2 - BAR_TOP - (tablet ? 56 : 84)}
        scale={tablet ? 0.9 : 1.24}
      />
      <node width={96} height={96}>
        <Align left={22} top={BAR_TOP} />
        <TileButton name="BackBtn" sign="back" />
      </node>
      <Table {...table} />
    </node>
  );
}

const MEADOW: readonly [PicturePath, number, number, number][] = [
  ['Texture/scenery/tulip', -340, 64, 84],
  ['Texture/scenery/blossom', -262, 34, 50],
  ['Texture/scenery/mushroom', -30, 56, 66],
  ['Texture/scenery/blossom', 52, 104, 44],
  ['Texture/scenery/tulip', 260, 44, 76],
  ['Texture/scenery/sunflower', 338, 82, 106],
];

/** A wide meadow under an evening sky; `ground` is its height above the lower edge. */
function Field({ ground }: { ground: number }) {
  return (
    <>
      <sprite picture="Texture/battle/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <sprite picture="Texture/ui/burst" scale={3.4} y={-height / 2 + ground + 200} opacity={120} />
      <sprite picture="Texture/scenery/cloud-1" x={-250} y={-height / 2 + ground + 470} scale={1.1} />
      <sprite picture="Texture/scenery/cloud-2" x={268} y={-height / 2 + ground + 560} scale={1.2} />
      <node width={WIDTH} height={300}>
        <Align bottom={ground - 110} />
        <sprite picture="Texture/scenery/hills-far" y={50} />
        <sprite picture="Texture/scenery/hills-near" y={-24} />
      </node>
      <sprite picture="Texture/backdrop/ground" type="simple" width={WIDTH} height={ground - 40}>
        <Align bottom={0} />
      </sprite>
      {!tablet &&
        MEADOW.map(([picture, x, y, size]) => (
          <sprite picture={picture} x={x} y={-height / 2 + TABLE + y} width={size} height={size} />
        ))}
    </>
  );
}

const HEADS = ['blue', 'green', 'pink', 'red', 'yellow', 'boss'] as const;
const SLOTS = [-170, -102, -34, 34, 102, 170];

/** Who has been beaten, who is there, and who is still to come. */
function Heads({ current }: { current: number }) {
  return (
    <sprite name="Bg" picture="Texture/battle/heads" width={446} height={88}>
      {HEADS.map((name, i) => (
        <node name={`Head${i}`} x={SLOTS[i]}>
          <sprite
            picture={`Texture/monster/head-${name}`}
            width={56}
            height={56}
            opacity={i < current ? 90 : 255}
          />
          {i < current && <sprite name="B_tick" picture="Texture/ui/check" width={46} height={46} y={2} />}
        </node>
      ))}
      <sprite
        name="High"
        picture="Texture/battle/head-now"
        scale={0.86}
        x={SLOTS[current]! + (current === 5 ? 5 : 0)}
      >
        <sprite picture={`Texture/monster/head-${HEADS[current]!}`} width={84} height={84} y={2} />
      </sprite>
    </sprite>
  );
}

interface MonsterBattleProps extends TableProps {
  seconds: number;
  /** Which opponent, 0 to 5. */
  current: number;
  bean?: { animation?: string; value?: number };
  monster?: { animation?: string; value?: number };
  children?: Children;
}

/** The bean and one monster after the other, above the table with the cards. */
export function MonsterBattle({
  seconds,
  current,
  bean = {},
  monster = {},
  children,
  ...table
}: MonsterBattleProps) {
  const boss = current === 5;
  const room = height - TABLE - BAR_TOP - (tablet ? 104 : 190);
  const scale = Math.min(1.18, room / (boss ? 520 : 470));
  const lift = Math.min(70, Math.max(0, room - 520 * scale) * 0.25);
  const ground = -height / 2 + TABLE + 60 * scale + lift;
  return (
    <node name="Battle">
      <Align left={0} right={0} top={0} bottom={0} />
      <Cave ground={TABLE + 130 * scale + lift} />
      <node name="Floor" y={ground} scale={scale}>
        <node name="MonsterContainer" x={boss ? 166 : 186}>
          <figure
            source={boss ? 'Figures/boss' : 'Figures/monster'}
            skin={boss ? '' : HEADS[current]}
            animation={monster.animation ?? (boss ? 'boss_idle' : 'monster_idle')}
            scale={boss ? 1 : 1.16}
          />
          {boss ? (
            <Segments full={monster.value ?? 5} y={398} />
          ) : (
            <Health value={monster.value ?? 10} all={10} colour="red" width={210} y={290} />
          )}
        </node>
        <node name="BeanMonsterContainer" x={-190}>
          <figure source="Figures/battleBean" animation={bean.animation ?? 'ld_idle'} scale={1.04} />
          <Health value={bean.value ?? 100} all={100} colour="green" width={226} x={6} y={310} />
        </node>
        {children}
      </node>
      <node name="TopHead" width={446} height={88}>
        <Align top={BAR_TOP + 4} centerX={-10} />
        <Heads current={current} />
      </node>
      <node width={96} height={96}>
        <Align left={22} top={BAR_TOP} />
        <TileButton name="BackBtn" sign="back" />
      </node>
      <node width={132} height={146}>
        <Align right={tablet ? 0 : 4} top={BAR_TOP - 26} />
        <Countdown seconds={seconds} scale={0.78} />
      </node>
      <Table {...table} />
    </node>
  );
}

/** The boss has five lives; each empties by itself. */
function Segments({ full, ...place }: NodeProps & { full: number }) {
  return (
    <node name="BossBloodList" {...place}>
      <sprite picture="Texture/battle/health-track" width={300} height={48} />
      {Array.from({ length: 5 }, (_, i) => (
        <sprite
          picture={i < full ? 'Texture/battle/health-red' : 'Texture/battle/health-off'}
          width={50}
          height={32}
          x={(i - 2) * 54}
        />
      ))}
    </node>
  );
}

/** In front of the monsters' cave. */
function Cave({ ground }: { ground: number }) {
  return (
    <>
      <sprite picture="Texture/battle/dusk" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <node width={WIDTH} height={760}>
        <Align bottom={ground - 60} />
        <sprite picture="Texture/battle/cave" scaleY={tablet ? 1 : 1.12} anchorY={0} y={-380} />
      </node>
      <sprite picture="Texture/battle/floor" type="simple" width={WIDTH} height={ground + 20}>
        <Align bottom={0} />
      </sprite>
      <sprite picture="Texture/battle/pebbles" y={-height / 2 + TABLE + 40} />
    </>
  );
}
