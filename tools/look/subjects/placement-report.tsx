import { RatingTestModel, Result, Term } from '#script/placement/test/RatingTestModel';
import { popup } from '../popup.tsx';
import { loadRating } from '../rating.ts';

/** What a test has found out. */
export default popup({
  path: 'Prefabs/PVE/Result/TestReportNewPopup',
  view: 'TestReportNewPopup',
  below: [],
  async before() {
    await loadRating();
    const model = RatingTestModel.Instance;
    await model.init(2, 1, Term.First);
    for (let i = 0; i < 10; i++) {
      const { topic } = model.getNextTopic()!;
      model.submitAnswer(topic.topicId, i < 7 ? Result.Right : Result.Wrong, 3);
    }
  },
});
