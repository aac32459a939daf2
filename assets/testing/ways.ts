/*
 * Describes what a child can do from the map, each way with its preparation, its door, its end and
 * its proof. `enter` and `isOver` look at the running game, while `isKept` asks the server through
 * the account, so a win that is only shown on the screen doesn't count. The places are taken from
 * the curriculum when the module loads: `PLACE` is where the child stands, and `FINISHED` holds
 * the travels that `finishKnowledgePoint` reports as done before it.
 */
import { topicsOf, travelRows } from '#curriculum';
import { travels } from '#curriculum/travels';
import { director } from '#engine';
import type { Child as Account } from '../../server/testing/backend.ts';
import { PVPBattlePopup } from '../Script/battle/king/PVPBattlePopup.ts';
import { PVEBattlePopup } from '../Script/battle/monsters/PVEBattlePopup.ts';
import { TreasureChestState } from '../Script/data/levels.ts';
import { registered } from '../Script/data/services.ts';
import { PageHomeNewLevelButton } from '../Script/home/map/pieces/PageHomeNewLevelButton.ts';
import { PageHomeNewPVEBattle } from '../Script/home/map/pieces/PageHomeNewPVEBattle.ts';
import { PageHomeNewTreasureBox } from '../Script/home/map/pieces/PageHomeNewTreasureBox.ts';
import { QuestionControllerBase } from '../Script/level/play/QuestionControllerBase.ts';
import { ApiServiceManager } from '../Script/net/ApiServiceManager.ts';
import { RatingGradeItemNew } from '../Script/placement/flow/RatingGradeItemNew.ts';
import { RatingStarPointItemNew } from '../Script/placement/flow/RatingStarPointItemNew.ts';
import { isSessionComplete } from '../Script/user/session/session.ts';
import { settingEntries } from '../Script/user/settings/settingEntries.ts';
import { UserCenter } from '../Script/user/UserCenter.ts';
import type { Child } from './Child.ts';

const USER = '/api/varko/user';
/** Where the child stands: the knowledge point before it is finished. */
const [PLACE, FINISHED] = placeAfterKnowledgePoint();

/** Something that a child does, from the map and back to it. */
export interface Way {
  /** The child hasn't been placed yet. */
  isNew?: boolean;
  /** What the account brings along. */
  prepare?(account: Account): Promise<unknown>;
  /** Opens the next door on the way there, which `goOn` doesn't find. */
  enter(child: Child): Promise<unknown>;
  /** The child has done its part: from now on all comes by itself. */
  isOver(): unknown;
  /** True when the account has what was won. */
  isKept(account: Account): Promise<boolean>;
}

const get = (account: Account, path: string) => account.get(`GET ${USER}/${path}`);
/**
 * Without a scene the list is empty, so `find` and `some` simply find nothing.
 */
const all = <T>(type: new (...given: never[]) => T) =>
  (director.scene?.getComponentsInChildren(type as never) ?? []) as T[];
/**
 * In a level of 10 questions, this is false while 9 have been asked and also while the tenth waits
 * for its answer.
 */
const isLastSolved = () =>
  all<QuestionControllerBase>(QuestionControllerBase as never).some(
    (game) => game.asked.length === game.levelTopic.length && game.asked.at(-1)?.state,
  );

export const ways: Readonly<Record<string, Way>> = {
  'a level': {
    enter: (child) => child.tapIn(all(PageHomeNewLevelButton).find(({ _isFocused }) => _isFocused)),
    isOver: isLastSolved,
    // The focused button is expected to be that of `PLACE`, so its travel has to turn up among the
    // account's.
    isKept: async (account) => {
      const { primarySchool } = await get(account, 'v3/getPveData');
      return primarySchool.some(({ travelId }: { travelId: number }) => travelId === PLACE.travelId);
    },
  },
  'a king battle': {
    // Made to be called again: while `StartPlay` isn't in reach, the tap goes to `PVPPage`, and a
    // later call finds the button behind that door.
    enter: async (child) => (await child.tap('StartPlay')) || child.tap('PVPPage'),
    isOver: () =>
      all(PVPBattlePopup).some((battle) => battle.AICurBloodValue <= 0 && battle.AIShowBloodValue),
    isKept: async (account) => (await get(account, 'v2/getPvpData')).winningStreak > 0,
  },
  'a monster battle': {
    prepare: finishKnowledgePoint,
    // Takes the first cave with a button in reach, not merely the first on the map.
    enter: (child) => child.tapIn(all(PageHomeNewPVEBattle).find((cave) => child.reaches(cave.node))),
    isOver: () => all(PVEBattlePopup).some((battle) => battle.AICurIndex === 6 && battle.gameEnd),
    isKept: async (account) => (await get(account, 'v1/getKingLevelData')).length > 0,
  },
  'a badge': {
    // Reported directly, without a tap. The child has no part in it, so `isOver` is true from the
    // start and only the gold on the server tells.
    enter: async () => void ApiServiceManager.reportGuideStage(0, 6, '加法'),
    isOver: () => true,
    isKept: async (account) => (await get(account, 'v1/get/gold')) >= 100,
  },
  'a treasure box': {
    prepare: finishKnowledgePoint,
    enter: (child) =>
      child.tapIn(all(PageHomeNewTreasureBox).find(({ _state }) => _state === TreasureChestState.Available)),
    isOver: () => all(PageHomeNewTreasureBox).every(({ _state }) => _state !== TreasureChestState.Available),
    isKept: async (account) => (await get(account, 'v1/get/gold')) >= 300,
  },
  'the day’s flame': {
    enter: async () => {
      // Not awaited: `isOver` watches for the flame to be handled. The popup is asked for by hand,
      // and nothing happens if no main scene is registered.
      void UserCenter.Instance.reportFlameRecord();
      registered.MainScene?.Instance?.checkFlamePopup();
    },
    isOver: () => !UserCenter.Instance.userModel.flameModel.hasUnhandledOfToday(),
    isKept: async (account) =>
      (await account.get(`POST ${USER}/v1/getCheckinData`, { size: 7 })).consecutiveDays === 1,
  },
  'the book’s practice': {
    prepare: (account) =>
      account.get(`POST ${USER}/wrongQuestionSet/report`, { wrongBookReqs: wrongQuestions() }),
    enter: async (child) => (await child.tap('GoBtn')) || child.tap('WrongQuestionSet'),
    isOver: isLastSolved,
    // Both questions reported in `prepare` have to be gone from the undone ones.
    isKept: async (account) => (await get(account, 'wrongQuestionSet/v2/getAll')).undone.length === 0,
  },
  'the placement test': {
    isNew: true,
    // From the map it can be taken again.
    enter: async (child) => {
      // Each call takes those steps whose pieces are there; `tapIn` passes over a missing one.
      // From the map the first tap is on `ParentsCenterPage`, elsewhere only after `RatingBtn` was
      // found.
      if (child.isHome || (await child.tap('RatingBtn'))) await child.tap('ParentsCenterPage');
      await child.tapIn(all(RatingGradeItemNew).at(-1));
      await child.tapIn(all(RatingStarPointItemNew).find(({ node }) => node.name === 'ButtonRatingTest'));
    },
    isOver: isLastSolved,
    isKept: async (account) => (await get(account, 'v4/getRatingData')).gradeId > 1,
  },
  'a logout and a login': {
    enter: async () => settingEntries.LogoutBtn!.open(director.canvas!),
    isOver: () => !isSessionComplete(),
    // Nothing is won here that the server could keep.
    isKept: async () => true,
  },
};

/** The first places of a grade behind a finished knowledge point, and the travels of that. */
function placeAfterKnowledgePoint() {
  // With knowledge points A, A, A, B the place is the fourth row and the first three are finished.
  // This needs rows in the order of play and at least two knowledge points. It is called further
  // up while the module loads, which works for a function declaration but not for a `const`.
  const rows = travelRows().filter((row) => row.gradeType === 2 && row.gradeId === 1);
  const [first] = rows;
  const place = rows.find((row) => row.knowledgePointId !== first!.knowledgePointId)!;
  return [place, rows.slice(0, rows.indexOf(place))] as const;
}

async function finishKnowledgePoint(account: Account): Promise<void> {
  const figures = { star: 3, correctQuestionNumber: 10, incorrectQuestionNumber: 0, timeCost: 30 };
  for (const { gradeType, travelId } of FINISHED) {
    // Only the last travel earns the box; the reports go one by one, in the order of play.
    const earnsBox = travelId === FINISHED.at(-1)!.travelId;
    await account.get(`POST ${USER}/v2/reportPveData`, { gradeType, travelId, ...figures, earnsBox });
  }
}

/**
 * Only these three fields: `starts.ts` sends the object as it is, as an account's rating data.
 */
export const place = { gradeType: PLACE.gradeType, gradeId: PLACE.gradeId, travelId: PLACE.travelId };

function wrongQuestions() {
  const { chapterId, travelId } = travels.find(({ type }) => type === 1)!.row;
  // At most two questions, with numbers turned into strings for the report.
  return topicsOf({ chapterId, travelId, position: 1, size: 2 }, 'book')
    .slice(0, 2)
    .map(({ topic, answer, topicId }) => ({
      topic,
      answer: String(answer),
      topicId: String(topicId),
      chapter: String(chapterId),
      type: '1',
    }));
}
