import { PageRatingNew } from '#script/placement/flow/PageRatingNew';
import { popup } from '../popup.tsx';
import { loadRating } from '../rating.ts';

/** Choosing where a child begins. */
export default popup({
  path: 'Prefabs/Rating/PageRatingNew',
  view: 'PageRatingNew',
  below: [],
  async before() {
    await loadRating();
    PageRatingNew.isFirstRating = false;
  },
});
