import { CardsView } from './CardsView.ts';

/** "3+?=?|4,7,5": which numbers are missing? */
export class TopicView77 extends CardsView {}
