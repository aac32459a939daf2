import { director } from '#engine';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { SceneName } from '../../data/paths.ts';

// Where a question is shown: the same views serve the level, the placement test and the wrong-question book.

/** The book's list of questions with what the child answered: only to look at. */
export function isInWrongPreview(): boolean {
  return PopupManager.Instance.isPopupHas('WrongQuestionPreviewPopup');
}

export function isInWrongPractice(): boolean {
  return PopupManager.Instance.isPopupHas('WrongQuestionSetPractisePopup');
}

export function isInPve(): boolean {
  return director.sceneName === SceneName.PVEScene;
}

/** The test's controller stands there as long as it runs. */
export function isInPlacementTest(): boolean {
  return !!(globalThis as { ratingTestGameController?: unknown }).ratingTestGameController;
}
