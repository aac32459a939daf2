import { orKeywordLog } from '../../net/api/asking.ts';
import { offerToHost } from '../../net/host/hostCallableClasses.ts';
import { LoginManager } from './LoginManager.ts';

/** By this the host reports a login on one of its own pages, such as the store. */
export class LoginModule {
  static async MarketLoginSuccess(): Promise<void> {
    await orKeywordLog(LoginManager.Instance.onMarketLoginSuccess(), 'onMarketLoginSuccess', undefined);
  }
}

offerToHost(LoginModule, ['MarketLoginSuccess']);
