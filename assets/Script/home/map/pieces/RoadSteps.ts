import { Component, type Sprite } from '#engine';
import { roadAt, STEP } from '../../../../resources/Texture/road.ts';
import { TravelState } from '../../../data/levels.ts';
import type { Travel } from '../../../data/Travel.ts';
import { UserCenter } from '../../../user/UserCenter.ts';

/** Where the studs lie between a layer and the next. */
const PARTS = [0.4, 0.5, 0.6];

/** Studs on the road above a layer: gold where the child has been. */
export class RoadSteps extends Component {
  studs!: Sprite[];

  updateData(position: number, travel: Travel): void {
    const isDone = UserCenter.Instance.userModel.pveModel?.getTravelState(travel) === TravelState.Stage3;
    this.studs.forEach((stud, i) => {
      const part = PARTS[i]!;
      stud.picture = `Texture/PageHomeNewDecoration/step-${isDone ? 'done' : 'ahead'}`;
      stud.node.setPosition(roadAt(position + part).x, STEP * part - 4);
    });
  }
}
