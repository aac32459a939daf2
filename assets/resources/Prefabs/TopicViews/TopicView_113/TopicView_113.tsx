import { Button, Figure, handler, Prefab, ref } from '#engine';
import { Animal113 } from '#script/question/views/lands/herds/Animal113';
import { Land113 } from '#script/question/views/lands/herds/Land113';
import { animalCfgs } from '#script/question/views/lands/herds/TopicDefine113';
import { TopicView113 } from '#script/question/views/lands/herds/TopicView113';
import { Hills, Playground, Scene } from '../../pieces/scenes/scene.tsx';

const animal = new Prefab(
  'Animal113',
  <figure name="Animal113" source="Figures/npc_chick">
    <Animal113 spine={ref('', Figure)} />
  </figure>,
);
const line = new Prefab('Line113', <figure name="Line113" source="Figures/effect_line" />);

/** Down the land to and fro, so that animals of any number stand apart. */
const spots = Array.from({ length: 10 }, (_, i) => ({ x: i % 2 ? 76 : -76, y: 392 - 98 * i }));

function Land({ name, x, frame }: { name: string; x: number; frame: string }) {
  return (
    <node name={name} x={x}>
      <Land113
        animalPfb={animal}
        landSpine={ref('Frame', Figure)}
        animalContainer={ref('Animals')}
        clickNode={ref('Button')}
        spots={spots}
      />
      <figure name="Frame" source={frame} />
      <node name="Animals" />
      <node name="Button" width={344} height={1080}>
        <Button transition="none" handlers={[handler('/', TopicView113, 'onClickOption')]} />
      </node>
    </node>
  );
}

export default (
  <Scene
    name="TopicView_113"
    view={
      <TopicView113
        hasHill
        contentNode={ref('Content')}
        animalCfgs={animalCfgs}
        leftLand={ref('Content/Playground/LandLeft', Land113)}
        rightLand={ref('Content/Playground/LandRight', Land113)}
        linePfb={line}
        lineContainer={ref('Content/Playground/Lines')}
        rightSpine={ref('Content/Playground/Cheer', Figure)}
      />
    }
    land={<Hills />}
  >
    <Playground width={740} height={1090}>
      <Land name="LandLeft" x={-188} frame="Figures/herd_frame_1" />
      <Land name="LandRight" x={188} frame="Figures/herd_frame_2" />
      <node name="Lines" />
      <figure name="Cheer" source="Figures/npc_victory" active={false} />
    </Playground>
  </Scene>
);
