import { Align, Figure, Label, Prefab, ref } from '#engine';
import { PadChange } from '#script/app/widgets/PadFitNodes';
import { SceneFit } from '#script/question/frame/level/SceneFit';
import { animalCfgs } from '#script/question/views/lands/herds/TopicDefine113';
import { Animal116 } from '#script/question/views/lands/sums/Animal116';
import { Land116 } from '#script/question/views/lands/sums/Land116';
import { Option116 } from '#script/question/views/lands/sums/Option116';
import { TopicView116 } from '#script/question/views/lands/sums/TopicView116';
import { INK } from '../../pieces/question/cells.tsx';
import { Plot, plotParts } from '../../pieces/scenes/plots.tsx';
import { Hills, Playground, Scene, SceneTray } from '../../pieces/scenes/scene.tsx';

const TRAY = { phone: 420, tablet: 500 };
const LAND = { width: 208, height: 540 };
const CARD = { width: 246, height: 350 };
/** On tablets there is more room beside each other than below. */
const WIDE_LAND = 290;
const WIDE_CARD = { width: 330, height: 410 };
const slots = [0, 1, 2];

const animal = new Prefab(
  'Animal116',
  <figure name="Animal116" source="Figures/npc_chick">
    <Animal116 spine={ref('', Figure)} />
  </figure>,
);

function Land({ name }: { name: string }) {
  return (
    <Plot name={name} {...LAND}>
      <PadChange values={{ width: WIDE_LAND }} />
      <Land116 {...plotParts} animalPfb={animal} dustSpine={ref('Dust', Figure)} />
      <figure name="Dust" source="Figures/effect_dust" active={false} />
    </Plot>
  );
}

function Option({ i }: { i: number }) {
  return (
    <sprite name={`Option${i}`} picture="Texture/art/card" {...CARD} x={(i - 1) * (CARD.width + 6)}>
      <PadChange values={{ ...WIDE_CARD, x: (i - 1) * (WIDE_CARD.width + 16) }} />
      <Option116 animalPfb={animal} animalContainer={ref('Animals')} />
      <node name="Animals" />
    </sprite>
  );
}

export default (
  <Scene
    name="TopicView_116"
    view={
      <TopicView116
        hasHill
        contentNode={ref('Content')}
        animalCfgs={animalCfgs}
        rightSpine={ref('Content/Cheer', Figure)}
        landsNode={ref('Content/Playground/Lands')}
        lands={slots.map((i) => ref(`Content/Playground/Lands/Land${i}`, Land116))}
        symbols={[0, 1].map((i) => ref(`Content/Playground/Lands/Sign${i}`, Label))}
        options={slots.map((i) => ref(`Content/Tray/Cards/Option${i}`, Option116))}
      />
    }
    land={<Hills />}
  >
    <Playground width={736} height={570} below={TRAY.phone + 10}>
      <PadChange of={SceneFit} values={{ width: 1010, bottom: TRAY.tablet + 10 }} />
      <layout name="Lands" type="row" resize="container" spacingX={0}>
        {slots.map((i) => (
          <>
            {i > 0 && (
              <label
                name={`Sign${i - 1}`}
                size={96}
                width={54}
                color={INK.sign}
                outlineWidth={8}
                outlineColor="#ffffff"
              />
            )}
            <Land name={`Land${i}`} />
          </>
        ))}
      </layout>
    </Playground>
    <SceneTray height={TRAY.phone}>
      <PadChange values={{ height: TRAY.tablet }} />
      <node name="Cards">
        <Align centerX={0} centerY={6} />
        {slots.map((i) => (
          <Option i={i} />
        ))}
      </node>
    </SceneTray>
    {/* Below the sum, which stands until it has been read. */}
    <figure name="Cheer" source="Figures/npc_victory" scale={0.7} active={false}>
      <Align centerX={0} bottom={60} />
    </figure>
  </Scene>
);
