import { Singleton } from '../data/Singleton.ts';
import { offerToHost } from '../net/host/hostCallableClasses.ts';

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
