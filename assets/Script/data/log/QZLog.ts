/*
 * Turns the values of a log call into texts, masks the secrets in them and passes the line to the
 * host, with a copy on the console where printing is on. The level methods meet in write(), which
 * asks isPrinting() once and uses the answer both for the console and for adding the check points
 * and user info to errors. The debug environment and the print switch are read when first needed
 * and then kept in static fields.
 */
import { storage } from '#engine/storage';
import { platform } from '../platform.ts';
import { services } from '../services.ts';
import type { LOG_TAG } from './LOG_TAG.ts';
import { PathTracing } from './PathTracing.ts';
import { redact } from './redact.ts';

export { LOG_TAG } from './LOG_TAG.ts';

export enum LOG_LEVEL {
  Fatal = 0,
  Error = 1,
  Warn = 2,
  Info = 3,
  Debug = 4,
}

/** Device-wide key; a whole number other than 0 has every line printed. */
export const LOCAL_DATA_KEY_PRINT_LOG = 'isPrintLog';

const severity = { 0: 'error', 1: 'error', 2: 'warn', 3: 'info', 4: 'debug' } as const;

/**
 * The levelled logger. Every line goes to the host, one host call each, so never log per frame; it is printed only
 * where printing is switched on. Tokens and keys are taken out on the way.
 */
export class QZLog {
  private static debugEnvironment: boolean | undefined;
  private static printValue: number | undefined;

  static fatal(tag: LOG_TAG, ...values: unknown[]): void {
    QZLog.write(LOG_LEVEL.Fatal, tag, values);
  }

  static error(tag: LOG_TAG, ...values: unknown[]): void {
    QZLog.write(LOG_LEVEL.Error, tag, values);
  }

  static warn(tag: LOG_TAG, ...values: unknown[]): void {
    QZLog.write(LOG_LEVEL.Warn, tag, values);
  }

  static info(tag: LOG_TAG, ...values: unknown[]): void {
    QZLog.write(LOG_LEVEL.Info, tag, values);
  }

  static debug(tag: LOG_TAG, ...values: unknown[]): void {
    QZLog.write(LOG_LEVEL.Debug, tag, values);
  }

  /** A negative number changes nothing. */
  static setPrintLog(print: number): void {
    if (print < 0) return;
    QZLog.printValue = print;
    storage.setItem(LOCAL_DATA_KEY_PRINT_LOG, String(print));
  }

  static getPrintLog(): number {
    // Text that is no number counts as 0, and "1.9" as 1.
    QZLog.printValue ??= Math.trunc(Number(storage.getItem(LOCAL_DATA_KEY_PRINT_LOG))) || 0;
    return QZLog.printValue;
  }

  private static write(level: LOG_LEVEL, tag: LOG_TAG, values: unknown[]): void {
    const printed = QZLog.isPrinting();
    const texts = values.map(textOf);
    if (printed && level <= LOG_LEVEL.Error) {
      // Added before the redaction below, so that check points and user info are masked as well.
      texts.push(JSON.stringify(PathTracing.Instance.getCheckPoints()), PathTracing.Instance.getUserInfo());
    }
    const safe = texts.map(redact);
    if (printed) console[severity[level]](tag, ...safe);
    services.hostLog(tag, level, safe.join(' | '));
  }

  private static isPrinting(): boolean {
    // Outside the native app the build alone decides, and the stored switch isn't read.
    if (platform.kind !== 'native') return platform.debugBuild;
    QZLog.debugEnvironment ??= readsDebugEnvironment();
    return QZLog.debugEnvironment || QZLog.getPrintLog() !== 0;
  }
}

function readsDebugEnvironment(): boolean {
  try {
    // Without the file, "null" is parsed and the result is false; broken JSON throws and ends as
    // false too.
    return JSON.parse(services.nativeFile('config.json') ?? 'null')?.env === 'debug';
  } catch {
    return false;
  }
}

function textOf(value: unknown): string {
  // JSON would make "{}" of a plain Error, since its message and stack aren't enumerable.
  if (value instanceof Error) return value.stack ?? String(value);
  if (typeof value !== 'object' || value === null) return String(value);
  try {
    return JSON.stringify(value);
  } catch {
    return String(value);
  }
}
