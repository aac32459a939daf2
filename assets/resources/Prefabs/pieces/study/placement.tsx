import {
  Align,
  type Children,
  type Handler,
  Label,
  type NodeProps,
  ProgressBar,
  ref,
  Sprite,
  Toggle,
} from '#engine';
import type { PicturePath } from '#engine/assets/pictures';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { PlacementBar } from '#script/placement/flow/PlacementBar';
import { RatingGradeItemNew } from '#script/placement/flow/RatingGradeItemNew';
import { RatingStarPointItemNew } from '#script/placement/flow/RatingStarPointItemNew';
import { TypeWritterLabel } from '#script/placement/flow/TypeWritterLabel';
import { GreenButton, TileButton } from '../buttons.tsx';

const WIDTH = 768;
/** What stands on the trays of these pages is so much smaller on a tablet. */
export const FIT = 0.65;
/** Height of the trays. The bean stands behind their edge. */
export const TRAY = 1000;
/** They reach below the screen, since they rise a little too far before they settle. */
const SKIRT = 120;

const all = <Align left={0} right={0} top={0} bottom={0} />;

type Edge = { top: number } | { bottom: number };

/** A morning on the meadow, with its hills at a distance from one of the screen's edges. */
export function PlacementLand({ hills, onTablet }: { hills: Edge; onTablet: Edge }) {
  return (
    <node name="Land">
      {all}
      <sprite name="Sky" picture="Texture/backdrop/sky" type="simple" blocksTouch>
        {all}
      </sprite>
      <sprite picture="Texture/scenery/cloud-1" opacity={235}>
        <Align right={-70} top={160} />
        <PadAlign edges={{ top: 96 }} />
      </sprite>
      <sprite picture="Texture/scenery/cloud-2" opacity={235}>
        <Align left={-30} top={268} />
        <PadAlign edges={{ top: 120 }} />
      </sprite>
      <node name="Hills" width={WIDTH} height={200}>
        <Align {...hills} />
        <PadAlign edges={onTablet} />
        <sprite picture="Texture/scenery/hills-far" y={96} />
        <sprite picture="Texture/scenery/hills-near" y={6} />
        <sprite
          picture="Texture/backdrop/ground"
          type="simple"
          width={WIDTH}
          height={1700}
          anchorY={1}
          y={-74}
        />
      </node>
    </node>
  );
}

const TRACK = { length: 480, rim: 8 };

/** How far the choice is, the way back, and the way out. */
export function TopBar({ onReturn, onClose }: { onReturn: Handler; onClose: Handler }) {
  return (
    <node name="topContainer" width={WIDTH} height={96}>
      <Align top={52} centerX={0} />
      <PadAlign edges={{ top: 24 }} />
      <PlacementBar
        bar={ref('Bar', ProgressBar)}
        seedling={ref('Flower/seedling')}
        flower={ref('Flower/flower')}
      />
      <TileButton name="btn-return" sign="back" x={-314} handlers={[onReturn]} />
      <sprite picture="Texture/ui/bar-track" width={TRACK.length} height={56} />
      <node name="Bar" x={TRACK.rim - TRACK.length / 2}>
        <sprite
          name="Fill"
          picture="Texture/ui/bar-green"
          width={TRACK.length - 2 * TRACK.rim}
          height={40}
          anchorX={0}
        />
        <ProgressBar bar={ref('Fill', Sprite)} />
      </node>
      <node name="Flower" y={8}>
        <sprite name="seedling" picture="Texture/nature/seedling" width={76} height={76} />
        <sprite name="flower" picture="Texture/scenery/sunflower" width={76} height={76} />
      </node>
      <TileButton name="ButtonClose" sign="close" x={314} handlers={[onClose]} />
    </node>
  );
}

/** What the bean says on a page; the group's origin is beside its head. The bubbles appear one after another. */
export function Speech({
  name,
  text,
  size = 54,
  width,
  lines = 1,
  x,
  bottom,
  onTablet,
}: {
  name: string;
  text: string;
  size?: number;
  width: number;
  lines?: number;
  x: number;
  bottom: number;
  onTablet: number;
}) {
  const tall = lines * size * 1.35 + 56;
  return (
    <node name={name} active={false}>
      <Align centerX={x} bottom={bottom} />
      <PadAlign edges={{ centerX: x * 0.8 - 40, bottom: onTablet }} />
      <PadChange values={{ scale: 0.72 }} />
      <sprite name="Bubble_1" picture="Texture/rating/dot-small" x={6} y={6} />
      <sprite name="Bubble_2" picture="Texture/rating/dot-large" x={36} y={26} />
      <sprite
        name="Bubble_3"
        picture="Texture/rating/speech"
        width={width}
        height={tall}
        x={54 + width / 2}
        y={38 + tall / 2}
      >
        <node name="Text" anchorX={0} anchorY={1} x={42 - width / 2} y={(lines * size * 1.35) / 2}>
          <TypeWritterLabel text={text} size={size} lineHeight={size * 1.35} align="left" />
        </node>
      </sprite>
    </node>
  );
}

/** Rises from below with what is to be chosen. */
export function ChoiceTray({ onConfirm, children }: { onConfirm?: Handler; children: Children }) {
  return (
    <sprite name="bg-bottom" picture="Texture/ui/tray-tabs" width={WIDTH} height={TRAY + SKIRT} blocksTouch>
      <Align bottom={-SKIRT} />
      <PadChange values={{ height: TRAY * FIT + SKIRT }} />
      <node name="container">
        <Align top={0} />
        <PadChange values={{ scale: FIT }} />
        {children}
      </node>
      {onConfirm && (
        <GreenButton name="ButtonOK" text="好的" size={58} width={440} height={132} handlers={[onConfirm]}>
          <Align bottom={52 + SKIRT} />
          <PadChange values={{ scale: FIT }} />
          <PadAlign edges={{ bottom: 34 + SKIRT }} />
        </GreenButton>
      )}
    </sprite>
  );
}

/** Two choices beside each other fill the width, on a tablet too. */
export const CHOICE = { width: 338, onTablet: 530, height: 166, gap: 22 };
const PLATE = 'Texture/rating/choice' as PicturePath;
const PLATE_ON = 'Texture/rating/choice-on' as PicturePath;

/** By grade, the kindergarten first: who can't read knows its own. */
export const HEADS = [0, 1, 2, 3, 4, 5, 6].map((grade) => `Texture/heads/grade-${grade}` as PicturePath);

/** A grade and a term: the head wears what the grade's land calls for, leaf and blossom stand for the seasons. */
export const gradeChoice = (
  <node name="RatingGradeItemNew" width={CHOICE.width} height={CHOICE.height}>
    <PadChange values={{ width: CHOICE.onTablet }} />
    <RatingGradeItemNew
      sprBG={ref('Plate', Sprite)}
      sfUnSelect={PLATE}
      sfSelect={PLATE_ON}
      lblGrade={ref('Plate/Label', Label)}
      head={ref('Plate/Head', Sprite)}
      heads={HEADS}
      season={ref('Plate/Season', Sprite)}
      seasons={['Texture/nature/maple-leaf', 'Texture/nature/blossom']}
      gap={CHOICE.gap}
    />
    <Toggle />
    <sprite name="Plate" picture={PLATE} height={CHOICE.height} blocksTouch>
      <Align left={0} right={0} />
      <sprite name="Head" picture="Texture/heads/grade-0" scale={0.98}>
        <Align left={4} />
      </sprite>
      <label name="Label" size={48} lineHeight={56} wrap={160} align="left" anchorX={0} y={6}>
        <Align left={154} />
        <PadChange of={Label} values={{ size: 56, wrap: 0 }} />
      </label>
      <sprite name="Season" picture="Texture/nature/maple-leaf" width={50} height={50} y={66}>
        <Align right={-7} />
      </sprite>
    </sprite>
  </node>
);

/** Where to begin: at the foot of the way, or where a test finds out. */
export function StartChoice({
  name,
  kind,
  text,
  advised = false,
  ...place
}: NodeProps & { name: string; kind: 'suits' | 'basic'; text: string; advised?: boolean }) {
  return (
    <node name={name} width={698} height={332} {...place}>
      <PadChange values={{ width: 1084 }} />
      <RatingStarPointItemNew
        sprBG={ref('Plate', Sprite)}
        sfUnSelect={PLATE}
        sfSelect={PLATE_ON}
        lblGrade={ref('Plate/Label', Label)}
      />
      <Toggle />
      <sprite name="Plate" picture={PLATE} height={332}>
        <Align left={0} right={0} />
        <sprite name="Picture" picture={`Texture/rating/start-${kind}` as PicturePath} scale={1.16}>
          <Align left={24} />
        </sprite>
        <label name="Label" text={text} size={56} lineHeight={76} align="left" anchorX={0} y={8}>
          <Align left={372} />
          <PadChange of={Label} values={{ size: 76, lineHeight: 100 }} />
        </label>
        {advised && (
          <sprite name="Tag" picture="Texture/rating/tag" angle={4} scale={1.1}>
            <Align right={0} top={-50} />
            <label text="推荐" size={38} color="#ffffff" y={4} />
          </sprite>
        )}
      </sprite>
    </node>
  );
}
