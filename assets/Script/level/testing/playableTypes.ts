import { questionTypes } from '../../data/questions/topicTypes.ts';

const views = Object.keys(import.meta.glob('../../../resources/Prefabs/TopicViews/**/*.tsx'));

/** Question types whose view is there. */
export const playableTypes = questionTypes
  .filter(({ prefab }) => views.some((file) => file.endsWith(`/TopicViews/${prefab}.tsx`)))
  .map(({ id }) => id);
