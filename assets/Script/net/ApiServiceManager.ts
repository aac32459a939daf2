import { withCheckPoints } from '../data/log/PathTracing.ts';
import * as account from './api/account.ts';
import * as battles from './api/battles.ts';
import * as birds from './api/birds.ts';
import * as device from './api/device.ts';
import * as downloads from './api/downloads.ts';
import * as learning from './api/learning.ts';
import * as levelResults from './api/levelResults.ts';
import * as pages from './api/pages.ts';
import * as rewards from './api/rewards.ts';
import * as wrongBook from './api/wrongBook.ts';
import { wrapABTag } from './reports/wrapABTag.ts';
import { GlobalEnvironmentManager } from './transport/GlobalEnvironmentManager.ts';
import * as transport from './transport/nativeTransport.ts';
import { networkCapture } from './transport/networkCapture.ts';

/** The one door to the host application and the backend: every operation of the modules in `api/`. */
export const ApiServiceManager = withCheckPoints(
  'ApiServiceManager',
  {
    get urlHost() {
      return GlobalEnvironmentManager.Instance.getCurrentUrlHost();
    },
    ...device,
    ...pages,
    ...downloads,
    ...account,
    ...learning,
    ...levelResults,
    ...wrongBook,
    ...rewards,
    ...battles,
    ...birds,
    ...transport,
    networkCapture,
    wrapABTag,
  },
  [
    'notifyInitComplete',
    'toAppMarket',
    'previewPDF',
    'exitApp',
    'playVideo',
    'shareWechat',
    'openServiceOnline',
    'openWebView',
    'shootExpressionBook',
    'shootExpressionBookDismiss',
    'requestTravelCfg',
    'requestTitleData',
    'requestForm2TypeData',
    'requestKnowledgePointChaptersData',
  ],
);
