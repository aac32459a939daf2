import { assets } from '#engine';
import { services } from '../../data/services.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { keepLand, landOf } from './road/lands.ts';

/** Ground, sky and bean of the land where the child stands: without them the map looks half built. */
services.loadMap = async () => {
  const map = PVETopicDataManager.Instance;
  const travel = map.getCurTravel();
  if (!travel) return;
  const land = landOf(map.getGradeByGradeTypeAndId(travel.gradeType, travel.gradeId));
  keepLand(land);
  await Promise.all([land.ground, land.sky, 'Figures/travelCursor'].map((path) => assets.load(path)));
};
