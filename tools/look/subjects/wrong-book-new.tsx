import { PopupResPath } from '#script/data/paths';
import { questions, withBook } from '../wrongBook.tsx';

/** Nothing has been solved yet. */
export default withBook(PopupResPath.WrongQuestionSetLisPopup, 'WrongQuestionSetListPopup', {
  undone: questions(8),
});
