import { Singleton } from '../app/Singleton.ts';
import { platform } from '../data/platform.ts';
import { EngineMediator } from './EngineMediator.ts';

/** The host application's end of the bridge. */
export interface HostEnd {
  /** Takes a call of the game. */
  hostCall(apiURL: string): void;
  /** Takes the game's answer to a call of the host. */
  hostCallback(json: string): void;
  /** Set before the game restarts itself, and still so at its next start. */
  restarting?: boolean;
}

/** Carries texts between the game and the host application; what they mean is `EngineMediator`'s business. */
export class EngineBridge {
  /** Set before the first frame by whoever starts the host. Without a host, calls go nowhere. */
  host: HostEnd | undefined;

  static getInstance(): EngineBridge {
    return Singleton.GetInstance(EngineBridge);
  }

  gameCallNative(apiURL: string): void {
    if (isOnDevice()) this.host?.hostCall(apiURL);
  }

  gameCallbackNative(json: string): void {
    if (isOnDevice()) this.host?.hostCallback(json);
  }

  /** The host calls an operation of the game. */
  nativeCallGame(apiURL: string): void {
    console.debug('nativeCallGame');
    EngineMediator.getInstance().nativeInvokeGameApi(apiURL);
  }

  /** The host replies to a call of the game. */
  nativeCallbackGame(params: string): void {
    EngineMediator.getInstance().gameInvokeNativeCallback(params);
  }
}

function isOnDevice(): boolean {
  return platform.kind === 'native' && platform.os !== 'other';
}

// The host reaches the game by this name.
Object.assign(globalThis, { EngineBridge });
