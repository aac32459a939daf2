/*
 * Gives the host fixed version strings, through one shared instance that is offered to it and a
 * class that is also put on the global object.
 */
import { offerToHost } from '../net/hostCallableClasses.ts';
import { Singleton } from './Singleton.ts';

/** Versions that the host may ask for. */
export class GameInfo {
  static getInstance(): GameInfo {
    return Singleton.GetInstance(GameInfo);
  }

  getEngineVersion(): Record<string, string> {
    console.log('GameInfo.getEngineVersion');
    return { CreatorVersion: '3.1.1', AppVersion: '1.x.x' };
  }
}

offerToHost(GameInfo, ['getInstance/getEngineVersion']);
Object.assign(globalThis, { GameInfo });
