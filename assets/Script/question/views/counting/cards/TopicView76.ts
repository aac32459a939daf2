import { CardsView } from './CardsView.ts';

/** "2+?=5|1,3,4": which group is missing? */
export class TopicView76 extends CardsView {}
