import { PopupResPath } from '#script/data/paths';
import { questions, withBook } from '../wrongBook.tsx';

export default withBook(PopupResPath.WrongQuestionSetPractisePopup, 'WrongQuestionSetPractisePopup', {
  undone: questions(128, 1),
});
