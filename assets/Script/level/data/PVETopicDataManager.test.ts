/*
 * Runs the real map, question loading and progress model against a mocked network call. Before
 * each test a new PVETopicDataManager and a new PVEModel go into the shared variables and into the
 * places where other code looks them up. A test then fills the map through analysisTravelData,
 * writes play records with played, and checks what map and progress make of them. The map has to
 * be filled before played is called, since records are built from its travels.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { travelRows } from '#curriculum';
import { ALLEVENTENUM } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { GradeType } from '../../data/grades.ts';
import { TravelState } from '../../data/levels.ts';
import { services } from '../../data/services.ts';
import { PlayerSingleTravelData, type PracticeRecord } from '../../data/storage/PlayerSingleTravelData.ts';
import { installTravelTable } from '../../data/TravelTable.ts';
import { silence } from '../../data/testing/silence.ts';
import { HttpAPI } from '../../net/transport/HttpAPI.ts';
import { NetworkModuleBase } from '../../net/transport/NetworkModuleBase.ts';
import { tumi } from '../../net/tumi.ts';
import { PVEModel } from '../../user/progress/PVEModel.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVETopicDataManager } from './PVETopicDataManager.ts';

const { preSchool, schoolAge } = GradeType;
/**
 * The only way to the backend in these tests. Its calls are counted and its answers queued, so it
 * is reset before each test.
 */
const send = vi.fn<NetworkModuleBase['sendRequest']>();
let map: PVETopicDataManager;
let progress: PVEModel;

/** Travels of the knowledge points given, a letter each. */
const rowsOf = (points: string, gradeType = schoolAge) =>
  [...points].map((point, i) => ({
    ...travelRows()[0]!,
    travelId: i + 11,
    gradeType,
    knowledgePointId: point.charCodeAt(0),
  }));

/**
 * The score doubles as the number of right answers, while one wrong answer and 10 seconds are
 * fixed. The sums in the study report test rest on these values.
 */
const practice = (order: number, score: number, count = 1): PracticeRecord => ({
  order,
  practiceCount: count,
  practiceMaxScore: score,
  correctQuestionNumber: score,
  incorrectQuestionNumber: 1,
  timeCost: 10,
});

/**
 * Needs a travel at idx. It writes a whole record under that idx, so a second call replaces the
 * first together with its practices. The challenge itself counts 9 right answers, 1 wrong one and
 * 60 seconds.
 */
function played(idx: number, star: number, practices: PracticeRecord[] = [], time = ''): void {
  const { travelId, gradeType } = map.getTravelByIdx(idx)!;
  const record = new PlayerSingleTravelData(travelId, idx, 1, 0, star, 9, 1, 60, practices, gradeType, time);
  progress.playerTravelDatas.set(idx, record);
}

beforeEach(() => {
  silence();
  for (const level of ['log', 'debug', 'warn'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  // Only sendRequest is replaced; everything else on the network object is the real class.
  tumi.network = Object.assign(new NetworkModuleBase(), { sendRequest: send });
  send.mockReset();
  UserCenter.Instance.init();
  progress = new PVEModel();
  // The model in the variable must be the very one the user model holds, or records written by
  // played would not reach code that goes through UserCenter.
  UserCenter.Instance.userModel.pveModel = progress;
  map = new PVETopicDataManager();
  // Importing the manager has already registered its singleton here and as the travel table. Both
  // registrations must be replaced, or other code would look at a different map than the test.
  services.PVETopicDataManager = map;
  installTravelTable(map);
});
afterEach(() => vi.restoreAllMocks());

describe('the level map', () => {
  it('finds all of the curriculum again', () => {
    map.analysisTravelData(travelRows());
    expect(map.getMaxTravelIdx()).toBe(travelRows().length);
    expect([...map.grades]).toEqual([1, 2, 3, 4]);
    travelRows().forEach((row, i) => {
      const travel = map.getTravelByTravelID(row.gradeType, row.travelId)!;
      // Map indexes follow the order of the rows and start at 1, not 0.
      expect(travel).toMatchObject({ ...row, idx: i + 1 });
      const points = map.getKnwoledgeList(map.getGradeByGrade(row.gradeType, row.gradeId), row.unitId);
      expect(points?.get(row.knowledgePointId)?.knowledgePointName).toBe(row.knowledgePointName);
      expect(map.getGradeNameByGrade(row.gradeType, row.gradeId)).toBe(row.gradeName);
    });
  });

  it('is asked for again as long as there is none, and never twice at a time', async () => {
    send.mockRejectedValueOnce('SERVER_ERROR').mockResolvedValue(travelRows());
    // The second call gets the promise that the first one left in loading, so a single rejected
    // request answers both with false.
    expect(await Promise.all([map.init(), map.init()])).toEqual([false, false]);
    expect([map.getTravelByIdx(1), map.getIsUnlockedByTravelId(1)]).toEqual([undefined, false]);
    // Elements are evaluated in order, so the calls are counted after both loads. The first load
    // sends request number 2; the next finds travels in the map and sends nothing.
    expect([await map.init(), await map.init(), send.mock.calls.length]).toEqual([true, true, 2]);
  });

  it('opens a travel after a star on the one before it, and the first of a knowledge point at once', () => {
    map.analysisTravelData(rowsOf('AABBA'));
    // The order counts within a knowledge point even when its travels are apart: the fifth travel
    // is the third of A.
    expect([1, 2, 3, 4, 5].map((idx) => map.getTravelByIdx(idx)!.knowledgePointOrder)).toEqual([
      1, 2, 1, 2, 3,
    ]);
    // Travel 1 has a good practice but no star in its challenge, which must not open travel 2.
    played(1, 0, [practice(1, 9)]);
    played(4, 1);
    // The argument is a map index; the travel ids here start at 11. Travel 5 is open because of
    // the star on travel 4, its neighbour on the map, although that belongs to B. Travel 4 stays
    // closed despite its own star, as travel 3 has none. Indexes 0 and 6 lie outside the map.
    expect([0, 1, 2, 3, 4, 5, 6].map((idx) => map.getIsUnlockedByTravelId(idx))).toEqual([
      false,
      true,
      false,
      true,
      false,
      true,
      false,
    ]);
    // A star outweighs the lock: travel 4 is at Stage3 though the check above calls it closed.
    expect([2, 3, 4, 5].map((idx) => progress.getTravelState(idx))).toEqual([
      TravelState.Locked,
      TravelState.Unlocked,
      TravelState.Stage3,
      TravelState.Unlocked,
    ]);
    // 65 and 66 are the character codes of A and B, which rowsOf uses as knowledge point ids.
    expect([65, 66].map((id) => map.getHaveCompletedKnowledgePointCountById([id]))).toEqual([0, 1]);
    played(3, 1);
    // No travel has the id 67, and a knowledge point without travels doesn't count as done.
    expect([65, 66, 67].map((id) => map.isAllDoneKnowledgePoint(id))).toEqual([false, true, false]);
  });

  // The map stays empty here, so the order and names of grades can't depend on loaded travels.
  it('knows the grades around a grade', () => {
    const grades = [
      [preSchool, 1],
      [schoolAge, 1],
      [schoolAge, 2],
      [schoolAge, 3],
    ] as const;
    grades.forEach(([gradeType, gradeId], i) => {
      // The default steps in for undefined too: key(grades[-1]) would give the current grade
      // instead of nothing. Hence the checks on i at both ends below.
      const key = (grade = grades[i]) => grade && { gradeType: grade[0], gradeId: grade[1] };
      expect(map.getPreviousGrade(gradeType, gradeId)).toEqual(i ? key(grades[i - 1]) : undefined);
      expect(map.getNextGrade(gradeType, gradeId)).toEqual(i < 3 ? key(grades[i + 1]) : undefined);
      expect(map.getGradeByGradeChinese(gradeType, gradeId)).toBe(
        ['幼儿园', '一年级', '二年级', '三年级'][i],
      );
      expect(map.getGradeByGradeTypeAndId(gradeType, gradeId)).toBe(i + 1);
    });
    expect(map.getGradeByGradeChinese(schoolAge, 4)).toBe('');
  });

  it('reports what was learnt once a knowledge point’s last travel is asked for', () => {
    map.analysisTravelData(rowsOf('AAB'));
    played(1, 2, [practice(1, 8), practice(2, 7)]);
    map.checkStudyReport(map.getTravelByIdx(2)!);
    // The challenge and both practices add up: 9 + 8 + 7 right, 1 + 1 + 1 wrong and 60 + 10 + 10
    // seconds. Travel 2 has no record and adds no item.
    expect(map.studyReport).toMatchObject([
      { travelId: 11, correctQuestionNumber: 24, incorrectQuestionNumber: 3, timeCost: 80 },
    ]);
    // Travel 1 isn't the last of its knowledge point, so asking for it also clears the earlier
    // report.
    map.checkStudyReport(map.getTravelByIdx(1)!);
    expect(map.studyReport).toEqual([]);
    // The same record now belongs to a travel that repeats another knowledge point, which keeps it
    // out of the report.
    map.analysisTravelData(rowsOf('AAB').map((row, i) => ({ ...row, repeats: i === 0 ? 1 : undefined })));
    map.checkStudyReport(map.getTravelByIdx(2)!);
    expect(map.studyReport).toEqual([]);
  });
});

describe('the questions of a level', () => {
  const row = (topic: string, answer: unknown = 3) => ({
    topicId: 5,
    topic,
    answer,
    typeId: 1,
    chapterName: '加',
  });

  it('become topics of their travel', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    map.analysisTravelData(rowsOf('A', preSchool));
    const travel = map.getTravelByIdx(1)!;
    // The row with a null answer is dropped, so three rows make two topics.
    send.mockResolvedValue([row('1+2=?'), row('1+2=?,b,c', '3'), row('1+2=?', null)]);
    const topics = await map.getTopics(travel, 2);
    const { travelId, chapterId, unitId } = travel;
    // A preschool travel asks for 5 questions. Further arguments of the call are left unchecked.
    expect(send.mock.lastCall?.slice(0, 2)).toEqual([
      HttpAPI.getTopicData,
      { chapterId, position: 2, size: 5, strategy: 'random', travelId },
    ]);
    expect(topics.map((topic) => [topic.topic, topic.performTopic, topic.nativeTopic])).toEqual([
      ['1+2=?', undefined, '1+2=?'],
      ['1+2=?', 'b', '1+2=?,b,c'],
    ]);
    // The number 3 comes out as the text '3'. Unit and chapter are taken from the travel, as the
    // row carries neither.
    const fields = { answer: '3', titleId: -1, wrongQuestionServerId: 1, doneAnswer: '', unit: unitId };
    expect(topics[0]).toMatchObject({ ...fields, chapter: chapterId, type: 1 });
  });

  it('are those asked for last, whatever answer comes last', async () => {
    map.analysisTravelData(rowsOf('AA'));
    const [first, second] = [map.getTravelByIdx(1)!, map.getTravelByIdx(2)!];
    // Holds the resolver of each request in the order of sending, so the test decides which answer
    // arrives first.
    const answers: ((rows: object[]) => void)[] = [];
    send.mockImplementation(() => new Promise((resolve) => answers.push(resolve as () => void)));
    const asked = [map.preloadCurrentTravelTopic(first, 1), map.preloadCurrentTravelTopic(second, 1)];
    // Matches the request for the second travel that is still on its way, so it waits for that one
    // and sends none of its own.
    const starting = map.getLevelTopics(second, 1);
    answers[1]!([row('second')]);
    // The older answer arrives last. Its list is no longer the one in cachedTopicData, so it must
    // not overwrite the newer questions.
    answers[0]!([row('first')]);
    await Promise.all(asked);
    expect(map.cachedTopicData.map(({ topic }) => topic)).toEqual(['second']);
    expect([await starting, await map.getLevelTopics(second, 1)]).toEqual([
      map.cachedTopicData,
      map.cachedTopicData,
    ]);

    const late = map.preloadCurrentTravelTopic(first, 2);
    // A new list, even an empty one, cancels the running request, because the cache is compared by
    // identity and not by content.
    map.cachedTopicData = [];
    answers[2]!([row('late')]);
    await late;
    expect(map.cachedTopicData).toEqual([]);
    // The cancelled request can't serve this level, so a fourth one goes out at once, before any
    // await. Nobody answers it, which is why the result isn't awaited.
    void map.getLevelTopics(first, 2);
    expect(answers).toHaveLength(4);
  });
});

describe('the child on the map', () => {
  // Serves as the event target as well, so targetOff can remove all listeners by it. It is emptied
  // in place to stay the same object.
  const heard: unknown[] = [];
  beforeEach(() => {
    heard.length = 0;
    const { FocusLevelButton, UnfocusLevelButton, EnterNewGrade } = ALLEVENTENUM;
    for (const event of [FocusLevelButton, UnfocusLevelButton, EnterNewGrade])
      eventCenter.on(event, (idx?: number) => heard.push([event, idx]), heard);
  });
  afterEach(() => eventCenter.targetOff(heard));

  it('moves on when the challenge is passed, also into the next grade', () => {
    // Both travels get the id 11; only the grade type tells them apart.
    map.analysisTravelData([...rowsOf('A', preSchool), ...rowsOf('B')]);
    progress.addCurrentLevel();
    expect([progress.CurrentLevel, heard]).toEqual([1, []]);
    played(1, 1);
    progress.addCurrentLevel();
    expect(heard).toEqual([
      ['UnfocusLevelButton', 1],
      ['FocusLevelButton', 2],
      ['EnterNewGrade', undefined],
    ]);
    // There is no third travel, so the level stays at 2 and no event follows.
    progress.updateCurrentLevel(3);
    expect([progress.CurrentLevel, heard.length]).toEqual([2, 3]);
  });

  it('remembers how the entered travel was, over all levels of one visit', () => {
    map.analysisTravelData(rowsOf('A'));
    progress.initSnapshoot();
    played(1, 0, [practice(1, 7)]);
    progress.updateSnapshoot();
    expect(progress.snapshoot).toMatchObject({ done: true, firstDone: false });
    // Replaces the whole record, so practice 1 has to be listed again. beforeState still dates
    // from initSnapshoot, not from the update in between.
    played(1, 0, [practice(1, 8), practice(2, 0, 3)]);
    progress.updateSnapshoot();
    const { Unlocked, Stage2 } = TravelState;
    expect(progress.snapshoot).toMatchObject({ beforeState: Unlocked, afterState: Stage2, firstDone: true });
    // Starts a new visit: the state reached so far becomes beforeState, and with nothing played
    // since, firstDone is false again.
    progress.initSnapshoot();
    progress.updateSnapshoot();
    expect(progress.snapshoot).toMatchObject({ beforeState: Stage2, done: true, firstDone: false });
  });

  it('played last where the latest readable time is, the first of equals', () => {
    map.analysisTravelData(rowsOf('AAAAA'));
    expect(progress.getLatestPlayedTravel()).toBeUndefined();
    // The first and last can't be read as times and are passed over. Travels 3 and 4 share the
    // latest one, and the lower index wins, even though travel 3 has no star.
    const times = ['?', '2027-01-02 10:00:00', '2027-01-10 09:00:00', '2027-01-10 09:00:00', ''];
    times.forEach((time, i) => void played(i + 1, i % 2, [practice(1, 1)], time));
    expect(progress.getLatestPlayedTravel()?.idx).toBe(3);
    expect(progress.getPlayTotalLevelCount()).toBe(9);
  });
});
