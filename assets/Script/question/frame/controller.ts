import { type Component, director } from '#engine';

/** What views ask of the controller that shows them. Level, placement test and wrong-question book have their own. */
export interface QuestionController extends Component {
  isLastTopic(): boolean;
  /** The next question has the type of the present one. */
  isSameTopicTypeAsNext(): boolean;
}

/** The controller of that class, or of one derived from it, in the running scene. */
export function controllerIn(className: string): QuestionController | null {
  return director.scene?.getComponentInChildren<QuestionController>(className) ?? null;
}
