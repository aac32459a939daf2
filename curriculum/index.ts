/**
 * What the backend answers from the curriculum. Every function is pure, and what it returns is shared: don't change it.
 * An audio address "speech:" followed by percent-encoded text is a line for the game's speech voice to say.
 */
export { questionBank } from './bank.ts';
export { makeLevel } from './level.ts';
export { ratingRows, ratingTopics } from './placement.ts';
export type { Numbers, Question } from './question.ts';
export type {
  KnowledgePointClassRow,
  RatingConfigRow,
  RatingTopicRow,
  TitleRow,
  TopicRequest,
  TopicRow,
  TravelRow,
} from './rows.ts';
export { formToTypes, knowledgePointClasses } from './shelves.ts';
export { titleRows } from './titles.ts';
export { allTopics, topicIdOf, topicsOf } from './topics.ts';
export { travelRows } from './travels.ts';
