import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { afterBattle, type Position } from '#curriculum/packaged/ladder';
import { Random } from '#curriculum/random';
import { director } from '#engine';
import { Backend, freshDatabase } from '../../../../server/testing/backend.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { setRandomSource } from '../../data/tools/random.ts';
import { hasWaitingReports } from '../../net/api/Reports.ts';
import { LoginManager } from '../../user/login/LoginManager.ts';
import { isSessionComplete } from '../../user/session/session.ts';
import { Phone } from '../../user/testing/phone.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { PVPGameManager } from '../PVPGameManager.ts';
import { answer, loadKingBattle, openKingBattle } from '../testing/playKing.ts';
import { PVPBattlePopup } from './PVPBattlePopup.ts';

/** More of them: BATTLES=1000 npx vitest run assets/Script/battle/king/kingBattles */
const BATTLES = Number(process.env.BATTLES ?? 12);
/** So many fit into a child's day. */
const A_DAY = 12;
/** By then a battle is stuck. */
const MOST_ACTS = 400;

const database = (await freshDatabase('SQLite'))!;
const backend = await Backend.open(database.url);
const isOpen = (name: string) => PopupManager.Instance.isPopupHas(name);

beforeAll(loadKingBattle);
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
async function fidget(phone: Phone, battle: PVPBattlePopup, random: Random, pause: number): Promise<void> {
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

it(`${BATTLES} battles end, and each counts once, whatever the child and the network do`, async () => {
  const random = new Random('kings');
  setRandomSource(() => random.next());
  for (let left = BATTLES, child = 0; left > 0; left -= A_DAY, child++) {
    const phone = new Phone(backend);
    phone.token = (await backend.logIn(`139${String(child).padStart(8, '0')}`)).token;
    UserCenter.Instance.init();
    void LoginManager.Instance.requestServerLogin();
    await phone.until(isSessionComplete);
    // The backend counts a battle though nobody hears of it.
    phone.fate = (path) => (random.next() < 0.3 ? { end: /report/.test(path) ? 'lost' : 'refused' } : {});

    let place: Position = { rank: '新秀青铜', level: 3, star: 3 };
    let ended = 0;
    for (let i = 0; i < Math.min(left, A_DAY); i++) {
      PVPBattlePopup.TestDamage = random.next() < 0.9;
      UIManager.Instance.clearAllLayerView();
      const battle = await openKingBattle(phone.stage);
      const pause = random.pick([1, 3, 9]);
      let acts = 0;
      for (; !battle.gameEnd && battle.isValid && acts < MOST_ACTS; acts++)
        await fidget(phone, battle, random, pause);
      expect(acts).toBeLessThan(MOST_ACTS);
      if (!battle.gameEnd) continue;
      ended++;
      place = afterBattle(place, battle.AICurBloodValue <= 0);
      await phone.until(() => isOpen('PVPBattleResultPopup'), 20);
    }

    phone.fate = () => ({});
    await phone.until(() => !hasWaitingReports(), 200);
    await ask(phone, UserCenter.Instance.initPVPData());
    const { BigDan, DanLevel, DanStar } = UserCenter.Instance.userModel.pvpModel;
    const used = 20 - (await ask(phone, PVPGameManager.Instance.getLeftTickets(true)));
    expect({ BigDan, DanLevel, DanStar, used }).toMatchObject({
      DanLevel: place.level,
      DanStar: place.star,
      used: ended,
    });
  }
}, 3_600_000);
