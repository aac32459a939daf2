import { Align, type Children, Component, director, Graphics, type NodeProps } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { TopBar } from './bars.tsx';
import { CreamButton, GreenButton, OrangeButton } from './buttons.tsx';

export const INK = {
  given: '#5b3a1e',
  sign: '#f0872a',
  asked: '#1585c0',
  right: '#4cab33',
  wrong: '#e4543f',
  quiet: '#a5865f',
};

export const WIDTH = 768;
export const height = director.height;
export const tablet = height / WIDTH <= 1.6;

/** Distances of the fixed parts, from the top or the bottom edge. */
const BAR_TOP = tablet ? 18 : 48;
const BAR_END = BAR_TOP + 92;
export const TALK = tablet ? 116 : 178;

// ---------------------------------------------------------------- drawing

export interface Line {
  /** Points; two further ones between two make a curve. */
  at: [number, number][];
  kind?: 'line' | 'curve' | 'area' | 'disc' | 'sector';
  color: string;
  width?: number;
  radius?: number;
  from?: number;
  to?: number;
}

class Pen extends Component {
  lines: Line[] = [];
  protected override onLoad(): void {
    const pen = this.getComponent(Graphics)!;
    pen.lineCap = 'round';
    pen.lineJoin = 'round';
    for (const { at, kind = 'line', color, width = 8, radius = 0, from = 0, to = 0 } of this.lines) {
      pen.strokeColor = color;
      pen.fillColor = color;
      pen.lineWidth = width;
      const [[x, y], ...rest] = at as [[number, number], ...[number, number][]];
      if (kind === 'disc') {
        pen.circle(x, y, radius).fill();
        continue;
      }
      if (kind === 'sector') {
        pen.moveTo(x, y).lineTo(x + radius * Math.cos(from), y + radius * Math.sin(from));
        pen.arc(x, y, radius, from, to, true).lineTo(x, y).close().fill();
        continue;
      }
      pen.moveTo(x, y);
      if (kind === 'curve')
        for (let i = 0; i + 2 < rest.length; i += 3)
          pen.bezierCurveTo(...rest[i]!, ...rest[i + 1]!, ...rest[i + 2]!);
      else for (const point of rest) pen.lineTo(...point);
      if (kind === 'area') pen.close().fill();
      else pen.stroke();
    }
  }
}

export function Draw({ lines, ...place }: NodeProps & { lines: Line[] }) {
  return (
    <graphics name="Draw" {...place}>
      <Pen lines={lines} />
    </graphics>
  );
}

// ---------------------------------------------------------------- cells

type State = 'wait' | 'next' | 'typed' | 'right' | 'wrong';
const INK_OF: Record<State, string> = {
  wait: INK.asked,
  next: INK.asked,
  typed: INK.asked,
  right: INK.right,
  wrong: INK.wrong,
};

/** A place to fill. */
export function Ask({
  kind = 'a',
  state = 'wait',
  text = '',
  size = 104,
  badge = false,
  ...place
}: NodeProps & {
  kind?: 'a' | 'a-wide' | 'b' | 'c';
  state?: State;
  text?: string;
  size?: number;
  badge?: boolean;
}) {
  return (
    <sprite name="Ask" picture={`Texture/art/${kind}-${state}` as PicturePath} {...place}>
      <label
        text={text || (state === 'next' ? '?' : '')}
        size={text ? size : size * 0.8}
        color={text ? INK_OF[state] : '#5fb9e3'}
      />
      {badge && (
        <sprite picture={`Texture/art/badge-${state === 'wrong' ? 'wrong' : 'right'}`}>
          <Align right={-14} top={-14} />
        </sprite>
      )}
    </sprite>
  );
}

/** A given number or sign. */
export function Given({
  text,
  size = 112,
  color,
  ...place
}: NodeProps & { text: string; size?: number; color?: string }) {
  const isNumber = /^[\d.]+$/.test(text);
  // Signs lie low in the font; they belong at half the height of the digits.
  const y = (place.y ?? 0) + (isNumber ? 0 : size * 0.1);
  return (
    <label
      name="Given"
      text={text}
      size={size}
      color={color ?? (isNumber ? INK.given : INK.sign)}
      {...place}
      y={y}
    />
  );
}

export function Picture({ picture, size, ...place }: NodeProps & { picture: PicturePath; size: number }) {
  return <sprite name="Thing" picture={picture} width={size} height={size} {...place} />;
}

// ---------------------------------------------------------------- keypads

function Key({ text, ...place }: NodeProps & { text: string }) {
  if (/\d/.test(text))
    return <CreamButton name={`Key${text}`} text={text} size={tablet ? 58 : 72} {...place} />;
  return (
    <CreamButton name={`Key${text}`} {...place}>
      <label text={text} size={84} color={INK.sign} y={14} />
    </CreamButton>
  );
}

function Erase(place: NodeProps) {
  return (
    <OrangeButton name="KeyErase" {...place}>
      <sprite picture="Texture/ui/sign-erase" y={5} scale={tablet ? 0.7 : 0.9} />
    </OrangeButton>
  );
}

function Ok(place: NodeProps) {
  return <GreenButton name="KeyOk" text="确定" size={tablet ? 38 : 46} {...place} />;
}

export const TRAY = {
  digits: tablet ? 232 : 456,
  signs: tablet ? 132 : 326,
  none: 0,
};
export type Tray = keyof typeof TRAY;

export function Keypad({ kind }: { kind: Exclude<Tray, 'none'> }) {
  const across = kind === 'signs' && tablet ? 5 : tablet ? 6 : 4;
  const gap = tablet ? 14 : 18;
  const size = { width: (WIDTH - 2 * 30 - (across - 1) * gap) / across, height: tablet ? 86 : 112 };
  if (kind === 'signs' && !tablet) {
    const x = (i: number) => (i - 1.5) * (size.width + gap);
    const tall = { width: size.width, height: 2 * size.height + gap, y: 8 };
    return (
      <sprite name="Keypad" picture="Texture/ui/tray-keys" width={WIDTH} height={TRAY[kind]}>
        <Align bottom={0} />
        {['<', '=', '>'].map((sign, i) => (
          <CreamButton name={`Key${sign}`} {...tall} x={x(i)}>
            <label text={sign} size={sign === '=' ? 150 : 132} color={INK.sign} y={22} />
          </CreamButton>
        ))}
        <Erase {...size} x={x(3)} y={8 + (size.height + gap) / 2} />
        <Ok {...size} x={x(3)} y={8 - (size.height + gap) / 2} />
      </sprite>
    );
  }
  const keys =
    kind === 'signs'
      ? ['<', '=', '>', 'erase', 'ok']
      : tablet
        ? ['1', '2', '3', '4', '5', 'erase', '6', '7', '8', '9', '0', 'ok']
        : ['1', '2', '3', 'erase', '4', '5', '6', '0', '7', '8', '9', 'ok'];
  return (
    <sprite name="Keypad" picture="Texture/ui/tray-keys" width={WIDTH} height={TRAY[kind]}>
      <Align bottom={0} />
      <layout
        type="grid"
        perLine={across}
        spacingX={gap}
        spacingY={gap}
        resize="container"
        y={tablet ? 0 : 8}
      >
        {keys.map((key) =>
          key === 'erase' ? (
            <Erase {...size} />
          ) : key === 'ok' ? (
            <Ok {...size} />
          ) : (
            <Key text={key} {...size} />
          ),
        )}
      </layout>
    </sprite>
  );
}

// ---------------------------------------------------------------- the screen

/** The landscape behind all questions. */
export function Land({ ground }: { ground: number }) {
  return (
    <>
      <sprite picture="Texture/backdrop/sky" type="simple">
        <Align left={0} right={0} top={0} bottom={0} />
      </sprite>
      <node width={768} height={300}>
        <Align bottom={ground} />
        <sprite picture="Texture/scenery/hills-far" y={60} />
        <sprite picture="Texture/scenery/hills-near" y={-30} />
      </node>
      <sprite picture="Texture/backdrop/ground" type="simple" width={WIDTH} height={ground + 40}>
        <Align bottom={0} />
      </sprite>
    </>
  );
}

/** Height that a content may have between the top bar and a digit pad. */
export const ROOM = height - BAR_END - TRAY.digits - TALK - (tablet ? 22 : 36) - 72;
/** Low screens: what stands below a picture on tall ones stands beside it. */
export const low = ROOM < 620;

interface ScreenProps {
  title: string;
  done: number;
  all: number;
  /** Height of the sheet's content; the sheet has 40 more above and below. */
  content: number;
  tray: Tray;
  /** Height of a tray of its own, in place of a keypad. */
  trayHeight?: number;
  animation?: string;
  /** Small contents may be drawn larger where there is room. */
  grow?: number;
  children: Children;
  below?: Children;
  /** What the child holds: above everything. */
  above?: Children;
}

const SHEET = 704;
const PAD = 36;

export function Screen({
  title,
  done,
  all,
  content,
  tray,
  trayHeight,
  animation = 'idle',
  grow = 1,
  children,
  below,
  above,
}: ScreenProps) {
  const foot = trayHeight ?? TRAY[tray];
  const room = height - BAR_END - foot - TALK - (tablet ? 22 : 36);
  const scale = Math.min(grow, (room - 2 * PAD) / content);
  const sheet = content * scale + 2 * PAD;
  const spare = Math.max(0, room - sheet);
  const top = BAR_END + TALK + spare * 0.36;
  const middle = height / 2 - top - sheet / 2;
  const edge = middle + sheet / 2;
  const mascot = tablet ? 0.42 : 0.64;
  return (
    <node name="Screen">
      <Align left={0} right={0} top={0} bottom={0} />
      <Land ground={foot - 40} />
      <TopBar progress={done / all} count={`${done}/${all}`} top={BAR_TOP} />
      <sprite name="Sheet" picture="Texture/ui/panel" width={SHEET} height={sheet + 12} y={middle - 6} />
      <node name="Content" y={middle} scale={scale}>
        {children}
      </node>
      <figure
        source="Figures/mascot"
        animation={animation}
        x={tablet ? -280 : -262}
        y={edge + 3}
        scale={mascot}
      />
      <sprite
        name="Talk"
        picture="Texture/art/bubble"
        width={tablet ? 574 : 520}
        height={tablet ? 72 : 122}
        x={tablet ? 65 : 92}
        y={edge + (tablet ? 64 : 100)}
      >
        <label
          text={tablet ? title.replace('\n', '') : title}
          size={tablet ? 34 : 42}
          wrap={tablet ? 480 : 420}
          align="left"
          x={tablet ? -20 : -18}
          color={INK.given}
        />
        <sprite picture="Texture/art/speaker" x={tablet ? 246 : 212} scale={tablet ? 0.8 : 1} />
      </sprite>
      {below}
      {tray !== 'none' && <Keypad kind={tray} />}
      {above && (
        <node y={middle} scale={scale}>
          {above}
        </node>
      )}
    </node>
  );
}

/** Up to five things stand as on a die, more in rows of five: a child sees the number before counting. */
export function groupOf(count: number, step: number): [number, number][] {
  const s = step;
  const die: [number, number][][] = [
    [],
    [[0, 0]],
    [
      [-0.5, 0.5],
      [0.5, -0.5],
    ],
    [
      [0, 0.55],
      [-0.55, -0.45],
      [0.55, -0.45],
    ],
    [
      [-0.55, 0.55],
      [0.55, 0.55],
      [-0.55, -0.55],
      [0.55, -0.55],
    ],
    [
      [-0.75, 0.8],
      [0.75, 0.8],
      [0, 0],
      [-0.75, -0.8],
      [0.75, -0.8],
    ],
  ];
  if (count <= 5) return die[count]!.map(([x, y]) => [x * s, y * s]);
  const rows = Math.ceil(count / 5);
  return Array.from({ length: count }, (_, i) => [
    ((i % 5) - 2) * s,
    ((rows - 1) / 2 - Math.floor(i / 5)) * s,
  ]);
}

export function Group({
  picture,
  count,
  size,
  step = size * 1.16,
  ...place
}: NodeProps & { picture: PicturePath; count: number; size: number; step?: number }) {
  return (
    <node name="Group" {...place}>
      {groupOf(count, step).map(([x, y]) => (
        <Picture picture={picture} size={size} x={x} y={y} />
      ))}
    </node>
  );
}
