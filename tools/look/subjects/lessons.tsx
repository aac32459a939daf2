import { travels } from '#curriculum/travels';
import { CfgTeachingLevels } from '#script/data/config/configs';
import { PopupResPath } from '#script/data/paths';
import { forParents } from '../forParents.tsx';

export default forParents(PopupResPath.TeachingVideoList, 'TeachingVideoList', () => {
  const levels = travels.filter(({ row }) => row.gradeType === 2 && row.gradeId === 1);
  for (const { row } of levels.filter((_, i) => i % 6 === 0))
    CfgTeachingLevels[row.chapterId] = {
      id: row.chapterId,
      name: row.chapterName,
      topicId: row.chapterId,
      url: '',
      allTime: 30,
      pauseTimes: [],
      coverTime: 0,
      cover: '',
      desc: row.knowledgePointName,
    };
});
