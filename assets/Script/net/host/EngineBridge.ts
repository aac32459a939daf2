import { platform } from '../../data/platform.ts';
import { Singleton } from '../../data/Singleton.ts';

/** The host application's end of the bridge. */
export interface HostEnd {
  /** Takes a call of the game. */
  hostCall(apiURL: string): void;
  /** Takes the game's answer to a call of the host. */
  hostCallback(json: string): void;
  /** Set before the game restarts itself, and still so at its next start. */
  restarting?: boolean;
}

/** The game's end of the bridge. */
export interface GameEnd {
  /** The host calls an operation of the game. */
  nativeInvokeGameApi(apiURL: string): void;
  /** The host replies to a call of the game. */
  gameInvokeNativeCallback(params: string): void;
}

/** Carries texts between the game and the host application; what they mean is `EngineMediator`'s business. */
export class EngineBridge {
  /** Set before the first frame by whoever starts the host. Without a host, calls go nowhere. */
  host: HostEnd | undefined;
  /** Who takes the host's texts. */
  static game: () => GameEnd;

  static getInstance(): EngineBridge {
    return Singleton.GetInstance(EngineBridge);
  }

  gameCallNative(apiURL: string): void {
    if (isOnDevice()) this.host?.hostCall(apiURL);
  }

  gameCallbackNative(json: string): void {
    if (isOnDevice()) this.host?.hostCallback(json);
  }

  nativeCallGame(apiURL: string): void {
    console.debug('nativeCallGame');
    EngineBridge.game().nativeInvokeGameApi(apiURL);
  }

  nativeCallbackGame(params: string): void {
    EngineBridge.game().gameInvokeNativeCallback(params);
  }
}

/** Elsewhere no call reaches a host application. */
export function isOnDevice(): boolean {
  return platform.kind === 'native' && platform.os !== 'other';
}

// The host reaches the game by this name.
Object.assign(globalThis, { EngineBridge });
