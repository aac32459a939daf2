import { PopupResPath } from '#script/data/paths';
import { questions, withBook } from '../wrongBook.tsx';

export default withBook(PopupResPath.WrongQuestionPreviewPopup, 'WrongQuestionPreviewPopup', {
  done: questions(400),
});
