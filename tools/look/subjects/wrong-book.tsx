import { PopupResPath } from '#script/data/paths';
import { questions, withBook } from '../wrongBook.tsx';

export default withBook(PopupResPath.WrongQuestionSetLisPopup, 'WrongQuestionSetListPopup', {
  undone: questions(8),
  done: questions(400),
});
