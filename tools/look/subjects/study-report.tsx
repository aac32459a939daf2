import { Grade } from '#script/data/grades';
import { PopupResPath } from '#script/data/paths';
import { travelsOf } from '#script/home/testing/climber';
import { PVETopicDataManager } from '#script/level/data/PVETopicDataManager';
import { forParents } from '../forParents.tsx';

export default forParents(PopupResPath.StudyReport, 'StudyReport', () =>
  PVETopicDataManager.Instance.checkStudyReport(travelsOf(Grade.PrimarySchool1)[2]!),
);
