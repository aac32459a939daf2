import type { Asset } from '#engine/assets/index';
import type { Managers } from './managers.ts';

/** What the shared code reads and writes of the session's user model. */
export interface SessionUser {
  /** The backend's identifier. */
  id?: string;
  /** The user centre's identifier; empty for a guest. */
  ucId: string;
  userToken: string;
  /** Setting it saves it and raises "UpdateGold". */
  Gold?: number;
  pvpModel: {
    CurSportsSeason: number;
    CurSportsSeasonTime: number;
    /** Name of the child's rank, for analytics. */
    getTrackDanName?(): string;
    /** Takes over the backend's account of the child's standing. */
    syncPVPData?(record: object | undefined): void;
  };
}

/** What the shared code asks of the parts above it. Each part fills in its own members when its module loads. */
export interface Services extends Managers {
  isUserLogin(): boolean;
  /** Undefined until the user centre has made it. */
  userModel(): SessionUser | undefined;
  /** Ends the login: true opens the host's login page, false the login scene. */
  Logout(showLoginPage: boolean): void;
  /** Application key and request-signature key: no log line may carry them. */
  applicationKeys(): string[];

  /** Brings all that the child sees first of the map into memory. */
  loadMap(): Promise<unknown>;

  /** One error line with the user's situation; `place` tells where it went wrong. Never fails. */
  UpLoadKeywordLog(error: unknown, place: string): void;
  /** The host's logger; levels run from 0, fatal, to 4, debug. */
  hostLog(tag: string, level: number, message: string): void;
  /** Text of a file of the native app's resource root. */
  nativeFile(name: string): string | undefined;
  /** The native app's own folder, where the host puts what it fetches for the game; its path ends with a slash. */
  appFolder: {
    path: string;
    /** With everything in it; `name` is relative. One that isn't there is no mistake. */
    removeFolder(name: string): void;
  };
  /** Build number of the native Android app. */
  nativeVersionCode(): number;
  /** The hosting web view's key-value store; never rejects. */
  operationNativeValue(operation: 'Save' | 'Get', key: string, value: string): Promise<unknown>;

  getSourceFileDataByConfigKey(
    configKey: string,
    onSuccess: (url: string, file: Asset) => void,
    onError: () => void,
  ): void;
  /** Resolves with the whole response envelope. */
  seasonInfo(
    isQuiet?: boolean,
  ): Promise<{ data?: { currentSeason?: number; seasonCountdown?: number } } | undefined>;
  /** A picture by its address, kept in the cache of remote resources. */
  loadAndGetRemoteSpriteFrame(url: string): Promise<unknown>;
}

/** What has been registered so far. Only who can do without a part that hasn't loaded yet asks here. */
export const registered: Partial<Services> = {};

/**
 * What holds until the parts have loaded, since the log, the settings and the launch scene's music don't wait for them,
 * and where no native app is around the game.
 */
const alone: Partial<Services> = {
  isUserLogin: () => false,
  userModel: () => undefined,
  applicationKeys: () => [],
  UpLoadKeywordLog: (error, place) => console.error(place, error),
  hostLog: () => {},
  nativeFile: () => undefined,
  nativeVersionCode: () => 0,
  appFolder: { path: '', removeFolder: () => {} },
};

/** The parts above, for who stands below them. One that is missing is a fault of the program, and says its name. */
export const services = new Proxy(registered as Services, {
  get: (parts, name: keyof Services) => parts[name] ?? alone[name] ?? fail(name),
});

function fail(name: string): never {
  const message = `Nobody has registered services.${name}: is its module in assets/parts.ts?`;
  // Whoever waits for the answer may take it for a lost connection.
  console.error(message);
  services.hostLog('services', 1, message);
  throw new Error(message);
}
