import { allTopics, formToTypes, knowledgePointClasses, titleRows, travelRows } from '#curriculum';
import { travelOfChapter } from '#curriculum/travels';
import { ADModelEffect } from '#script/activity/ads/ADModel';
import { ResourceManager } from '#script/app/assets/ResourceManager';
import { rowsOf } from '#script/book/shelves';
import { WrongQuestionSetDataManager } from '#script/book/WrongQuestionSetDataManager';
import { services } from '#script/data/services';
import { PVETopicDataManager } from '#script/level/data/PVETopicDataManager';
import type { WrongQuestionRecord } from '#script/net/api/wrongBook';
import { HttpAPI } from '#script/net/transport/HttpAPI';
import { NetworkModuleBase } from '#script/net/transport/NetworkModuleBase';
import { tumi } from '#script/net/tumi';
import { UserCenter } from '#script/user/UserCenter';
import { popup } from './popup.tsx';

/** Questions of the curriculum, as many as wanted, from all over the road; only of these types, if any are named. */
export function questions(count: number, ...types: number[]): WrongQuestionRecord[] {
  const all = allTopics().filter(({ typeId }) => !types.length || types.includes(typeId));
  return Array.from({ length: count }, (_, i) => {
    const { topicId, topic, typeId, chapterId, chapterName, answer } =
      all[Math.floor((i * all.length) / count)]!;
    const { gradeType, gradeId, titleId } = travelOfChapter(chapterId)!.row;
    const grade = gradeType === 1 ? 0 : gradeId;
    const about = { chapter: chapterId, chapterName, titleId, grade, updateTime: '2026-12-20 10:00:00' };
    return { ...about, id: i + 1, topicId, topic, type: typeId, answer, doneAnswer: answer.split('|')[0] };
  });
}

interface Book {
  undone?: WrongQuestionRecord[];
  done?: WrongQuestionRecord[];
  isLost?: boolean;
  /** An advertisement at the page's foot. */
  hasOffer?: boolean;
}

const OFFER = `<svg xmlns="http://www.w3.org/2000/svg" width="688" height="308">
  <rect width="688" height="308" fill="#ffd76b"/><circle cx="200" cy="154" r="110" fill="#ff9d4d"/>
  <rect x="360" y="110" width="260" height="90" rx="45" fill="#fff"/></svg>`;

const offer = () =>
  new ADModelEffect({
    adId: 'look',
    name: 'look',
    configKey: 'WrongQuestionBookLinkCourse',
    channel: 'look',
    configValue: { ad_material: [{ url: `data:image/svg+xml,${encodeURIComponent(OFFER)}` }] },
  });

/** Opens a page over a child's wrong-question book. */
export const withBook = (path: string, view: string, { undone = [], done = [], isLost, hasOffer }: Book) =>
  popup({
    path,
    view,
    below: [],
    async before() {
      const sendRequest = async (endpoint: unknown) => {
        if (endpoint === HttpAPI.getForm2TypeData) return formToTypes();
        if (endpoint === HttpAPI.getTopicKnowledgePointData) return knowledgePointClasses();
        if (isLost) throw new Error('no network');
        return { code: 'SUCCESS', data: { undone, done } };
      };
      if (hasOffer) Object.assign(services.ADService, { getEffectADsConfigInfo: async () => [offer()] });
      tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest });
      await ResourceManager.Instance.loadFormulaElements('Prefabs/TopicViews/FormulaElement');
      PVETopicDataManager.Instance.analysisTravelData(travelRows());
      PVETopicDataManager.Instance.parseTitleData(titleRows());
      UserCenter.Instance.init();
      Object.assign(UserCenter.Instance.userModel, { _isUserJoined: true, ucId: 'mei' });
      const book = WrongQuestionSetDataManager.Instance;
      await book.getAndUpdateALlWrongQuestion();
      const [grade] = book.wrongQuestionDoneSetMap.keys();
      const tab = { gradeType: grade === '0' ? 1 : 2, grade: Number(grade) };
      const [row] = rowsOf(book.wrongQuestionDoneSetMap, tab, book.knowledgePointChaptersData);
      book.currentPreviewListConfigItem = row;
    },
  });
