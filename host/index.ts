import { answerCall } from './answerCall.ts';
import { covering } from './covering.ts';
import { type GameBridge, GameCalls } from './GameCalls.ts';
import type { Host } from './Host.ts';
import { HostFiles } from './HostFiles.ts';
import { isDebugWished, openRecords } from './HostRecords.ts';
import { accountMethods } from './methods/account.ts';
import { deviceMethods } from './methods/device.ts';
import { networkMethods } from './methods/network.ts';
import { recordMethods } from './methods/records.ts';
import { screenMethods } from './methods/screens.ts';

export type { GameBridge } from './GameCalls.ts';

export interface HostOptions {
  gameBridge: GameBridge;
  /** The backend's origin; the page's own by default. */
  backend?: string;
  os?: 'android' | 'ios';
  appVersion?: string;
  /** Told when a page of the host covers the game (false) and when the game is back (true). */
  onVisible?(visible: boolean): void;
  /** Offers the debug page; by default when the address asks for it with `?hostdebug`. */
  debug?: boolean;
}

/** Starts the stand-in for the native application that the game runs in. */
export function startHost(options: HostOptions) {
  const debug = options.debug ?? isDebugWished();
  const { onVisible = () => {} } = options;
  const host: Host = {
    ...openRecords(options.backend, debug),
    os: options.os ?? 'android',
    appVersion: options.appVersion ?? '4.18.0',
    files: new HostFiles(),
    game: new GameCalls(options.gameBridge),
    onVisible,
    cover: covering(onVisible),
  };
  const methods = {
    ...deviceMethods(host),
    ...accountMethods(host),
    ...networkMethods(host),
    ...recordMethods(host),
    ...screenMethods(host),
  };
  if (debug) import('./pages/debug.ts').then(({ showDebugHandle }) => showDebugHandle(host));
  return {
    /** Takes one call of the game, "tumi://…"; the replies go to `nativeCallbackGame`. */
    hostCall(url: string) {
      answerCall(url, methods, (reply) => options.gameBridge.nativeCallbackGame(reply)).catch((error) =>
        console.error('host: the game failed on a reply', error),
      );
    },
    /** Takes the game's answer to a call of the host. */
    hostCallback: (reply: string) => host.game.take(reply),
    /** The files that the host has written for the game. */
    files: host.files,
    /** Survives the restart of the game; true lets the next start go on without waiting for the host. */
    get restarting() {
      return host.store.get('restarting') ?? false;
    },
    set restarting(value: boolean) {
      host.store.set('restarting', value || undefined);
    },
  };
}
