/** Everything that differs between installations; each field names its environment variable. */
export interface Settings {
  /** NODE_ENV is "production": no code, test code or debug route is ever offered. */
  production: boolean;
  /** PORT */
  port: number;
  /** HOST: the address to listen on; outside production only one of this machine's own. */
  host: string;
  /** PUBLIC_ADDRESS: where games and gateways reach this server, "https://…"; without it, as each request says. */
  publicAddress: string;
  /** DATABASE_URL: "postgres://…", or the path of an SQLite file. */
  database: string;
  /** DATABASE_CONNECTIONS: open PostgreSQL connections per process; more than it can keep busy only cost the database. */
  databaseConnections: number;
  /** PUBLIC_FOLDER: the built game. */
  publicFolder: string;
  /** PATCH_FOLDER: patches by version and platform. */
  patchFolder: string;
  /** PATCH_ADDRESS: where games fetch patches from, if not from here; a version and a platform follow it. */
  patchAddress: string;
  /** UPLOAD_FOLDER: photos of workbook pages. */
  uploadFolder: string;
  /** ALLOWED_ORIGINS: pages elsewhere that may call this server, separated by commas; "*" for all. */
  allowedOrigins: string[];
  /** TRUST_PROXY=1: "X-Forwarded-For" (its last address) and "X-Forwarded-Proto" say how the caller came. */
  trustProxy: boolean;
  /** SERVER_SECRET: keys the hashes of verification codes. */
  serverSecret: string;
  /** TEST_VERIFY_CODE: a code that logs in any number, outside production only; empty for none. */
  testVerifyCode: string;
  /** TEXT_MESSAGE_GATEWAY: address that sends {mobile, verifyCode} as a text message. */
  textMessageGateway: string;
  /** TEXT_MESSAGE_KEY: its bearer key. */
  textMessageKey: string;
  /** VERIFY_CODE_INTERVAL: seconds before a number may ask for another code. */
  verifyCodeInterval: number;
  /** VERIFY_CODES_PER_ADDRESS: codes that one network address may ask for in an hour. */
  verifyCodesPerAddress: number;
  /** TIME_ZONE_OFFSET: hours from UTC to the children's clocks, which decide what "today" is. */
  timeZoneOffset: number;
  /** FIRST_SEASON: the month in which king-battle season 1 began, "2026-09". */
  firstSeason: string;
  /** PICTURE_JUDGE_GATEWAY: address that judges photographed workbook pages in place of this server. */
  pictureJudgeGateway: string;
  /** PICTURE_JUDGE_KEY: its bearer key. */
  pictureJudgeKey: string;
  /** PICTURE_JUDGE_FORMAT: "DEEP_BLUE" when it gives a verdict and an analysis for each exercise. */
  pictureJudgeFormat: string;
  /** SESSION_DAYS: how long an unused login lasts. */
  sessionDays: number;
}

type Variables = Record<string, string | undefined>;

const DEVELOPMENT_SECRET = 'development-only';
const THIS_MACHINE = /^(localhost|127(\.\d+){3}|::1)$/;

/** Reads the settings; a production start without its own secret fails here, not at the first login. */
export function readSettings(variables: Variables = process.env): Settings {
  const production = variables.NODE_ENV === 'production';
  const text = (name: string, fallback: string) => variables[name] ?? fallback;
  const number = (name: string, fallback: number) => {
    const value = Number(variables[name] || fallback);
    if (!Number.isFinite(value) || value < 0) throw new Error(`${name} must be a number, 0 or above`);
    return value;
  };
  const serverSecret = text('SERVER_SECRET', production ? '' : DEVELOPMENT_SECRET);
  if (serverSecret === '') throw new Error('SERVER_SECRET must be set in production');
  const host = text('HOST', production ? '0.0.0.0' : '127.0.0.1');
  if (!production && !THIS_MACHINE.test(host))
    throw new Error(
      `HOST=${host} lets others in, but without NODE_ENV=production anybody can log in to every account`,
    );
  const publicAddress = text('PUBLIC_ADDRESS', '').replace(/\/$/, '');
  // Else whoever asks could choose the server from which the gateway fetches.
  if (production && variables.PICTURE_JUDGE_GATEWAY && !publicAddress)
    throw new Error('PICTURE_JUDGE_GATEWAY needs PUBLIC_ADDRESS, to fetch the photos from');
  return {
    production,
    port: number('PORT', 8787),
    host,
    publicAddress,
    database: text('DATABASE_URL', '.data/game.db'),
    databaseConnections: number('DATABASE_CONNECTIONS', 5),
    publicFolder: text('PUBLIC_FOLDER', 'dist'),
    patchFolder: text('PATCH_FOLDER', '.data/patches'),
    patchAddress: text('PATCH_ADDRESS', ''),
    uploadFolder: text('UPLOAD_FOLDER', '.data/uploads'),
    allowedOrigins: text('ALLOWED_ORIGINS', production ? '' : '*')
      .split(',')
      .filter(Boolean),
    trustProxy: variables.TRUST_PROXY === '1',
    serverSecret,
    testVerifyCode: production ? '' : text('TEST_VERIFY_CODE', '135790'),
    textMessageGateway: text('TEXT_MESSAGE_GATEWAY', ''),
    textMessageKey: text('TEXT_MESSAGE_KEY', ''),
    verifyCodeInterval: number('VERIFY_CODE_INTERVAL', production ? 60 : 1),
    verifyCodesPerAddress: number('VERIFY_CODES_PER_ADDRESS', production ? 30 : 10_000),
    timeZoneOffset: number('TIME_ZONE_OFFSET', 8),
    firstSeason: text('FIRST_SEASON', '2026-09'),
    pictureJudgeGateway: text('PICTURE_JUDGE_GATEWAY', ''),
    pictureJudgeKey: text('PICTURE_JUDGE_KEY', ''),
    pictureJudgeFormat: text('PICTURE_JUDGE_FORMAT', 'SIMPLE'),
    sessionDays: number('SESSION_DAYS', 90),
  };
}
