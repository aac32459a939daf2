import { KeyValueStore } from '#engine/storage';

/** An account that has signed in on this device. */
export interface Account {
  mobile: string;
  token: string;
  loginType: string;
  newUser: boolean;
}

/** What the host remembers, by key. */
export interface HostState {
  /** The account that is signed in. */
  account: Account;
  /** Numbers that have signed in here, the latest first. */
  mobiles: string[];
  deviceId: string;
  /** A throw-away key for request signatures, which prove nothing. */
  secretKey: string;
  /** The game restarts by itself and need not wait for the host. */
  restarting: boolean;
  consentWithdrawn: boolean;
  /** The child of the hosted web page plays without an account. */
  guest: boolean;
  conditions: object;
}

/** The host's own records, apart from the game's store, which the game may clear whole. */
export class HostStore {
  /** The game's store says when this device keeps nothing. */
  private readonly storage = new KeyValueStore(() => localStorage, 'host.', true);

  get<K extends keyof HostState>(key: K): HostState[K] | undefined {
    const text = this.getText(key);
    return text === null ? undefined : JSON.parse(text);
  }

  set<K extends keyof HostState>(key: K, value: HostState[K] | undefined) {
    if (value === undefined) this.storage.removeItem(key);
    else this.setText(key, JSON.stringify(value));
  }

  /** The value under `key`, made and kept at the first call. */
  keep<K extends keyof HostState>(key: K, make: () => HostState[K]): HostState[K] {
    const kept = this.get(key);
    if (kept !== undefined) return kept;
    const made = make();
    this.set(key, made);
    return made;
  }

  getText(key: string) {
    return this.storage.getItem(key);
  }

  setText(key: string, value: string) {
    this.storage.setItem(key, value);
  }

  signIn(account: Account) {
    const others = (this.get('mobiles') ?? []).filter((mobile) => mobile !== account.mobile);
    this.set('mobiles', [account.mobile, ...others].slice(0, 3));
    this.set('account', account);
    this.set('guest', undefined);
  }

  signOut() {
    this.set('account', undefined);
    this.set('guest', undefined);
  }
}
