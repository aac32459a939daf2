/*
 * Drives `NetworkModuleNative` from the call down to a backend started in this process, with a
 * temporary database and a staged engine. Only `fetch` is wrapped, so that a test can cut the
 * network or count what was sent. The tests share one server and one `user`, and each starts with
 * a fresh login. Requests and popups need running frames, so the tests wait through `outcome`,
 * `until` and `question` instead of awaiting a request directly.
 */
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { director, frame, Node } from '#engine';
import { Stage } from '#engine/testing/stage';
import { startHost } from '../../../../host/index.ts';
import { type RunningServer, startServer } from '../../../../server/main.ts';
import { defineResources } from '../../../resources/index.ts';
import { UIIndex } from '../../app/layers/UIIndex.ts';
import { UIManager } from '../../app/layers/UIManager.ts';
import { PopupBaseView } from '../../app/popups/PopupBaseView.ts';
import { ToastManager } from '../../app/popups/ToastManager.ts';
import { type SessionUser, services } from '../../data/services.ts';
import { EngineBridge } from '../host/EngineBridge.ts';
import { EngineMediator } from '../host/EngineMediator.ts';
import { HttpAPI } from './HttpAPI.ts';
import type { Envelope } from './NetworkModuleBase.ts';
import { NetworkModuleNative } from './NetworkModuleNative.ts';

// Ties the mediator's check to the frame loop, which in these tests moves only when the stage is
// advanced.
frame.addStep(() => EngineMediator.getInstance().check());

/** Whoever plays; the game, its host and the backend are the real ones. */
const user: SessionUser = {
  ucId: '',
  userToken: '',
  pvpModel: { CurSportsSeason: 0, CurSportsSeasonTime: 0 },
};
const network = new NetworkModuleNative();
const folder = mkdtempSync(join(tmpdir(), 'game-net-'));
const realFetch = globalThis.fetch;
/**
 * Passes through to the real fetch by default. Tests override it to simulate a lost network and
 * read its calls to see what was sent.
 */
const fetches = vi.fn(realFetch);
let server: RunningServer;
let stage: Stage;
/**
 * Lives outside the hooks so that no two logins of the run share a mobile number.
 */
let count = 0;

beforeAll(async () => {
  // Must come first, because the stubbed location and the host below both need `server.url`. Port
  // 0 lets the system pick a free port.
  server = await startServer({ port: 0, database: join(folder, 'game.db'), testVerifyCode: '246802' });
  defineResources();
  const entries = new Map<string, string>();
  vi.stubGlobal('fetch', fetches);
  vi.stubGlobal('location', { search: '', origin: server.url, href: server.url });
  vi.stubGlobal('localStorage', {
    getItem: (key: string) => entries.get(key) ?? null,
    setItem: (key: string, value: string) => entries.set(key, value),
    removeItem: (key: string) => entries.delete(key),
  });
  // The two sides need each other: the host is started with the bridge, and the bridge is then
  // given the host.
  const gameBridge = EngineBridge.getInstance();
  gameBridge.host = startHost({ gameBridge, backend: server.url });
});
afterAll(async () => {
  vi.unstubAllGlobals();
  // The database file lies in the folder, so the server is closed before the folder is removed.
  await server.close();
  rmSync(folder, { recursive: true, force: true });
});
beforeEach(async () => {
  for (const kind of ['log', 'debug', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  stage = new Stage();
  services.userModel = () => user;
  // Emptying the token matters as much as recording the call: a second refusal then no longer
  // matches the present login and can't end it again.
  services.Logout = vi.fn(() => {
    user.userToken = '';
  });
  user.userToken = await logIn();
});
// Puts the passing fetch back and sweeps away open popups. The queue of questions is kept in
// module variables that outlive a test, so a question left open would hold up the next one.
afterEach(() => {
  fetches.mockReset().mockImplementation(realFetch);
  UIManager.Instance.clearAllLayerView();
  vi.restoreAllMocks();
});

/**
 * Logs in with a new number each time, ending in 1000, then 1001 and so on, so each test starts
 * with an account of its own. It calls `realFetch`, so a login neither shows up in the calls of
 * `fetches` nor fails when a test cuts the network.
 */
async function logIn(): Promise<string> {
  const login = { mobile: `1380000${String(1000 + count++)}`, verifyCode: '246802' };
  const body = JSON.stringify(login);
  const reply = await realFetch(server.url + HttpAPI.verifyCodeLogin.api, { method: 'POST', body });
  return (await reply.json()).data.userLoginSummaryInfo.authInfo.authToken;
}

/** Runs frames until the request ends, and tells how. */
async function outcome<T>(request: Promise<T>): Promise<{ value?: T; reason?: unknown }> {
  let end: { value?: T; reason?: unknown } | undefined;
  // Both handlers are attached at once, so a rejection that comes while frames are running is
  // never reported as unhandled.
  request.then(
    (value) => {
      // The wrapping object is truthy even when the request resolves with undefined, null or 0,
      // which is what ends the wait below.
      end = { value };
    },
    (reason) => {
      end = { reason };
    },
  );
  await until(() => end);
  return end!;
}

/** The backend takes its time, which frames alone don't wait for. */
async function until(test: () => unknown): Promise<void> {
  // Gives up after 1001 rounds of a sixtieth of a second, nearly 17 seconds of game time, so a
  // request that never ends fails with the condition in the message.
  for (let tries = 0; !test(); tries++) {
    if (tries > 1000) throw new Error(`still not so: ${test}`);
    await stage.advance(1 / 60);
    // A real timer lets the event loop deliver network replies between the frames.
    await new Promise((resolve) => setTimeout(resolve, 1));
  }
}

/** Waits until the question stands still on the screen. */
async function question(): Promise<void> {
  await until(() => director.canvas?.getChildByName('PopupLayer/NetworkPopup'));
  await stage.advance(0.6);
}

describe('requests of the native app', () => {
  it('reach the backend as the child who is logged in', async () => {
    expect(await outcome(network.sendRequest(HttpAPI.reportGold, { gold: 30 }))).not.toHaveProperty('reason');
    expect(await outcome(network.sendRequest(HttpAPI.getGold))).toEqual({ value: 30 });
    // With `returnInnerData` false the same call gives the whole envelope instead of the bare 30.
    const whole = await outcome(network.sendRequest<Envelope>(HttpAPI.getGold, undefined, false));
    expect(whole.value).toMatchObject({ code: 'SUCCESS', data: 30 });
  });

  it('reject with the code of a refusal, without a word to the child', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'showToast');
    // The backend refuses a gold that isn't a number. Its status is not one of an ended login, so
    // the envelope's own code reaches the caller.
    const refused = network.sendRequest(HttpAPI.reportGold, { gold: 'many' });
    expect(await outcome(refused)).toEqual({ reason: 'BAD_REQUEST' });
    expect(toast).not.toHaveBeenCalled();
    expect(services.Logout).not.toHaveBeenCalled();
  });

  it('end the login once when its token is refused, however many were under way', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'showToast').mockResolvedValue();
    user.userToken = 'forged';
    // Each call reads the token before its first await, so both requests carry the forged one. The
    // first refusal matches the present login and ends it; the second finds the token already
    // emptied and only rejects.
    const requests = [HttpAPI.getGold, HttpAPI.getPveData].map((api) => outcome(network.sendRequest(api)));
    expect(await Promise.all(requests)).toEqual([{ reason: 1001 }, { reason: 1001 }]);
    expect(toast.mock.calls).toEqual([['登录已过期,请重新登录']]);
    expect(vi.mocked(services.Logout!).mock.calls).toEqual([[false]]);
  });

  it('of a guest are not sent when they need a login, and all others are', async () => {
    const toast = vi.spyOn(ToastManager.Instance, 'showToast');
    user.userToken = '';
    // `sendRequest` rejects with the status and `tryRequest` resolves with undefined, both before
    // reaching the host, hence no fetch at all.
    expect(await outcome(network.sendRequest(HttpAPI.getGold))).toEqual({ reason: 1001 });
    expect(await outcome(network.tryRequest(HttpAPI.getSignInfo, {}))).toEqual({ value: undefined });
    expect(fetches).not.toHaveBeenCalled();
    expect(await outcome(network.sendRequest(HttpAPI.getServerTimeStamp))).not.toHaveProperty('reason');
    expect([toast.mock.calls, vi.mocked(services.Logout!).mock.calls]).toEqual([[], []]);
  });

  it('leave a new login alone when the old one is refused late', async () => {
    user.userToken = 'old';
    // The header is built while this call is made, so the request keeps the old token although the
    // login changes before its reply is read. The refusal then compares 'old' with the new token
    // and leaves the login alone.
    const late = network.sendRequest(HttpAPI.getGold);
    user.userToken = await logIn();
    expect(await outcome(late)).toEqual({ reason: 1001 });
    expect(services.Logout).not.toHaveBeenCalled();
  });

  it('can be tried again, as whoever is logged in by then', async () => {
    user.userToken = 'old';
    // Only the first try fails, before its old token reaches the backend. The retry builds its
    // header anew, so it gets the new account's 0 rather than a refusal with 1001.
    fetches.mockRejectedValueOnce(new Error('offline'));
    const request = outcome(network.sendRequest(HttpAPI.getGold));
    await question();
    user.userToken = await logIn();
    await stage.tap('Retry');
    expect(await request).toEqual({ value: 0 });
    expect(director.canvas?.getChildByName('PopupLayer/NetworkPopup')).toBeFalsy();
  });

  it('are never tried again for another child', async () => {
    fetches.mockRejectedValueOnce(new Error('offline'));
    // The check for another child is skipped while `ucId` is empty, so this test needs a name
    // before the request starts.
    user.ucId = 'first';
    const request = outcome(network.sendRequest(HttpAPI.getGold));
    await question();
    user.ucId = 'second';
    await stage.tap('Retry');
    // The one fetch is the failed try: Retry was tapped, but the changed child ends the request
    // before a second is sent.
    expect([await request, fetches.mock.calls.length]).toEqual([{ reason: -200 }, 1]);
    // `beforeEach` renews only the token, so the shared user's id has to be put back by hand.
    user.ucId = '';
  });

  it('that nobody waits for are tried once, without a word to the child', async () => {
    fetches.mockRejectedValueOnce(new Error('offline'));
    // Both reports carry the same id, and the caller's headers are merged over the standard ones,
    // so 'a' must arrive twice.
    const report = () =>
      outcome(network.tryRequest(HttpAPI.reportGold, { gold: 5 }, { 'CX-Request-Id': 'a' }));
    expect(await report()).toEqual({ value: undefined });
    expect((await report()).value).toMatchObject({ code: 'SUCCESS' });
    const ids = fetches.mock.calls.map(([, init]) => new Headers(init?.headers).get('CX-Request-Id'));
    expect([ids, director.canvas?.getChildByName('PopupLayer/NetworkPopup')]).toEqual([['a', 'a'], null]);
  });

  it('can be given up, except the one without which there is no map', async () => {
    fetches.mockRejectedValue(new Error('offline'));
    const gold = outcome(network.sendRequest(HttpAPI.getGold));
    // Queued behind the gold request. Giving up the first question brings up the next at once,
    // without the three seconds that follow a retry.
    const travels = outcome(network.sendRequest(HttpAPI.getTravelData));
    await question();
    await stage.tap('Backup');
    expect(await gold).toEqual({ reason: -200 });
    await question();
    // `getFailCallback` gives no way back for this address, and the popup hides its cancel button
    // when it gets none.
    expect(stage.find('Backup').active).toBe(false);
    fetches.mockImplementation(realFetch);
    await stage.tap('Retry');
    expect((await travels).value).toBeDefined();
  });

  it('count as given up when the question is swept away', async () => {
    fetches.mockRejectedValue(new Error('offline'));
    // Even the request that can't be cancelled must end here, because its `lost` action is passed
    // separately from `back`. One question is open and the other waits, and sweeping ends both.
    const ask = () => outcome(network.sendRequest(HttpAPI.getTravelData));
    const requests = [ask(), ask()];
    await question();
    UIManager.Instance.clearAllLayerView();
    expect(await Promise.all(requests)).toEqual([{ reason: -200 }, { reason: -200 }]);
  });

  it('are tried by themselves once one of them got through, and asked about one at a time', async () => {
    fetches.mockRejectedValue(new Error('offline'));
    const all = Promise.all([1, 2, 3].map(() => outcome(network.sendRequest(HttpAPI.getGold))));
    await question();
    // This retry fails again and joins the end of the queue, which brings up the second question
    // while the third and the first wait.
    await stage.tap('Retry');
    await question();
    expect(director.canvas!.getChildByName('PopupLayer')!.children).toHaveLength(1);
    fetches.mockImplementation(realFetch);
    // The second request now gets its answer, and `networkAnswers` sends the two waiting ones
    // again without asking, so one tap settles all three.
    await stage.tap('Retry');
    expect(await all).toEqual([{ value: 0 }, { value: 0 }, { value: 0 }]);
    expect(director.canvas!.getChildByName('PopupLayer/NetworkPopup')).toBeFalsy();
  });

  it('are asked about above the page that waits for them, and above what opens later', async () => {
    const page = (name: string, kind: UIIndex) => {
      const popup = new Node(name).addComponent(PopupBaseView);
      UIManager.Instance.pushView(popup, kind);
    };
    page('Waits', UIIndex.QUEUE);
    fetches.mockRejectedValueOnce(new Error('offline'));
    const request = outcome(network.sendRequest(HttpAPI.getGold));
    await question();
    // Pushed while the question is already open, yet it must be listed before it, since the last
    // child is the one on top.
    page('Late', UIIndex.STACK);
    const names = director.canvas!.getChildByName('PopupLayer')!.children.map(({ name }) => name);
    expect(names).toEqual(['Waits', 'Late', 'NetworkPopup']);
    await stage.tap('Retry');
    expect(await request).toEqual({ value: 0 });
  });

  it('can be tried again in the next scene', async () => {
    fetches.mockRejectedValueOnce(new Error('offline'));
    const request = outcome(network.sendRequest(HttpAPI.getGold));
    await question();
    // The new scene brings its own Canvas, where the question has to appear again and still settle
    // the request made in the old scene.
    director.launch('Next', [new Node('Canvas')]);
    await question();
    await stage.tap('Retry');
    expect(await request).toEqual({ value: 0 });
  });

  it('count as given up where no question can be shown', async () => {
    // A scene without a Canvas makes `networkCapture` run `lost` at once, so the request rejects
    // without anyone tapping.
    director.launch('Bare', []);
    fetches.mockRejectedValue(new Error('offline'));
    expect(await outcome(network.sendRequest(HttpAPI.getGold))).toEqual({ reason: -200 });
  });

  it('ask the configuration platform, and tell no answer from no rule', async () => {
    const rules = await outcome(network.getMultipleAdContent('BusinessFunctionSwitch', {}));
    expect(rules.value).toEqual([expect.objectContaining({ configKey: 'BusinessFunctionSwitch' })]);
    // A key without a rule is answered with null and resolves. The same lookup offline has no
    // answer and must reject, so callers can tell the two apart.
    expect(await outcome(network.getSingleAdContent('Nothing', {}))).toEqual({ value: null });
    fetches.mockRejectedValue(new Error('offline'));
    expect(await outcome(network.getSingleAdContent('Nothing', {}))).toHaveProperty('reason');
  });
});
