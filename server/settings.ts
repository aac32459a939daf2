import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { fileURLToPath } from 'node:url';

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
  /** TRUST_PROXY=1, behind a proxy: "X-Forwarded-For" (its last address) and "X-Forwarded-Proto" say how the caller came. */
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
  /** VERIFY_CODES_PER_ADDRESS: codes that one network address may ask for in an hour; a whole school may have one. */
  verifyCodesPerAddress: number;
  /** COIN_SIGN_IN=1: there are coins for each day on which a child comes, and more after seven of them. */
  coinSignIn: boolean;
  /** OPERATOR_NAME: who runs this installation, as the privacy policy names it. */
  operatorName: string;
  /** OPERATOR_CONTACT: where parents reach the operator. */
  operatorContact: string;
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

/** The project's folder, from which relative paths start; compiled, the server lies deeper in it. */
const ROOT = fileURLToPath(new URL(import.meta.url.endsWith('.js') ? '../..' : '..', import.meta.url));

/** Says in a sentence what the operator has to mend. */
export class CannotStart extends Error {}

/** Reads and checks all settings, so that a wrong one ends the start and no family meets it. */
export function readSettings(variables: Variables = process.env): Settings {
  const text = (name: string, fallback = '') => variables[name] ?? fallback;
  const form = (name: string, fallback: string, right: RegExp, says: string) => {
    const value = variables[name] || fallback;
    if (!right.test(value)) throw new CannotStart(`${name}=${value} must be ${says}`);
    return value;
  };
  const flag = (name: string, fallback: boolean) =>
    /^(1|true|yes|on)$/i.test(
      form(name, fallback ? '1' : '0', /^(1|true|yes|on|0|false|no|off)$/i, '1 or 0'),
    );
  const number = (name: string, fallback: number, least = 0, most = Number.MAX_SAFE_INTEGER) => {
    const value = Number(variables[name] || fallback);
    if (value >= least && value <= most) return value;
    throw new CannotStart(`${name}=${variables[name]} must be a number from ${least} to ${most}`);
  };
  const address = (name: string) => {
    const value = text(name);
    if (value === '' || (/^https?:\/\//.test(value) && URL.canParse(value))) return value;
    throw new CannotStart(`${name} must be a whole address, "https://…"`);
  };
  const path = (name: string, fallback: string) => resolve(ROOT, variables[name] || fallback);

  const kind = form(
    'NODE_ENV',
    'development',
    /^(production|development|test)$/,
    '"production", or left out',
  );
  const production = kind === 'production';
  const serverSecret = text('SERVER_SECRET', production ? '' : DEVELOPMENT_SECRET);
  if (serverSecret === '') throw new CannotStart('SERVER_SECRET must be set in production');
  const host = text('HOST', production ? '0.0.0.0' : '127.0.0.1');
  if (!production && !THIS_MACHINE.test(host))
    throw new CannotStart(
      `HOST=${host} lets others in, but without NODE_ENV=production anybody can log in to every account`,
    );
  const publicAddress = address('PUBLIC_ADDRESS').replace(/\/$/, '');
  if (publicAddress && new URL(publicAddress).origin !== publicAddress.toLowerCase())
    throw new CannotStart('PUBLIC_ADDRESS must be a host of its own, without a path');
  const pictureJudgeGateway = address('PICTURE_JUDGE_GATEWAY');
  // Else whoever asks could choose the server from which the gateway fetches.
  if (production && pictureJudgeGateway && !publicAddress)
    throw new CannotStart('PICTURE_JUDGE_GATEWAY needs PUBLIC_ADDRESS, to fetch the photos from');
  return {
    production,
    port: number('PORT', 8787, 0, 65_535),
    host,
    publicAddress,
    database: databaseOf(text('DATABASE_URL') || '.data/game.db'),
    databaseConnections: number('DATABASE_CONNECTIONS', 5, 1),
    publicFolder: path('PUBLIC_FOLDER', 'dist'),
    patchFolder: path('PATCH_FOLDER', '.data/patches'),
    patchAddress: address('PATCH_ADDRESS').replace(/[^/]$/, '$&/'),
    uploadFolder: path('UPLOAD_FOLDER', '.data/uploads'),
    allowedOrigins: text('ALLOWED_ORIGINS', production ? '' : '*')
      .split(',')
      .filter(Boolean),
    trustProxy: flag('TRUST_PROXY', false),
    serverSecret,
    testVerifyCode: production ? '' : text('TEST_VERIFY_CODE', '135790'),
    textMessageGateway: address('TEXT_MESSAGE_GATEWAY'),
    textMessageKey: text('TEXT_MESSAGE_KEY'),
    verifyCodeInterval: number('VERIFY_CODE_INTERVAL', production ? 60 : 1),
    verifyCodesPerAddress: number('VERIFY_CODES_PER_ADDRESS', production ? 1000 : 10_000, 1),
    coinSignIn: flag('COIN_SIGN_IN', !production),
    operatorName: text('OPERATOR_NAME'),
    operatorContact: text('OPERATOR_CONTACT'),
    timeZoneOffset: number('TIME_ZONE_OFFSET', 8, -12, 14),
    firstSeason: form('FIRST_SEASON', '2026-09', /^\d{4}-(0[1-9]|1[0-2])$/, 'a month such as 2026-09'),
    pictureJudgeGateway,
    pictureJudgeKey: text('PICTURE_JUDGE_KEY'),
    pictureJudgeFormat: form('PICTURE_JUDGE_FORMAT', 'SIMPLE', /^(SIMPLE|DEEP_BLUE)$/, 'SIMPLE or DEEP_BLUE'),
    sessionDays: number('SESSION_DAYS', 90, 1),
  };
}

/** Never says the address itself: a password may stand in it. */
function databaseOf(address: string) {
  if (/^postgres(ql)?:\/\//.test(address)) {
    if (URL.canParse(address)) return address;
    throw new CannotStart('DATABASE_URL is no address of a PostgreSQL database');
  }
  // A single letter is a drive.
  if (/^\w{2,}:/.test(address))
    throw new CannotStart('DATABASE_URL must be "postgres://…", or the path of an SQLite file');
  return resolve(ROOT, address);
}

/** What an installation lacks, though it can run: said once, when it starts. */
export function whatIsMissing(settings: Settings): string[] {
  if (!settings.production) return ['For development only: anybody can log in to every account'];
  return [
    existsSync(settings.publicFolder)
      ? ''
      : `PUBLIC_FOLDER=${settings.publicFolder} is not there: nobody gets the game until it is built and the server started again`,
    settings.textMessageGateway
      ? ''
      : 'TEXT_MESSAGE_GATEWAY is not set: nobody can log in, only play as a guest',
    settings.operatorName && settings.operatorContact
      ? ''
      : 'OPERATOR_NAME or OPERATOR_CONTACT is not set: the privacy policy does not say who runs the game',
  ].filter(Boolean);
}
