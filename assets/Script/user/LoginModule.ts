import { offerToHost } from '../net/hostCallableClasses.ts';
import { LoginManager } from './LoginManager.ts';
import { UserCenter } from './UserCenter.ts';

/** By this the host reports a login on one of its own pages, such as the store. */
export class LoginModule {
  static async MarketLoginSuccess(): Promise<void> {
    try {
      await LoginManager.Instance.onMarketLoginSuccess();
    } catch (error) {
      UserCenter.UpLoadKeywordLog(error, 'onMarketLoginSuccess');
    }
  }
}

offerToHost(LoginModule, ['MarketLoginSuccess']);
