/** What one rule of the configuration platform answers. */
export interface Rule {
  adId: string;
  name: string;
  configKey: string;
  channel: string;
  configValue: Record<string, unknown>;
}

/** Coins in the treasure box at the end of a knowledge point. */
export const knowledgeCoin = 300;

/** The present quarter of the year, in China: the rescue of birds goes on from one to the next. */
function quarter() {
  const month = new Date(Date.now() + 8 * 3_600_000);
  const begin = (quarters: number) =>
    Date.UTC(month.getUTCFullYear(), 3 * (Math.floor(month.getUTCMonth() / 3) + quarters)) - 8 * 3_600_000;
  const text = (time: number) => new Date(time).toISOString();
  return { startTime: text(begin(0)), endTime: text(begin(1) - 1000) };
}

/**
 * The settings that can change without a new game, by key; a key without rules leaves the game with what it brought.
 * Single values are texts, since the game reads numbers and lists out of texts.
 */
const values: Record<string, Record<string, unknown>[]> = {
  BusinessFunctionSwitch: [{ isEnable: true, businessFunctionNames: ['Flame'] }],
  AntiAddictionTime: [{ value: '30' }],
  KnowledgeCoin: [{ value: String(knowledgeCoin) }],
  StudyReportLevel: [{ value: '95,85,70,0' }],
  UpdateTheAnnouncement: [{ value: '[]' }],
  get Activity() {
    return [
      {
        activityKey: 'SEVEN_MISSION_INCENTIVES',
        startTime: '2026-01-01T00:00:00+08:00',
        endTime: '2036-01-01T00:00:00+08:00',
        duration: 7,
      },
      {
        activityKey: 'SAVE_BIRD',
        ...quarter(),
        duration: 0,
      },
    ];
  },
  // Packaged tables take the place of these files.
  PVPTopicGrade1: [],
  PVPTopicGrade2: [],
  PVPTopicGrade3: [],
  PVPChapterList: [],
  PVEAllTeachingTravel: [],
  BookPrint: [],
  HotUpdate: [],
};

/** What is advertised, by position: none is running. Every child gets to each of them, so each asks for a parent. */
export const offers: Record<string, Record<string, unknown>[]> = {
  HomePageAD: [],
  WrongQuestionBookLinkCourse: [],
  WrongQuestionPractiseAD: [],
  CompoundADBanner: [],
  CompoundADLinkCourse: [],
  CompoundADVideo: [],
  CompoundADGZH: [],
  DudeVedurAVA: [],
  ParentCenterBottomAD: [],
};

function valuesOf(configKey: string) {
  if (Object.hasOwn(offers, configKey))
    return offers[configKey]!.map((offer) => ({ ...offer, parents_verification_if: true }));
  return Object.hasOwn(values, configKey) ? values[configKey]! : [];
}

export const rulesOf = (configKey: string): Rule[] =>
  valuesOf(configKey).map((configValue, i) => ({
    adId: `${configKey}-${i + 1}`,
    name: configKey,
    configKey,
    channel: 'default',
    configValue,
  }));
