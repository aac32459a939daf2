import { PageRatingNew } from '#script/placement/flow/PageRatingNew';
import { popup } from '../popup.tsx';
import { loadRating } from '../rating.ts';

/** The bean greets a new child. */
export default popup({
  path: 'Prefabs/Rating/PageRatingNew',
  view: 'PageRatingNew',
  below: [],
  async before() {
    await loadRating();
    PageRatingNew.isFirstRating = true;
  },
});
