import { type Children, type NodeProps, ProgressBar, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Rotate3D } from '#script/app/widgets/Rotate3D';
import { Panel } from '../panels.tsx';

const INK = '#6b4423';
/** A badge's own size, and how far below its middle its number stands. */
const BADGE = 240;
const SEAL = -84;

export interface BadgeProps extends NodeProps {
  picture?: string;
  /** The number on badges that come in several orders. */
  order?: string;
  won?: boolean;
  size?: number;
}

/** A badge, grey until it is won. */
export function Badge({ picture, order, won = true, size = BADGE, ...place }: BadgeProps) {
  const scale = size / BADGE;
  return (
    <node name="Badge" {...place}>
      <sprite
        name="spriteBadge"
        picture={picture ? (`Texture/achievementBadge/${picture}` as PicturePath) : ''}
        width={size}
        height={size}
        grayscale={!won}
      />
      {order !== undefined && (
        <label
          name="labelRank"
          text={order}
          size={40 * scale}
          color={won ? '#a85a12' : '#8b8b8b'}
          y={SEAL * scale}
        />
      )}
    </node>
  );
}

export const CELL = { width: 196, height: 318 };

interface CellProps extends BadgeProps {
  name?: string;
  /** Where there is no name. */
  description?: string;
  /** 0 to 1. */
  progress?: number;
}

/** One of the nine on a page of the album. */
export function BadgeCell({ name, description, progress, picture, order, won, ...place }: CellProps) {
  return (
    <node name="AchievementBookBadgeListItem" {...CELL} {...place}>
      <sprite picture="Texture/achievements/place" y={-36} />
      <Badge picture={picture} order={order} won={won} size={192} y={56} />
      {name !== undefined && (
        <label
          name="labelTitle"
          text={name}
          size={31}
          width={192}
          height={44}
          shrink
          color={won ? INK : '#a08e7a'}
          y={-68}
        />
      )}
      {description !== undefined && (
        <label
          name="labelDescription"
          text={description}
          size={25}
          lineHeight={31}
          wrap={190}
          color={won ? INK : '#a08e7a'}
          y={-78}
        />
      )}
      {progress !== undefined && (
        <node name="Progress" y={description === undefined ? -104 : -128}>
          <sprite picture="Texture/achievements/bar-track" width={140} height={24} />
          <sprite
            name="Bar"
            picture="Texture/achievements/bar-fill"
            width={132}
            height={16}
            anchorX={0}
            x={-66}
          />
          <ProgressBar bar={ref('Bar', Sprite)} progress={progress} />
        </node>
      )}
    </node>
  );
}

const MARKS = ['battle', 'workbook', 'more'];
export const BOOK = { width: 654, height: 1096 };

/** The album with its three marks; `children` stand on its open page. */
export function Album({
  tab = 0,
  pages = 1,
  page = 0,
  children,
  ...place
}: NodeProps & { tab?: number; pages?: number; page?: number; children: Children }) {
  return (
    <node name="bookNode" x={-40} {...place}>
      <sprite name="Bean" picture="Texture/dialog/mung-happy" scale={1.05} x={-30} y={BOOK.height / 2 + 74} />
      <node name="TabView" x={BOOK.width / 2 - 8} y={330}>
        {MARKS.map((mark, i) => (
          <sprite
            name={`Tab${i}`}
            picture={`Texture/achievements/mark-${mark}${i === tab ? '' : '-off'}` as PicturePath}
            anchorX={0}
            y={-i * 194}
          />
        ))}
      </node>
      <sprite name="Book" picture="Texture/achievements/book" {...BOOK} />
      <node name="PageView" x={8} y={18}>
        {children}
      </node>
      <layout type="row" resize="container" name="Indicator" spacingX={16} x={8} y={-BOOK.height / 2 + 70}>
        {Array.from({ length: pages }, (_, i) => (
          <sprite picture={i === page ? 'Texture/ui/dot-on' : 'Texture/art/dot-off'} width={22} height={22} />
        ))}
      </layout>
    </node>
  );
}

export function BadgePage({ cells }: { cells: readonly CellProps[] }) {
  return (
    <layout type="grid" name="Page" perLine={3} width={CELL.width * 3} height={CELL.height * 3}>
      {cells.map((cell) => (
        <BadgeCell {...cell} />
      ))}
    </layout>
  );
}

/** Nothing won yet: places for badges, and a word. */
export function EmptyPage() {
  return (
    <node name="EmptyPage" width={CELL.width * 3} height={CELL.height * 3}>
      {[300, -300].flatMap((y) =>
        [-190, 0, 190].map((x) => (
          <sprite picture="Texture/art/ghost" width={156} height={156} x={x} y={x ? y : y + 26} />
        )),
      )}
      <label
        text="小朋友，你还没有获得对应的成就哟，继续加油吧！"
        size={46}
        lineHeight={70}
        wrap={500}
        color={INK}
      />
    </node>
  );
}

/** Rays that turn slowly, and light before them. */
export function Glory({ size = 1, ...place }: NodeProps & { size?: number }) {
  return (
    <node name="Glory" {...place}>
      <sprite picture="Texture/achievements/beams" scale={1.5 * size}>
        <Rotate3D rotateSpeedEular={{ x: 0, y: 0, z: 14 }} />
      </sprite>
      <sprite picture="Texture/achievements/glow" scale={1.7 * size} />
    </node>
  );
}

/** The name of something won, on a ribbon. */
export function TitleRibbon({ name = 'TitleBar', text = '', ...place }: NodeProps & { text?: string }) {
  return (
    <sprite name={name} picture="Texture/art/ribbon" width={540} height={108} {...place}>
      <label
        name="labelTitle"
        text={text}
        size={50}
        width={420}
        height={70}
        shrink
        color="#ffffff"
        outlineWidth={4}
        outlineColor="#b65d10"
        y={9}
      />
    </sprite>
  );
}

/** What the child reads below a badge: its name, where it has one, what it is for, and when it was won. */
export function BadgeText({ dated = false, ...place }: NodeProps & { dated?: boolean }) {
  const high = dated ? 240 : 190;
  return (
    <node name="Text" {...place}>
      <Panel width={680} height={high}>
        <label name="labelDescription" size={42} lineHeight={54} wrap={600} color={INK} y={dated ? 22 : -6} />
        {dated && <label name="labelDate" size={34} color="#b08a5a" y={-56} />}
      </Panel>
      <TitleRibbon y={high / 2 + 8} />
    </node>
  );
}

export const closeHint = { text: '点击关闭', size: 34, color: '#ffffff', opacity: 210 };
