import { Prefab, ref } from '#engine';
import { AxisArc } from '#script/question/frame/pictures/AxisArc';
import { TopicView121 } from '#script/question/views/boards/football/TopicView121';
import { Pitch, pitchParts } from '../../pieces/scenes/football.tsx';

const arrow = new Prefab(
  'Arrow',
  <graphics name="Arrow" height={140} y={76}>
    <AxisArc />
  </graphics>,
);
const spring = new Prefab('Spring', <figure name="Spring" source="Figures/npc_spring" />);

export default (
  <Pitch
    name="TopicView_121"
    gap={12}
    view={
      <TopicView121
        {...pitchParts}
        pbArrow={arrow}
        spSpring={spring}
        arrowContainer={ref('Content/Pitch/Line/Arrows')}
        springContainer={ref('Content/Pitch/Line/Spring')}
      />
    }
    behind={<node name="Spring" />}
    before={<node name="Arrows" />}
  />
);
