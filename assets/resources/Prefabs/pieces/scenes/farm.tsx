import { Align, type Children, Figure, Label, Prefab, ref, Socket } from '#engine';
import { AudioSource } from '#engine/audio/index';
import { PadAlign, PadChange } from '#script/app/widgets/PadFitNodes';
import { Bag100, Bag102 } from '#script/question/views/farm/fields/Bag100';
import { Bottle99 } from '#script/question/views/farm/fields/Bottle99';
import { Harvester99 } from '#script/question/views/farm/fields/Harvester99';
import { Land99 } from '#script/question/views/farm/fields/Land99';
import { Vegetable99 } from '#script/question/views/farm/fields/Vegetable99';
import { INK } from '../question/cells.tsx';
import { Jar } from './jar.tsx';
import { GROUND, Hills, Scene, SceneTray } from './scene.tsx';

const plot = new Prefab(
  'Vegetable99',
  <figure name="Vegetable99" source="Figures/plot" width={128} height={108} anchorY={0.46}>
    <Vegetable99 ske={ref('', Figure)} />
  </figure>,
);

const land = new Prefab(
  'Land99',
  <node name="Land99">
    <Land99
      vegetablePfb={plot}
      container={ref('Plots')}
      bed={ref('Bed')}
      highlight={ref('Highlight')}
      harvester={ref('harvester', Harvester99)}
    />
    <sprite name="Bed" picture="Texture/farm/bed" />
    <sprite name="Highlight" picture="Texture/farm/bed-glow" active={false} />
    <layout name="Plots" type="grid" perLine={5} resize="container" />
    <figure name="harvester" source="Figures/harvester" active={false}>
      <Harvester99 ske={ref('', Figure)} engine={ref('', AudioSource)} />
      <AudioSource source="Audio/PVE/topic_99/harvest" loop />
    </figure>
  </node>,
);

function seedBag(name: string, Bag: typeof Bag100 | typeof Bag102): Prefab {
  return new Prefab(
    name,
    <figure name={name} source="Figures/seed-bag" width={196} height={250} anchorY={0.45}>
      <Bag spine={ref('', Figure)} txt={ref('Number', Label)} />
      <label name="Number" size={80} color={INK.given}>
        <Socket part="number" />
      </label>
    </figure>,
  );
}

const bottle = new Prefab(
  'Bottle99',
  <Jar name="Bottle99">
    <Bottle99 container={ref('Container')} />
  </Jar>,
);

/** What a farm's view is bound to; `carriers` are what the child carries. */
export const farmParts = (carriers: keyof typeof carried) => ({
  hasHill: true,
  contentNode: ref('Content'),
  landContainer: ref('Content/Area/Fields'),
  bagContainer: ref('Content/Tray/Row'),
  landPfb: land,
  bagPfb: carried[carriers],
});
const carried = { bags: seedBag('Bag100', Bag100), tenBags: seedBag('Bag102', Bag102), bottles: bottle };

/** Fields on a hill; what is carried to them lies ready in the tray. */
export function Farm({
  name,
  view,
  tray,
  row,
  children,
}: {
  name: string;
  view: Children;
  tray: number;
  row: Children;
  children?: Children;
}) {
  return (
    <Scene
      name={name}
      view={view}
      land={
        <>
          <Hills />
          <sprite picture="Texture/land-farm/landmark-1" x={-196} scale={0.86}>
            <Align top={GROUND - 54} />
            <PadAlign edges={{ top: 232 }} />
            <PadChange values={{ scale: 0.56, x: -250 }} />
          </sprite>
        </>
      }
    >
      {children}
      <node name="Area">
        <Align left={20} right={20} top={GROUND + 240} bottom={tray + 20} />
        <layout name="Fields" type="column" resize="container" spacingY={16} />
      </node>
      <SceneTray height={tray}>{row}</SceneTray>
    </Scene>
  );
}

export function Scarecrow() {
  return (
    <figure name="Scarecrow" source="Figures/scarecrow" animation="idle" scale={0.82}>
      {/* Beside the button that skips a question. */}
      <Align right={206} top={GROUND - 10} />
    </figure>
  );
}
