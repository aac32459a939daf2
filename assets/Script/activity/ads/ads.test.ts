/*
 * Checks two things about ads: when one may be shown, and what becomes of a tap on it. The
 * frequency cases store showings through one ADModel, move the clock and ask a second model. The
 * tap cases go through the shared ADService with a spy in place of the web view, and let time pass
 * with `stage.advance`. Each case gets a new stage and an ad with an id of its own, so that counts
 * kept for one ad don't reach the next.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { director, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { ALLEVENTENUM, TumiCustomEvent } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { platform, usePlatform } from '../../data/platform.ts';
import { ApiServiceManager } from '../../net/ApiServiceManager.ts';
import { tumi } from '../../net/tumi.ts';
import { UserCenter } from '../../user/UserCenter.ts';
import { ADModel } from './ADModel.ts';
import { ADService } from './ADService.ts';
import type { ADData } from './adEntry.ts';

const DAY = 86_400_000;
/**
 * Built from local parts, with months counted from 0: it is ten in the morning in whatever zone
 * the tests run.
 */
const NOW = new Date(2027, 4, 19, 10).getTime();
let ads = 0;

/**
 * The case's values are spread last, so `ad_material: []` replaces the default picture instead of
 * adding to it.
 */
const adOf = (configValue: ADData) =>
  new ADModel({
    adId: `ad${++ads}`,
    name: 'course',
    configKey: 'HomePageAD',
    channel: 'c1',
    configValue: { ad_material: [{ url: 'https://cdn.test/a.png' }], ...configValue },
  });

let stage: Stage;

beforeEach(() => {
  // Only `Date` is faked. Promises and real timers go on, and the waits of the engine move with
  // `stage.advance`.
  vi.useFakeTimers({ toFake: ['Date'], now: NOW });
  for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const)
    vi.spyOn(console, level).mockImplementation(() => {});
  stage = new Stage();
  tumi.sensors = { trackEvent: () => {} } as unknown as typeof tumi.sensors;
  UserCenter.Instance.init();
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

describe('an ad may be shown', () => {
  // `shows` is how many showings are stored at NOW, `later` the milliseconds until the ad is asked
  // again. A day means 24 full hours and not the next date: shown at ten, the ad is refused at DAY
  // - 1, although the date has changed, and allowed at DAY.
  it.each<[string, ADData, shows: number, later: number, expected: boolean]>([
    ['never without a picture', { ad_material: [] }, 0, 0, false],
    ['until its limit', { ad_frequency: 'every_time', single_customer_ad_number: 3 }, 2, 0, true],
    ['and no more', { ad_frequency: 'every_time', single_customer_ad_number: 3 }, 3, 0, false],
    ['without a limit for ever', { ad_frequency: 'every_time' }, 50, 0, true],
    ['never when the limit is null', { single_customer_ad_number: null }, 0, 0, false],
    ['once', { ad_frequency: 'only_once' }, 1, 99 * DAY, false],
    ['not again on one day', { ad_frequency: 'once_a_day' }, 1, DAY - 1, false],
    ['again a day later', { ad_frequency: 'once_a_day' }, 1, DAY, true],
    ['not again in a week', { ad_frequency: 'once_a_week' }, 1, 6 * DAY, false],
  ])('%s', (_, value, shows, later, expected) => {
    const ad = adOf(value);
    for (let i = 0; i < shows; i++) ad.saveAdLocalData();
    vi.setSystemTime(NOW + later);
    expect(new ADModel(ad.adBaseData).enable()).toBe(expected);
  });
});

describe('a tap on an ad', () => {
  const service = ADService.getInstance();
  const opened = () => vi.mocked(ApiServiceManager.openWebView).mock.calls.map(([address]) => address);
  let view: Node;

  beforeEach(() => {
    view = stage.canvas.addChild(new Node('View'));
    vi.spyOn(ApiServiceManager, 'openWebView').mockImplementation((() => {}) as never);
    // No request is ever answered, so the wait for the track code ends only by the three seconds
    // in `followAd`.
    tumi.network = {
      sendRequest: () => new Promise(() => {}),
      tryRequest: () => new Promise(() => {}),
    } as never;
  });

  it('opens its page once, three seconds later at the latest, and tells when it was closed', async () => {
    const [start, complete] = [vi.fn(), vi.fn()];
    const ad = adOf({ ad_link: 'https://shop.test/a?b=1' });
    // The second tap comes while the first is still under way and must add nothing: `start` is
    // called once and one page opens.
    for (let taps = 0; taps < 2; taps++) service.handleAdBussiness(view, ad, start, complete);
    await stage.advance(2.9);
    expect(opened()).toEqual([]);
    await stage.advance(0.3);
    expect(opened()).toEqual(['https://shop.test/a?b=1&channelNo=c1']);
    expect([start.mock.calls.length, complete.mock.calls.length, ad.hasADReaded()]).toEqual([1, 0, true]);
    // `complete` hangs on the closing of the web view, not on its opening, so it has no calls
    // until this event.
    director.events.emit(ALLEVENTENUM.WebViewDismiss);
    expect(complete).toHaveBeenCalledOnce();
  });

  // Each case leaves while the tap still waits for its track code. The other ad in the last one
  // needs a login that never comes, so it opens no page of its own. The lock must be gone every
  // time, or the ad couldn't be tapped again.
  it.each<[string, (ad: ADModel) => unknown]>([
    ['the parent went elsewhere', () => service.releaseAD()],
    ['its view is gone', () => view.destroy()],
    ['another ad was tapped', () => service.handleAdBussiness(new Node('Other'), adOf({ login_if: true }))],
  ])('opens nothing when %s', async (_, leave) => {
    const ad = adOf({ ad_link: 'https://shop.test/' });
    service.handleAdBussiness(view, ad);
    leave(ad);
    await stage.advance(4);
    expect(opened()).toEqual([]);
    expect(ad.isLocked).toBe(false);
  });

  it('gives the login to the maker’s own pages only, and opens no script', async () => {
    // With a token set, a leak of the login would show in the opened address. The shop gets the
    // channel number and nothing more.
    UserCenter.Instance.userModel.userToken = 'secret';
    const follow = async (ad_link: string) => {
      service.handleAdBussiness(view, adOf({ ad_link }));
      await stage.advance(3.2);
    };
    await follow('https://shop.test/');
    await follow('javascript:alert(1)');
    expect(opened()).toEqual(['https://shop.test/?channelNo=c1']);
  });

  it('comes to nothing without the login or the parent that it needs', async () => {
    const complete = vi.fn();
    const gate = vi.spyOn(PopupManager.Instance, 'openParentVerify').mockImplementation((_, fail) => fail());
    service.handleAdBussiness(
      view,
      adOf({ ad_link: 'https://a.test/', login_if: true }),
      undefined,
      complete,
    );
    // A login result without a value counts as a failed login, and the tap gives up.
    eventCenter.emit(TumiCustomEvent.OnGetNativeLoginResult, undefined as never);
    await stage.advance(0.1);
    const { os } = platform;
    // The parents are asked either because the ad demands it or because the system is iOS, where
    // an ad without any flag needs them too.
    for (const [guard, system] of [
      [{ parents_verification_if: true }, os],
      [{}, 'ios'],
    ] as const) {
      usePlatform({ os: system });
      const guarded = adOf({ ad_link: 'https://a.test/', ...guard });
      service.handleAdBussiness(view, guarded, undefined, complete);
      await stage.advance(4);
      expect(guarded.isLocked).toBe(false);
    }
    usePlatform({ os });
    // Two refusals at the gate and one failed login make three completions, and no page opens.
    expect([gate.mock.calls.length, complete.mock.calls.length, opened()]).toEqual([2, 3, []]);
  });
});
