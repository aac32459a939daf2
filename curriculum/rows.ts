/** One level of the map, as the travel request answers it. */
export interface TravelRow {
  travelId: number;
  chapterId: number;
  chapterName: string;
  gradeType: number;
  gradeId: number;
  gradeName: string;
  unitId: number;
  unitName: string;
  unitDetail: string;
  knowledgePointId: number;
  knowledgePointName: string;
  titleId: number;
  recommendTime: number;
  star1: number;
  star2: number;
  star3: number;
  /** It joined its knowledge point after children had won the cup: neither that nor the treasure box asks for it. */
  isAdded?: true;
  /** Its questions belong to this knowledge point, which was taught before. */
  repeats?: number;
}

export interface TitleRow {
  titleId: number;
  name: string;
  audio: string;
  target: string;
  targetAudio: string;
}

export interface TopicRow {
  topicId: number;
  topic: string;
  answer: string;
  typeId: number;
  typeName: string;
  chapterId: number;
  chapterName: string;
}

/** What the game sends to get the questions of a level. */
export interface TopicRequest {
  travelId: number;
  chapterId: number;
  /** 1 and 2 practice, 3 challenge. */
  position: number;
  size: number;
}

/** Where a knowledge point of a term starts on the map. */
export interface RatingConfigRow {
  gradeType: number;
  gradeId: number;
  term: number;
  knowledgePointId: number;
  knowledgePointName: string;
  travelId: number;
  gradeName: string;
}

/** One question of the placement test. */
export interface RatingTopicRow extends TopicRow {
  titleId: number;
  knowledgePointId: number;
  knowledgePointName: string;
  gradeType: number;
  /** Seconds within which an answer counts as in time. */
  standardTime: number;
  /** Average scores up to which the test goes five back, three back, one on; above the last it goes two on. */
  meanInterval: string;
}

/** A shelf of the wrong-question book: the chapters whose questions lie there. */
export interface KnowledgePointClassRow {
  knowledgePointClassifyId: number;
  name: string;
  containChapters: string;
}
