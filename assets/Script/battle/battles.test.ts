import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { afterBattle, type Position } from '#curriculum/packaged/ladder';
import { Random } from '#curriculum/random';
import { director } from '#engine';
import { Backend, freshDatabase } from '../../../server/testing/backend.ts';
import { UIManager } from '../app/layers/UIManager.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { travelTable } from '../data/TravelTable.ts';
import { setRandomSource } from '../data/tools/random.ts';
import { ApiServiceManager } from '../net/ApiServiceManager.ts';
import { hasWaitingReports } from '../net/api/Reports.ts';
import { LoginManager } from '../user/login/LoginManager.ts';
import { isSessionComplete } from '../user/session/session.ts';
import { Phone } from '../user/testing/phone.ts';
import { UserCenter } from '../user/UserCenter.ts';
import { PVPBattlePopup } from './king/PVPBattlePopup.ts';
import { PVPGameManager } from './PVPGameManager.ts';
import { PVPTopicCreateManager } from './questions/PVPTopicCreateManager.ts';
import type { CardBattle } from './table/CardBattle.ts';
import { answer, loadBattles, openKingBattle, openMonsterBattle } from './testing/playBattle.ts';

/** More of them: BATTLES=1000 npx vitest run assets/Script/battle/battles */
const BATTLES = Number(process.env.BATTLES ?? 12);
/** So many fit into a child's day. */
const A_DAY = 12;
/** By then a battle is stuck. */
const MOST_ACTS = 400;

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);

beforeAll(loadBattles);
beforeEach(() => {
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
});
afterAll(async () => {
  setRandomSource();
  vi.useRealTimers();
  await backend.store.close();
  await database.stop();
});

/** Answers, taps anywhere, wants out, changes its mind, and puts the phone away. */
async function fidget(phone: Phone, battle: CardBattle, random: Random, pause: number): Promise<void> {
  const { stage } = phone;
  const mood = random.next();
  if (isOpen('Dialog')) {
    await phone.play(0.6);
    await stage.tap(mood < 0.1 ? 'btn_negative' : 'btn_positive');
  } else if (mood < 0.75) await answer(stage, battle, random.next() < 0.7);
  else if (mood < 0.95) await stage.tap({ x: random.next() * 768, y: random.next() * director.height });
  else if (mood < 0.98) await stage.tap('BackBtn');
  else {
    director.events.emit('hide');
    director.events.emit('show');
  }
  await phone.play(random.next() * pause);
}

/** Lets the phone play on until the answer is there. */
async function ask<T>(phone: Phone, asked: Promise<T>): Promise<T> {
  let isThere = false;
  void asked.finally(() => {
    isThere = true;
  });
  await phone.until(() => isThere);
  return asked;
}

/** Plays a battle, and gives whether it came to its end, or could begin at all. */
async function playThrough(phone: Phone, battle: CardBattle, random: Random): Promise<boolean> {
  if (battle.gameEnd) return false;
  const pause = random.pick([1, 3, 9]);
  let acts = 0;
  for (; !battle.gameEnd && battle.isValid && acts < MOST_ACTS; acts++)
    await fidget(phone, battle, random, pause);
  expect(acts).toBeLessThan(MOST_ACTS);
  return battle.gameEnd;
}

/** Children with bad networks play so many battles; `play` gets each child's phone and its number of battles. */
async function children(
  seed: string,
  play: (phone: Phone, battles: number, random: Random) => Promise<void>,
) {
  const random = new Random(seed);
  setRandomSource(() => random.next());
  for (let left = BATTLES, child = 0; left > 0; left -= A_DAY, child++) {
    const phone = new Phone(backend);
    phone.token = (await backend.logIn(`139${String(child).padStart(8, '0')}`)).token;
    UserCenter.Instance.init();
    void LoginManager.Instance.requestServerLogin();
    await phone.until(isSessionComplete);
    // The backend counts a battle though nobody hears of it.
    phone.fate = (path) => (random.next() < 0.3 ? { end: /report/.test(path) ? 'lost' : 'refused' } : {});
    await play(phone, Math.min(left, A_DAY), random);
  }
}

async function reportsArrived(phone: Phone): Promise<void> {
  phone.fate = () => ({});
  await phone.until(() => !hasWaitingReports(), 200);
}

it(
  `${BATTLES} king battles end, and each counts once, whatever the child and the network do`,
  () =>
    children('kings', async (phone, battles, random) => {
      let place: Position = { rank: '新秀青铜', level: 3, star: 3 };
      let ended = 0;
      for (let i = 0; i < battles; i++) {
        PVPBattlePopup.TestDamage = random.next() < 0.9;
        UIManager.Instance.clearAllLayerView();
        const battle = await openKingBattle(phone);
        if (!(await playThrough(phone, battle, random))) continue;
        ended++;
        place = afterBattle(place, battle.AICurBloodValue <= 0);
        await phone.until(() => isOpen('PVPBattleResultPopup'), 20);
      }

      await reportsArrived(phone);
      await ask(phone, UserCenter.Instance.initPVPData());
      const { DanLevel, DanStar } = UserCenter.Instance.userModel.pvpModel;
      const used = 20 - (await ask(phone, PVPGameManager.Instance.getLeftTickets(true)));
      expect({ DanLevel, DanStar, used }).toEqual({
        DanLevel: place.level,
        DanStar: place.star,
        used: ended,
      });
    }),
  3_600_000,
);

it(
  `${BATTLES} monster battles end, and the best stars of each are kept`,
  () =>
    children('monsters', async (phone, battles, random) => {
      const best = new Map<number, number>();
      for (let i = 0; i < battles; i++) {
        const picker = PVPTopicCreateManager.Instance;
        picker.currentTravel = travelTable.getTravelByIdx(random.pick([3, 60, 90]));
        picker.AIAnswerSpeed = random.pick([4, 9]);
        UIManager.Instance.clearAllLayerView();
        const battle = await openMonsterBattle(phone);
        if (!(await playThrough(phone, battle, random))) continue;
        await phone.until(() => isOpen('PVEResultView'), 20);
        const id = battle.CurrentKnowledgePoint;
        best.set(id, Math.max(best.get(id) ?? 0, battle.calculateStarRank()));
      }

      await reportsArrived(phone);
      const kept = await ask(phone, ApiServiceManager.requestKingLevelData());
      expect(new Map(kept.map(({ knowledgePointId, star }) => [knowledgePointId, star]))).toEqual(best);
    }),
  3_600_000,
);
