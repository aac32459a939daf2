import { travels } from '#curriculum/travels';
import { questionTypes } from '../../data/questions/topicTypes.ts';

const views = Object.keys(import.meta.glob('../../../resources/Prefabs/TopicViews/**/*.tsx'));

const asked = new Set(travels.map(({ type }) => type));

/** Question types of the map's levels whose view is there. */
export const playableTypes = questionTypes
  .filter(
    ({ id, prefab }) => asked.has(id) && views.some((file) => file.endsWith(`/TopicViews/${prefab}.tsx`)),
  )
  .map(({ id }) => id);
