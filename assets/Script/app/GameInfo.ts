import { offerToHost } from '../net/hostCallableClasses.ts';

/** Versions that the host may ask for. */
export class GameInfo {
  private static instance: GameInfo | undefined;

  static getInstance(): GameInfo {
    GameInfo.instance ??= new GameInfo();
    return GameInfo.instance;
  }

  getEngineVersion(): Record<string, string> {
    console.log('GameInfo.getEngineVersion');
    return { CreatorVersion: '3.1.1', AppVersion: '1.x.x' };
  }
}

offerToHost(GameInfo, ['getInstance/getEngineVersion']);
Object.assign(globalThis, { GameInfo });
