import { vi } from 'vitest';
import { travelRows } from '#curriculum';
import { director } from '#engine/core/director';
import { wait } from '#engine/core/wait';
import { storage } from '#engine/storage';
import { Stage } from '#engine/testing/stage';
import type { Backend } from '../../../../server/testing/backend.ts';
import { NativeEventName } from '../../data/events/AllEventEnum.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';
import { LocalDataManager } from '../../data/storage/LocalDataManager.ts';
import { RATING } from '../../data/storageKeys.ts';
import { silence } from '../../data/testing/silence.ts';
import { PVETopicDataManager } from '../../level/data/PVETopicDataManager.ts';
import { unsentResults } from '../../net/api/levelResults.ts';
import { startHostStub } from '../../net/testing/hostStub.ts';
import { NetworkModuleNative } from '../../net/transport/NetworkModuleNative.ts';
import { obtainHeader } from '../../net/transport/nativeTransport.ts';
import { REQUEST_AGE, REQUEST_ID } from '../../net/transport/requestHeaders.ts';
import { tumi } from '../../net/tumi.ts';
import { LoginManager } from '../login/LoginManager.ts';
import { UserCenter } from '../UserCenter.ts';

interface GameRequest {
  header: Record<string, string>;
  request: { url: string; requestMethod: string; params?: object };
}

/** How a host tells of an account login: by the reply to the game's call, by its event, or by both. */
export type Signal = 'reply' | 'event' | 'both';

export interface Fate {
  /** Seconds before it reaches the backend. */
  delay?: number;
  /**
   * The backend did as it was asked, but its answer got lost, or it did so twice; or it didn't, had too much to do, or never
   * heard of it. Silent: nobody tells what became of it, not even the host.
   */
  end?: 'lost' | 'doubled' | 'refused' | 'busy' | 'unreachable' | 'silent';
}

const TOKEN = 'CX-UserAgent-appUserAuthToken';
const map = PVETopicDataManager.Instance;

/** A phone for tests: the game's session on a real backend, with a host whose login page the test answers. */
export class Phone {
  readonly stage = new Stage();
  /** Paths of all requests. */
  readonly requests: string[] = [];
  /** Who is signed in with the host. */
  token = '';
  /** The host can show its login page. */
  hasPage = true;
  /** What happens to a request. */
  fate: (path: string) => Fate = () => ({});
  /** Milliseconds by which its clock is fast. */
  ahead = 0;

  /** What the host answers, by method. */
  readonly host: Parameters<typeof startHostStub>[0] = {
    'login.GameAccountHandler/getUserInfo': () =>
      this.token ? { authInfo: { authToken: this.token, loginType: '手机号登录' } } : {},
    'login.GameAccountHandler/logout': () => {
      this.token = '';
    },
    'login.GameAccountHandler/showLoginUI': () =>
      this.hasPage
        ? new Promise((resolve) => {
            this.closePage = (ucToken) => resolve({ ucToken });
          })
        : JSON.stringify({ code: 500 }),
    'net.GameNetworkingHandler/request': (call) => this.request(call as unknown as GameRequest),
    // There are no activities and no adverts.
    'configcenter.GameServerConfigHandler/getRuleListWithKeyNew': ({ configKey }) =>
      configKey === 'BusinessFunctionSwitch'
        ? [{ configValue: { isEnable: true, businessFunctionNames: ['Flame'] } }]
        : [],
    // A film that is closed at once.
    'calculate.CalculateGameHandler/playVideo': () => void wait(1).then(() => director.events.emit('show')),
  };

  private closePage: ((ucToken?: string) => void) | undefined;
  private readonly underWay = new Set<Promise<unknown>>();
  private hangUps: (() => void)[] = [];
  /** As the host does it: a request whose answer was lost keeps its id when it is sent again. */
  private readonly requestIds = new Map<string, string>();

  constructor(private readonly backend: Backend) {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
    storage.clear();
    silence();
    startHostStub(this.host);
    tumi.network = new NetworkModuleNative();
    map.analysisTravelData(travelRows());
    LoginManager.Instance.init();
    UserCenter.Instance.init();
    UserCenter.Instance.isFirstLogin = true;
  }

  get isPageOpen(): boolean {
    return this.closePage !== undefined;
  }

  /** Frames go by; the backend is as quick as none, so that a run can be repeated. */
  async play(seconds: number): Promise<void> {
    for (let frames = Math.max(1, Math.round(seconds * 60)); frames > 0; frames--) {
      vi.advanceTimersByTime(1000 / 60);
      await this.stage.advance(1 / 60);
      while (this.underWay.size) await Promise.all(this.underWay);
    }
  }

  /** Gives the seconds that it took. */
  async until(test: () => unknown, seconds = 10): Promise<number> {
    for (let frames = 0; frames < seconds * 60; frames++) {
      if (test()) return frames / 60;
      await this.play(0);
    }
    throw new Error(`still not so after ${seconds} s: ${test}`);
  }

  /** On the host's login page: a parent logs in by phone number, or the child leaves it. */
  async answerPage(mobile: string | 'guest' | 'back', signal: Signal = 'reply'): Promise<void> {
    const close = this.closePage;
    this.closePage = undefined;
    if (mobile === 'guest' || mobile === 'back') {
      close?.();
      eventCenter.emit(mobile === 'guest' ? NativeEventName.LoginGuest : NativeEventName.LoginBack);
      return;
    }
    this.token = (await this.backend.logIn(mobile)).token;
    if (signal !== 'reply') eventCenter.emit(NativeEventName.LoginWechatSuccess);
    close?.(signal === 'event' ? undefined : this.token);
  }

  /** Whatever the game waits for gets no answer any more, though it may still reach the backend. */
  hangUp(): void {
    for (const hangUp of this.hangUps.splice(0)) hangUp();
  }

  /** The backend ends the login, of which the game hears with its next request. */
  endLogin(reason: 'expired' | 'displaced') {
    return this.backend.ask('POST /api/user-center/debug/endSession', { reason }, { token: this.token });
  }

  /** What the backend has of the child with that phone number. Ends the child's login on this phone. */
  async accountOf(mobile: string) {
    const child = await this.backend.logIn(mobile);
    const { ucId } = await child.get('POST /api/varko/user/v1/join');
    const { kindergarten, primarySchool } = await child.get('GET /api/varko/user/v3/getPveData');
    const travels: { gradeType: number; travelId: number }[] = [...kindergarten, ...primarySchool];
    const levels = travels.map(({ gradeType, travelId }) => map.getTravelIdx(gradeType, travelId)!);
    return { ucId: ucId as string, levels };
  }

  /** What the device keeps until the backend takes it. */
  unsentLevels(ucId: string): number[] {
    return unsentResults(`User_${ucId}`).map(
      ({ gradeType, travelId }) => map.getTravelIdx(gradeType, travelId)!,
    );
  }

  /** A guest has been placed at the start of the map. */
  async placeGuest(): Promise<void> {
    const placement = { gradeType: 1, gradeId: 1, travelId: 1 };
    LocalDataManager.Instance.setObjectValue(RATING.RatingInfo, placement);
    await UserCenter.Instance.requestUserLevelInfo();
  }

  /** The child passes a level with three stars. */
  pass(idx: number): Promise<void> {
    return UserCenter.Instance.savePlayerPVEChallengeData(3, idx, 5, 0, 20);
  }

  /** As the web build does it, without a host. */
  send(url: string, requestMethod: string, params?: object): Promise<unknown> {
    return this.request({ header: obtainHeader(), request: { url, requestMethod, params } });
  }

  private request(request: GameRequest): Promise<unknown> {
    const gone = new Promise((resolve) => this.hangUps.push(() => resolve('')));
    return Promise.race([this.travel(request), gone]);
  }

  private async travel({ header, request }: GameRequest): Promise<unknown> {
    const { url, requestMethod, params = {} } = request;
    const path = url.replace(/^https?:..[^/]*/, '').replace(/\?.*/, '');
    this.requests.push(path);
    const { delay, end } = this.fate(path);
    if (delay) await wait(delay);
    if (end === 'unreachable') return '';
    if (end === 'silent') return new Promise(() => {});
    if (end === 'busy') return { code: 'TOO_MANY_REQUESTS', status: 429, message: '' };
    if (end === 'refused') return { code: 'SERVER_ERROR', status: 500, message: '' };
    const key = JSON.stringify([url, params, header]);
    const requestId = header[REQUEST_ID] ?? this.requestIds.get(key) ?? crypto.randomUUID();
    this.requestIds.set(key, requestId);
    const caller = { token: header[TOKEN] ?? '', requestId, requestAge: Number(header[REQUEST_AGE] ?? 0) };
    const ask = () => {
      const time = Date.now();
      // The backend looks at its clock when it is asked.
      vi.setSystemTime(time - this.ahead);
      const asked = this.backend.ask(`${requestMethod} ${path}`, params, caller);
      vi.setSystemTime(time);
      this.underWay.add(asked);
      return asked.finally(() => this.underWay.delete(asked));
    };
    const envelope = await ask();
    if (end === 'doubled') void wait(1).then(ask);
    if (end === 'lost') return '';
    this.requestIds.delete(key);
    return envelope;
  }
}
