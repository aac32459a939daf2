import { Label, Prefab, ref, Sprite } from '#engine';
import { PageHomeNewListItemMap } from '#script/home/map/pieces/PageHomeNewListItemMap';
import { RoadSteps } from '#script/home/map/pieces/RoadSteps';
import decoration from '../PageHome/PageHomeNewDecoration.tsx';
import level from '../PageHome/PageHomeNewLevelButton.tsx';
import battle from '../PageHome/PageHomeNewPVEBattle.tsx';
import box from '../PageHome/PageHomeNewTreasureBox.tsx';
import board from '../PageHome/UnitBoard.tsx';

/** Four below the layers of a page, and one behind the clouds at the end of the road. */
const TILES = [0, 1, 2, 3, 4];
const STUDS = ['Stud1', 'Stud2', 'Stud3'];

const steps = (
  <node name="RoadSteps">
    <RoadSteps studs={STUDS.map((name) => ref(name, Sprite))} />
    {STUDS.map((name) => (
      <sprite name={name} picture="Texture/PageHomeNewDecoration/step-ahead" scale={0.72} />
    ))}
  </node>
);

/** A page of the home map, from its lower end up. */
export const mapPage = (
  <node name="MapPage" width={768} height={100} anchorY={0}>
    <PageHomeNewListItemMap
      frame={ref('frame')}
      ground={TILES.map((tile) => ref(`frame/ground${tile}`, Sprite))}
      firstLayer={ref('frame/firstLayer')}
      gradeName={ref('frame/firstLayer/gate/Name', Label)}
      mapTop={ref('frame/mapTop', Sprite)}
      btnSlotsContainer={ref('frame/btnSlots')}
      boardContainer={ref('frame/boards')}
      decorationSlots={ref('frame/decorationSlots')}
      level={new Prefab('MapLevel', level)}
      box={new Prefab('MapBox', box)}
      steps={new Prefab('MapSteps', steps)}
      board={new Prefab('MapBoard', board)}
      battle={new Prefab('MapBattle', battle)}
      decoration={new Prefab('MapDecoration', decoration)}
      moving={new Prefab('MapMoving', <sprite name="moving" />)}
    />
    <node name="frame">
      {TILES.map((tile) => (
        <sprite name={`ground${tile}`} anchorY={0} />
      ))}
      <node name="firstLayer" active={false}>
        <sprite name="gate" picture="Texture/home/gate" y={60} scale={0.8}>
          <label name="Name" size={52} y={84} color="#6b3d18" />
        </sprite>
      </node>
      <node name="decorationSlots" />
      <node name="boards" />
      <node name="btnSlots" />
      <sprite name="mapTop" anchorY={0} />
    </node>
  </node>
);
