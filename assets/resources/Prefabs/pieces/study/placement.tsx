import { Align, type Children, type NodeProps } from '#engine';
import { fonts } from '#engine/assets/fonts';
import type { PicturePath } from '#engine/assets/pictures';
import { GreenButton, TileButton } from '../buttons.tsx';
import { height, tablet, WIDTH } from '../level/kit.tsx';

/** Everything on the trays of these pages, and the bean, is so much smaller on a tablet. */
export const FIT = tablet ? 0.65 : 1;

const all = <Align left={0} right={0} top={0} bottom={0} />;

/** A morning on the meadow; `horizon` counts from the screen's lower edge. */
export function PlacementLand({ horizon, children }: { horizon: number; children?: Children }) {
  return (
    <node name="Land">
      {all}
      <sprite name="Sky" picture="Texture/backdrop/sky" type="simple" blocksTouch>
        {all}
      </sprite>
      <sprite picture="Texture/scenery/cloud-1" opacity={235}>
        <Align right={-70} top={tablet ? 96 : 160} />
      </sprite>
      <sprite picture="Texture/scenery/cloud-2" opacity={235}>
        <Align left={-30} top={tablet ? 120 : 268} />
      </sprite>
      <node name="Hills" width={WIDTH} height={200}>
        <Align bottom={horizon - 200} />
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
      {children}
    </node>
  );
}

/** How far the choice is; the way back is there from the third page on. */
export function PlacementBar({ progress, canReturn = false }: { progress: number; canReturn?: boolean }) {
  const [track, rim] = [480, 8];
  const length = (track - 2 * rim) * progress;
  return (
    <node name="topContainer" width={WIDTH} height={96}>
      <Align top={tablet ? 24 : 52} centerX={0} />
      <TileButton name="btn-return" sign="back" x={-314} active={canReturn} />
      <sprite picture="Texture/ui/bar-track" width={track} height={56} />
      <sprite
        name="Bar"
        picture="Texture/ui/bar-green"
        width={length}
        height={40}
        anchorX={0}
        x={rim - track / 2}
      />
      <sprite
        picture={progress < 1 ? 'Texture/nature/seedling' : 'Texture/scenery/sunflower'}
        width={76}
        height={76}
        x={Math.min(length, track - 52) + rim - track / 2}
        y={8}
      />
      <TileButton name="ButtonClose" sign="close" x={314} />
    </node>
  );
}

/** What the bean says; the group's origin is beside its head. The three bubbles appear one after the other. */
export function Speech({ text, size = 48, ...place }: NodeProps & { text: string; size?: number }) {
  const lines = text.split('\n');
  const width = Math.max(...lines.map((line) => fonts.widthOf(line, size))) + 84;
  const tall = lines.length * size * 1.35 + 56;
  return (
    <node {...place}>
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
        <label name="Label" text={text} size={size} lineHeight={size * 1.35} align="left" />
      </sprite>
    </node>
  );
}

/** The same on all pages, for the bean stands behind its edge. */
const TRAY = 1000 * FIT;
/** Where the bean stands, from the screen's lower edge. */
export const STAND = TRAY + 2;

/** The bean behind the tray's edge, and what it says. */
export function Asking({ animation, text }: { animation: string; text: string }) {
  const y = STAND - height / 2;
  return (
    <>
      <figure
        name="spCharacter"
        source="Figures/ratingBean"
        animation={animation}
        scale={1.26 * FIT}
        x={-212}
        y={y}
      />
      <Speech
        text={tablet ? text.replace('\n', '') : text}
        size={tablet ? 38 : 54}
        x={tablet ? -166 : -122}
        y={y + (tablet ? 84 : 206)}
      />
    </>
  );
}

/** Rises from below with what is to be chosen. */
export function ChoiceTray({
  confirm = false,
  disabled = false,
  children,
}: {
  confirm?: boolean;
  disabled?: boolean;
  children: Children;
}) {
  return (
    <sprite name="bg-bottom" picture="Texture/ui/tray-tabs" width={WIDTH} height={TRAY} blocksTouch>
      <Align bottom={0} />
      <node name="container" scale={FIT} y={TRAY / 2}>
        {children}
      </node>
      {confirm && (
        <GreenButton
          name="ButtonOK"
          text="好的"
          size={58}
          width={440}
          height={132}
          scale={FIT}
          y={-TRAY / 2 + 118 * FIT}
          opacity={disabled ? 120 : 255}
        />
      )}
    </sprite>
  );
}

const TEXT = { chosen: '#F2F9FF', free: '#75C3FF' };
const plate = (chosen: boolean): PicturePath =>
  chosen ? 'Texture/rating/choice-on' : 'Texture/rating/choice';

/** Of a choice: on a tablet two still fill the width. */
export const CHOICE = tablet ? { width: 530, step: 277 } : { width: 338, step: 180 };

/**
 * A grade and a term: the head wears what the grade's land calls for, leaf and blossom stand for the seasons. The
 * kindergarten has no terms: its plate reaches over the place of the second one.
 */
export function GradeChoice({
  grade,
  text,
  term,
  chosen = false,
  ...place
}: NodeProps & { grade: number; text: string; term?: 1 | 2; chosen?: boolean }) {
  const width = CHOICE.width + (term ? 0 : 2 * CHOICE.step);
  const left = -CHOICE.width / 2;
  return (
    <node width={CHOICE.width} height={166} {...place}>
      <sprite name="Plate" picture={plate(chosen)} width={width} height={166} anchorX={0} x={left} />
      <sprite
        name="Head"
        picture={`Texture/heads/grade-${grade}` as PicturePath}
        x={left + 76}
        y={10}
        scale={0.98}
      />
      <label
        name="Label"
        text={text}
        size={tablet ? 56 : 48}
        lineHeight={56}
        wrap={tablet ? 0 : 160}
        align="left"
        anchorX={0}
        x={left + (tablet ? 160 : 154)}
        y={6}
        color={chosen ? TEXT.chosen : TEXT.free}
      />
      {term && (
        <sprite
          name="Season"
          picture={term === 1 ? 'Texture/nature/maple-leaf' : 'Texture/nature/blossom'}
          width={50}
          height={50}
          x={-left - 18}
          y={66}
        />
      )}
    </node>
  );
}

/** Where to begin: at the foot of the way, or where a test finds out. */
export function StartChoice({
  kind,
  text,
  chosen = false,
  advised = false,
  ...place
}: NodeProps & { kind: 'suits' | 'basic'; text: string; chosen?: boolean; advised?: boolean }) {
  const width = CHOICE.width + 2 * CHOICE.step;
  return (
    <sprite picture={plate(chosen)} width={width} height={332} {...place}>
      <sprite
        name="Picture"
        picture={`Texture/rating/start-${kind}` as PicturePath}
        x={180 - width / 2}
        y={-2}
        scale={1.16}
      />
      <label
        name="Label"
        text={text}
        size={tablet ? 76 : 56}
        lineHeight={tablet ? 100 : 76}
        align="left"
        anchorX={0}
        x={372 - width / 2}
        y={8}
        color={chosen ? TEXT.chosen : TEXT.free}
      />
      {advised && (
        <sprite name="Tag" picture="Texture/rating/tag" x={width / 2 - 76} y={156} angle={4} scale={1.1}>
          <label text="推荐" size={38} color="#ffffff" y={4} />
        </sprite>
      )}
    </sprite>
  );
}

const STATES = {
  passed: { star: '#FFD738', ground: '#70DA82', text: '#ffffff' },
  ahead: { star: '#E9ECF0', ground: '#E9ECF0', text: '#9AA7B2' },
  here: { star: '#FFD738', ground: '#25BFFF', text: '#ffffff' },
};

/** A knowledge point of the way up to the child's start. */
export function RoadPoint({
  text,
  state,
  ...place
}: NodeProps & { text: string; state: keyof typeof STATES }) {
  const { star, ground, text: ink } = STATES[state];
  const here = state === 'here';
  return (
    <node width={620} height={92} scale={here ? 1.08 : 1} {...place}>
      <sprite name="Star" picture="Texture/rating/point-star" color={star} scale={1.1} x={-272} y={2} />
      <sprite name="TextBg" picture="Texture/rating/point" color={ground} width={526} height={82} x={38}>
        <label name="Label" text={text} size={38} width={470} height={56} shrink color={ink} y={4} />
      </sprite>
      {here && (
        <sprite name="Border" picture="Texture/rating/point-border" width={550} height={106} x={38} y={2} />
      )}
    </node>
  );
}

/** From the screen's middle to a height above its lower edge. */
export const above = (bottom: number): number => bottom - height / 2;
