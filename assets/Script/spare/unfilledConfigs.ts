import { register } from '../data/config/configs.ts';

// Tables that nothing fills: declared for those who look them up.

export class CfgAudio {
  id = 0;
  content = '';
  aurl = '';
  target = '';
  targetAudio = '';
}
export const CfgAudios = register<CfgAudio>('Audio');

export class CfgChapter {
  id = 0;
  name = '';
}
export const CfgChapters = register<CfgChapter>('Chapter');

export class CfgLevelRating {
  id = 0;
  gradeType = 0;
  grade = 0;
  gradeName = '';
  unit = 0;
  option = '';
  freeLevels = 0;
  startLevel = 0;
  finishLevel = 0;
  experienceLevels: number[] = [];
  term = 0;
}
export const CfgLevelRatings = register<CfgLevelRating>('LevelRating');

export class CfgTopic {
  id = 0;
  topic = '';
  type = 0;
  answer = '';
  unit = 0;
  chapter = 0;
}
export const CfgTopics = register<CfgTopic>('Topic');

export class CfgTopicKnowledgeSetConfig {
  id = 0;
  name = '';
  chapterList: number[] = [];
}
export const CfgTopicKnowledgeSetConfigs = register<CfgTopicKnowledgeSetConfig>('TopicKnowledgeSetConfig');

export class CfgTopicTypeSetConfig {
  id = 0;
  typeList: number[] = [];
}
export const CfgTopicTypeSetConfigs = register<CfgTopicTypeSetConfig>('TopicTypeSetConfig');

export class CfgTravel {
  id = 0;
  grade = 0;
  week = 0;
  day = 0;
  countDown = 0;
  recommendTime = 0;
  chapter = 0;
  star_1 = 0;
  star_2 = 0;
  star_3 = 0;
  titleId = 0;
  gradeType = 0;
  travelId = 0;
  knowledgePointId = 0;
  knowledgePointName = '10以内的加与减';
  unitId = 0;
  unitName = '10以内的加与减';
}
export const CfgTravels = register<CfgTravel>('Travel');

export class CfgPreSchoolTravel extends CfgTravel {}
export const CfgPreSchoolTravels = register<CfgPreSchoolTravel>('PreSchoolTravel');

export class CfgTravelExperience {
  id = 0;
  grade = 0;
  week = 0;
  day = 0;
  countDown = 0;
  recommendTime = 0;
  chapterArray: number[] = [];
  star_1 = 0;
  star_2 = 0;
  star_3 = 0;
  titleIdArray: number[] = [];
  gradeType = 0;

  get travelId(): number {
    return this.id;
  }
}
export const CfgTravelExperiences = register<CfgTravelExperience>('TravelExperience');

export class CfgTravelH5 {
  id = 0;
  grade = 0;
  week = 0;
  day = 0;
  countDown = 0;
  chapter = 0;
  star_1 = 0;
  star_2 = 0;
  star_3 = 0;
  titleId = 0;
  recommendTime = 0;
}
export const CfgTravelH5s = register<CfgTravelH5>('TravelH5');
