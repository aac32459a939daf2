import type { Methods, Params } from '../answerCall.ts';
import type { Host } from '../Host.ts';

const KEPT_LINES = 500;
const LONGEST_LINE = 1000;
const LEVELS = ['Fatal', 'Error', 'Warn', 'Info', 'Debug'];

/** Statistics, which go nowhere here, and the log, which is kept for an upload. */
export function recordMethods({ log, backend }: Host): Methods {
  const keep = ({ level, tag, message }: Params) => {
    log.push(
      `${new Date().toISOString()} ${LEVELS[Number(level)]} [${tag}] ${message}`.slice(0, LONGEST_LINE),
    );
    if (log.length > KEPT_LINES) log.shift();
  };
  return {
    'logger.GameLoggerHandler/logMessage': keep,
    'logger.GameLoggerHandler/uploadToRemote': () =>
      backend.ask({ url: '/api/user-center/log', method: 'POST', params: { lines: log } }),
    'log.GameLogHandler/setUserValue': () => {},
    'statistic.GameStatisticHandler/trackEvent': () => {},
    'statistic.GameStatisticHandler/setUserTag': () => {},
    'statistic.GameStatisticHandler/setUserId': () => {},
    'statistic.GameStatisticHandler/clearUserId': () => {},
    'calculate.CalculateGameHandler/trackUserLogin': () => {},
  };
}
