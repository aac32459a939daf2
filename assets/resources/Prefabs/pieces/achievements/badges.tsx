import { Button, handler, Label, type NodeProps, Prefab, ProgressBar, ref, Sprite } from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { Rotate3D } from '#script/app/widgets/Rotate3D';
import { AchievementBookBadgeListItem } from '#script/rewards/book/AchievementBookBadgeListItem';
import { PageAchievementBookSinglePage } from '#script/rewards/book/PageAchievementBookSinglePage';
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

const CELL = { width: 196, height: 318 };

/** One of the nine on a page of the album. */
const cell = (
  <node name="AchievementBookBadgeListItem" {...CELL}>
    <AchievementBookBadgeListItem
      spriteBadge={ref('Badge/spriteBadge', Sprite)}
      labelTitle={ref('labelTitle', Label)}
      labelDescription={ref('labelDescription', Label)}
      labelRank={ref('Badge/labelRank', Label)}
      progressBar={ref('Progress', ProgressBar)}
    />
    <Button transition="scale" handlers={[handler('/', AchievementBookBadgeListItem, 'onTap')]} />
    <sprite picture="Texture/achievements/place" y={-36} />
    <Badge order="" size={192} y={56} />
    <label name="labelTitle" size={35} width={184} height={44} shrink color={INK} y={-68} />
    <label
      name="labelDescription"
      size={33}
      lineHeight={36}
      width={180}
      height={72}
      wrap={180}
      shrink
      color={INK}
      y={-78}
    />
    <node name="Progress" y={-126}>
      <sprite picture="Texture/achievements/bar-track" width={140} height={24} />
      <sprite
        name="Bar"
        picture="Texture/achievements/bar-fill"
        width={132}
        height={16}
        anchorX={0}
        x={-66}
      />
      <ProgressBar bar={ref('Bar', Sprite)} />
    </node>
  </node>
);

/** Badges have room at the paper's edges. */
const MARGIN = 8;
export const PAGE = { width: CELL.width * 3 + 2 * MARGIN, height: CELL.height * 3 };

export const badgePage = (
  <layout type="grid" name="Page" perLine={3} paddingLeft={MARGIN} paddingRight={MARGIN} {...PAGE}>
    <PageAchievementBookSinglePage pbItem={new Prefab('AchievementBookBadgeListItem', cell)} />
  </layout>
);

/** Nothing to be won yet: places for badges, and a word. */
export const emptyPage = (
  <node name="EmptyPage" {...PAGE}>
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

/** What the child reads below a badge: its name, where it has one, what it is for, and when it was won or a hint. */
export function BadgeText({
  dated = false,
  hint = '',
  ...place
}: NodeProps & { dated?: boolean; hint?: string }) {
  const hasMore = dated || !!hint;
  const high = hasMore ? 240 : 190;
  return (
    <node name="Text" {...place}>
      <Panel width={680} height={high}>
        <layout name="Lines" type="column" resize="container" spacingY={8} y={hint ? -14 : dated ? 0 : -6}>
          <label name="labelDescription" size={42} lineHeight={54} wrap={600} color={INK} />
          {hasMore && <label name="labelDate" text={hint} size={34} color="#b08a5a" />}
        </layout>
      </Panel>
      <TitleRibbon y={high / 2 + 8} />
    </node>
  );
}

export const closeHint = {
  text: '点击关闭',
  size: 34,
  color: '#ffffff',
  outlineWidth: 5,
  outlineColor: '#3f5f75',
};
