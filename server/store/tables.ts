/** Times are milliseconds since 1970; flags are 0 or 1; `…Json` columns hold JSON text. */
export interface Tables {
  account: AccountTable;
  session: SessionTable;
  verifyCode: VerifyCodeTable;
  attempt: AttemptTable;
  receipt: ReceiptTable;
  document: DocumentTable;
  travel: TravelTable;
  kingLevel: KingLevelTable;
  wrongQuestion: WrongQuestionTable;
  checkin: CheckinTable;
  task: TaskTable;
  achievement: AchievementTable;
  season: SeasonTable;
  message: MessageTable;
  sheet: SheetTable;
}

export interface AccountTable {
  id: string;
  mobile: string;
  name: string;
  headUrl: string;
  gold: number;
  /** Every coin ever gained, spent or not. */
  goldGained: number;
  diamonds: number;
  createdAt: number;
  /** The first entry into the game. */
  joinedAt: number | null;
}

export interface SessionTable {
  tokenHash: string;
  accountId: string;
  createdAt: number;
  expiresAt: number;
  /** The account has since logged in somewhere else. */
  displaced: number;
}

export interface VerifyCodeTable {
  mobile: string;
  codeHash: string;
  sentAt: number;
  expiresAt: number;
  failures: number;
}

/** Counts what is allowed only so often within a time. */
export interface AttemptTable {
  name: string;
  startedAt: number;
  count: number;
}

/** The answer of a request that must not take effect twice. */
export interface ReceiptTable {
  accountId: string;
  requestId: string;
  answerJson: string;
  createdAt: number;
}

/** Small records of a child that are read and written whole: settings, guides, placement… */
export interface DocumentTable {
  accountId: string;
  name: string;
  bodyJson: string;
}

export interface TravelTable {
  accountId: string;
  gradeType: number;
  travelId: number;
  star: number;
  travelJson: string;
}

export interface KingLevelTable {
  accountId: string;
  knowledgePointId: number;
  star: number;
  correctQuestionNumber: number;
  incorrectQuestionNumber: number;
  timeCost: number;
  createTime: number;
  updateTime: number;
}

export interface WrongQuestionTable {
  accountId: string;
  /** Counts up within one child's book. */
  id: number;
  /** What makes two reports the same question. */
  questionKey: string;
  questionJson: string;
  createTime: number;
  updateTime: number;
  doneAnswer: string | null;
  doneTime: number | null;
}

export interface CheckinTable {
  accountId: string;
  /** Days since 1970 in the children's time zone. */
  day: number;
  time: number;
}

export interface TaskTable {
  accountId: string;
  source: string;
  taskKey: string;
  taskJson: string;
  score: number;
  finishTime: number;
}

export interface AchievementTable {
  accountId: string;
  achievementId: number;
  reachedAt: number;
  received: number;
}

/** One child's king battles in one season. */
export interface SeasonTable {
  accountId: string;
  season: number;
  recordJson: string;
  updateTime: number;
}

/** Logs and complaints that were sent in, for people to read. */
export interface MessageTable {
  id: string;
  kind: 'log' | 'feedback';
  accountId: string | null;
  sentAt: number;
  bodyJson: string;
}

/** What lies on a printed sheet, as long as somebody may still fill it in. */
export interface SheetTable {
  code: string;
  exercisesJson: string;
}
