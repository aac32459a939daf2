import type { Methods, Params } from '../answerCall.ts';
import { loginHeader } from '../Backend.ts';
import type { Host } from '../Host.ts';

const KEPT_LINES = 500;
const LONGEST_LINE = 1000;
const LEVELS = ['Fatal', 'Error', 'Warn', 'Info', 'Debug'];

interface Line {
  text: string;
  /** The phone number with which somebody was signed in. */
  account: string | undefined;
}

/** Statistics, which go nowhere here, and the log, which is kept for an upload. */
export function recordMethods(host: Host): Methods {
  const log: Line[] = [];
  const account = () => host.store.get('account')?.mobile;
  const keep = ({ level, tag, message }: Params) => {
    const text = `${new Date().toISOString()} ${LEVELS[Number(level)]} [${tag}] ${message}`;
    log.push({ text: text.slice(0, LONGEST_LINE), account: account() });
    if (log.length > KEPT_LINES) log.shift();
  };
  /** What another family did on this device is nobody's business, and couldn't be removed with its account. */
  const own = () => log.filter((line) => !line.account || line.account === account()).map(({ text }) => text);
  return {
    'logger.GameLoggerHandler/logMessage': keep,
    'logger.GameLoggerHandler/uploadToRemote': () =>
      host.backend.ask({
        url: '/api/user-center/log',
        method: 'POST',
        params: { lines: own() },
        headers: loginHeader(host),
      }),
    'log.GameLogHandler/setUserValue': () => {},
    'statistic.GameStatisticHandler/trackEvent': () => {},
    'statistic.GameStatisticHandler/setUserTag': () => {},
    'statistic.GameStatisticHandler/setUserId': () => {},
    'statistic.GameStatisticHandler/clearUserId': () => {},
    'calculate.CalculateGameHandler/trackUserLogin': () => {},
  };
}
