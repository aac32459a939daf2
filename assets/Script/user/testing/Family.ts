import { expect, vi } from 'vitest';
import { Random } from '#curriculum/random';
import type { Backend } from '../../../../server/testing/backend.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { TreasureChestState } from '../../data/levels.ts';
import { travelTable } from '../../data/TravelTable.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { hasWaitingReports } from '../../net/api/Reports.ts';
import { LoginManager } from '../login/LoginManager.ts';
import { boxState, dueBoxes, openBox } from '../progress/treasureBoxes.ts';
import { isSessionComplete } from '../session/session.ts';
import { UserCenter } from '../UserCenter.ts';
import { type Fate, Phone } from './phone.ts';

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;
const MORNING = new Date(2027, 2, 1, 9).getTime();
/** How fast the clocks of the two phones are: the second is a day behind. */
const AHEAD = [120 * MINUTE, -DAY - 150 * MINUTE] as const;
const VISITS = 8;
/** So many visits go by until the backend takes the guest's progress over. */
const LATE = 5;
const PRACTICES = [1, 2];
/** Plays of a practice that are counted. */
const MOST_PLAYS = 3;

const center = UserCenter.Instance;

/** The boxes of a child who has passed the first levels of the map. */
const coinsFor = (levels: number) =>
  travelTable.knowledgeCoin * points().filter((travels) => travels.at(-1)!.idx <= levels).length;
const points = () => [...travelTable.travelCfgsByKnowledgePoint.values()];
const midnight = (time: number) => new Date(time).setHours(0, 0, 0, 0);

/** What a child has played, by nobody's count but the test's. */
class Child {
  /** The best of each travel, by index. */
  readonly stars: Record<number, number> = {};
  /** By travel index and order. */
  readonly plays: Record<string, { practiceCount: number; practiceMaxScore: number }> = {};
  /** Of the workbook, all right. */
  pages = 0;
  /** Midnights. */
  readonly days: number[] = [];
  /** Where it has played last, or gone on to from there: by travel index. */
  place = 1;
  /** What the child has won on each phone: it must find it there again, whatever has arrived. */
  readonly wonOn = new Map<Store, Child['stars']>();

  constructor(
    readonly mobile: string,
    /** By the right clock. */
    private readonly now: () => number,
  ) {}

  get finishedPoints(): number {
    return points().filter((travels) => travels.every(({ idx }) => this.stars[idx])).length;
  }

  /** Days in a row that end today, or yesterday while today is still to come. */
  get streak(): number {
    const last = this.days.at(-1) ?? 0;
    let days = last < midnight(this.now()) - DAY ? 0 : 1;
    while (days && this.days.includes(last - days * DAY)) days++;
    return days;
  }

  practise(idx: number, order: number, score: number): void {
    const { practiceCount, practiceMaxScore } = this.plays[`${idx} ${order}`] ?? {
      practiceCount: 0,
      practiceMaxScore: 0,
    };
    this.plays[`${idx} ${order}`] = {
      practiceCount: Math.min(practiceCount + 1, MOST_PLAYS),
      practiceMaxScore: Math.max(practiceMaxScore, score),
    };
  }

  pass(idx: number, stars: number, phone: Store): void {
    const won = this.wonOn.get(phone) ?? {};
    this.wonOn.set(phone, won);
    for (const record of [this.stars, won]) record[idx] = Math.max(record[idx] ?? 0, stars);
  }

  playToday(): void {
    const today = midnight(this.now());
    if (!this.days.includes(today)) this.days.push(today);
  }
}

/** A phone's own store: all that is left of a game that was closed. */
export class Store extends Map<string, string> {
  get length(): number {
    return this.size;
  }
  key = (index: number) => [...this.keys()][index] ?? null;
  getItem = (key: string) => this.get(key) ?? null;
  setItem = (key: string, value: string) => void this.set(key, value);
  removeItem = (key: string) => void this.delete(key);
}

/**
 * Two children who share two phones for some days, on a network that loses, refuses, doubles and delays what they send.
 * The first begins without an account, and a cousin never gets one; neither phone's clock is right. Every run with the
 * same seed is the same.
 */
export class Family {
  readonly children: readonly [Child, Child];

  private readonly phone: Phone;
  private readonly stores = [new Store(), new Store()];
  private store = this.stores[0]!;
  private visits = 0;
  private visitorsLevels = 0;
  private readonly chance: Random;

  constructor(
    private readonly backend: Backend,
    seed: number,
  ) {
    this.chance = new Random(seed);
    this.phone = new Phone(backend);
    vi.setSystemTime(MORNING);
    const mobile = (child: number) => `136${String(seed * 2 + child).padStart(8, '0')}`;
    const now = () => Date.now() - this.phone.ahead;
    this.children = [new Child(mobile(0), now), new Child(mobile(1), now)];
  }

  /** Afterwards everything has had its chance to arrive. */
  async live(): Promise<void> {
    const { chance } = this;
    const { phone, children, stores } = this;
    const [first] = children;
    this.take(this.store);
    await this.beGuest();
    for (let levels = Math.ceil(chance.next() * 8); levels > 0; levels--) await this.playLevel(first);
    phone.fate = (path) => this.weather(path);
    await this.enter(first);
    for (; this.visits < VISITS; this.visits++) {
      const child = chance.pick(children);
      if (chance.next() < 0.3) await this.takeOver(child);
      else await this.open(chance.pick(stores), child);
      if (chance.next() < 0.3) {
        await this.visit();
        await this.open(chance.pick(stores), child);
      }
      for (let levels = Math.ceil(chance.next() * 6); levels > 0; levels--) {
        await this.playLevel(child);
        if (chance.next() < 0.2) this.fillPage(child);
        if (chance.next() < 0.1) await this.logInElsewhere(child);
        if (chance.next() < 0.2) await this.wake();
      }
      if (chance.next() < 0.5) await this.sleep();
    }
    phone.fate = () => ({});
    for (const store of stores) for (const child of children) await this.settle(store, child);
  }

  /** What a child finds on each of the phones: where it stands, what it can spend, and the boxes that it has to open. */
  async findsOf(child: Child) {
    const finds: { place: number; gold: number; due: string[] }[] = [];
    for (const store of this.stores) {
      await this.settle(store, child);
      const { pveModel, Gold: gold } = center.userModel;
      finds.push({ place: pveModel!.CurrentLevel, gold, due: dueBoxes().sort() });
    }
    return finds;
  }

  /** What the backend has of a child, and what the child sees to spend. */
  async accountOf(child: Child) {
    await this.settle(this.stores[0]!, child);
    for (const place of dueBoxes()) openBox(center.userModel, travelTable.getTravelByPlace(place)!);
    const purse = center.userModel.Gold;
    const account = await this.backend.logIn(child.mobile);
    const user = '/api/varko/user';
    const { kindergarten, primarySchool } = await account.get(`GET ${user}/v3/getPveData`);
    const stars: Child['stars'] = {};
    const plays: Child['plays'] = {};
    for (const { gradeType, travelId, star, practiceData } of [...kindergarten, ...primarySchool]) {
      const idx = travelTable.getTravelIdx(gradeType, travelId)!;
      if (star) stars[idx] = star;
      for (const { order, practiceCount, practiceMaxScore } of practiceData)
        plays[`${idx} ${order}`] = { practiceCount, practiceMaxScore };
    }
    const { consecutiveDays, checkinDates } = await account.get(`POST ${user}/v1/getCheckinData`, {
      size: 30,
    });
    const marked: { flag: boolean; time: number }[] = checkinDates.filter(
      ({ flag }: { flag: boolean }) => flag,
    );
    const reached = await account.get('POST /api/belmira/rest/user/achievement/v1/completedInfo');
    return {
      stars,
      plays,
      days: marked.map(({ time }) => midnight(time)),
      streak: consecutiveDays as number,
      gold: await account.get(`GET ${user}/v1/get/gold`),
      badges: reached.map(({ achievementId }: { achievementId: number }) => achievementId),
      purse,
      boxes: points().filter((travels) => boxState(travels.at(-1)!) === TreasureChestState.Received).length,
    };
  }

  private weather(path: string): Fate {
    const { chance } = this;
    // What the guest brings along matters most when it comes late.
    if (path.endsWith('/sync/data') && this.visits < LATE) return { end: 'refused' };
    return {
      delay: chance.next() < 0.2 ? chance.next() * 3 : 0,
      end: chance.pick([...Array<undefined>(9), 'lost', 'lost', 'doubled', 'busy', 'refused', 'refused']),
    };
  }

  private async beGuest(): Promise<void> {
    center.init();
    void LoginManager.Instance.requestServerLogin();
    await this.phone.until(isSessionComplete);
    await this.phone.placeGuest();
  }

  /** The game is closed in the middle of whatever it does, and opened on one of the phones. */
  private async open(store: Store, child: Child): Promise<void> {
    await this.leave(store);
    await this.enter(child);
  }

  private async leave(store: Store): Promise<void> {
    // What is under way arrives meanwhile.
    await this.goOffline(4);
    vi.setSystemTime(Date.now() + 5 * MINUTE);
    this.take(store);
    center.init();
  }

  private take(store: Store): void {
    const ahead = AHEAD[this.stores.indexOf(store)]!;
    vi.setSystemTime(Date.now() - this.phone.ahead + ahead);
    this.phone.ahead = ahead;
    vi.stubGlobal('localStorage', store);
    this.store = store;
  }

  /** A cousin plays a level without an account on the second phone, and finds there what it has won before. */
  private async visit(): Promise<void> {
    const { phone, stores, chance } = this;
    await this.leave(stores[1]!);
    phone.token = '';
    void LoginManager.Instance.requestServerLogin();
    await phone.until(isSessionComplete, 60);
    const { pveModel, Gold } = center.userModel;
    const idx = ++this.visitorsLevels;
    expect([pveModel!.playerTravelDatas.size, Gold]).toEqual([idx - 1, coinsFor(idx - 1)]);
    void center.savePlayerPVEChallengeData(2, idx, 4, 1, 30);
    for (const place of dueBoxes()) openBox(center.userModel, travelTable.getTravelByPlace(place)!);
    if (chance.next() < 0.5) return;
    // It opens a door that needs an account, and turns back.
    LoginManager.Instance.openNativeLoginPage();
    await phone.until(() => phone.isPageOpen, 60);
    await phone.answerPage(chance.pick(['back', 'guest']));
  }

  /** A child logs in on the phone on which the other has just played. */
  private async takeOver(child: Child): Promise<void> {
    UserCenter.Logout(false);
    await this.enter(child);
  }

  /** No request travels for a whole night. */
  private async sleep(): Promise<void> {
    await this.goOffline(5);
    vi.setSystemTime(Date.now() + DAY);
  }

  private async goOffline(seconds: number): Promise<void> {
    const { phone } = this;
    const { fate } = phone;
    phone.fate = () => ({ end: 'refused' });
    phone.hangUp();
    await phone.play(seconds);
    phone.fate = fate;
  }

  /** Tries until the child is in, and finds its stars. */
  private async enter({ mobile, wonOn }: Child): Promise<void> {
    const { phone, backend } = this;
    const isIn = () => center.isUserLogin() && isSessionComplete();
    // The host hears of an earlier logout first.
    await phone.play(0.5);
    phone.token = (await backend.logIn(mobile)).token;
    void LoginManager.Instance.requestServerLogin();
    await phone.until(() => isIn() || phone.isPageOpen, 60);
    while (!isIn()) {
      if (phone.isPageOpen) await phone.answerPage(mobile);
      await phone.until(() => isIn() || phone.isPageOpen, 60);
    }
    const { failedLoads, userModel } = center;
    if (failedLoads.has('levels')) return;
    for (const [idx, stars] of Object.entries(wonOn.get(this.store) ?? {}))
      expect(userModel.pveModel?.getPlayData(Number(idx))?.star).toBeGreaterThanOrEqual(stars);
  }

  /** The child's next level on the map of this phone, or once more one that it has passed; as the level's end saves it. */
  private async playLevel(child: Child): Promise<void> {
    const { chance } = this;
    const isGuest = !center.isUserLogin();
    const { pveModel: progress, ucId } = center.userModel;
    if (!progress || !isSessionComplete()) return this.enter(child);
    let idx = 1;
    while (progress.isPlayedLevel(idx)) idx++;
    if (idx > 1 && chance.next() < 0.15) idx = Math.ceil(chance.next() * (idx - 1));
    // Having but a look at a level leaves the child where it was.
    progress.CurrentLevel = Math.ceil(chance.next() * idx);
    progress.CurrentLevel = child.place;
    progress.CurrentLevel = idx;
    child.playToday();
    void center.reportFlameRecord();
    if (chance.next() < 0.35 && !isGuest) {
      const [order, score] = [chance.pick(PRACTICES), Math.floor(chance.next() * 6)];
      child.practise(idx, order, score);
      void center.savePlayerPVEPracticeData(score, idx, order, 5 - score, 30);
    } else {
      const stars = Math.ceil(chance.next() * 3);
      child.pass(idx, stars, this.store);
      void center.savePlayerPVEChallengeData(stars, idx, 4, 1, 30);
    }
    child.place = child.stars[idx] ? idx + 1 : idx;
    progress.CurrentLevel = child.place;
    await this.phone.play(chance.next() * 2);
    const [place] = dueBoxes();
    if (!place || ucId !== center.userModel.ucId || chance.next() < 0.5) return;
    openBox(center.userModel, travelTable.getTravelByPlace(place)!);
  }

  private fillPage(child: Child): void {
    if (!center.isUserLogin()) return;
    child.pages++;
    ApiServiceManager.reportBookStatistics(100, 'G1_1_1_1').catch(() => {});
  }

  /** The phone lay there for a while. */
  private async wake(): Promise<void> {
    eventCenter.emit('BackHome', false);
    await this.phone.play(this.chance.next() * 2);
  }

  /** The other phone takes the login over, of which this one hears with its next request. */
  private async logInElsewhere({ mobile }: Child): Promise<void> {
    await this.backend.logIn(mobile);
  }

  /** On a good network, until this phone has nothing more to tell of the child. */
  private async settle(store: Store, child: Child): Promise<void> {
    await this.open(store, child);
    await this.phone.until(() => !hasWaitingReports(), 120);
    await this.phone.play(1);
  }
}
