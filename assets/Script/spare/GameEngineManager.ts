import { Singleton } from '../data/Singleton.ts';
import { EngineMediator } from '../net/host/EngineMediator.ts';

const ADAPTOR = 'tumi://com.calvex.shell.GameEngineAdaptor/OnGameEngineLoad';

/** Tells the host's shell which engine runs in it. */
export class GameEngineManager {
  static getInstance(): GameEngineManager {
    return Singleton.GetInstance(GameEngineManager);
  }

  OnEngineLoaded(): void {
    console.log('OnEngineLoaded');
    const engine = JSON.stringify({ engine: 'web' });
    EngineMediator.getInstance().gameInvokeNativeApi(ADAPTOR, engine, (reply) =>
      console.log('OnGameEngineLoad', reply),
    );
  }
}
