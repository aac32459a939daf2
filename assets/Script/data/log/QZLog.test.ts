/*
 * Runs the logger on freshly loaded modules, with an array in place of the host, and checks what
 * arrives there and what is printed. A test that needs other services, such as a debug config.json
 * or a user with a token, calls start() again with them. Logger and check points come from the
 * same load, so a point added in a test shows up in the error logged after it.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import type { services } from '../services.ts';

type Log = typeof import('./QZLog.ts') & typeof import('./PathTracing.ts');
let log: Log;
let sent: [string, number, string][];

/** The logger as at the start of a run. */
async function start(upward: Partial<typeof services> = {}): Promise<void> {
  // The logger's static fields and the redaction pattern live as long as their modules, so without
  // a reload one test's environment would carry over to the next. The services are imported after
  // the reset, so that the logger gets this same instance.
  vi.resetModules();
  vi.restoreAllMocks();
  const fresh = (await import('../services.ts')).services;
  sent = [];
  Object.assign(fresh, { hostLog: (...line: [string, number, string]) => sent.push(line), ...upward });
  log = { ...(await import('./QZLog.ts')), ...(await import('./PathTracing.ts')) };
  log.QZLog.setPrintLog(0);
}

beforeEach(() => start());

describe('log lines', () => {
  it('reach the host, printed or not', () => {
    const info = vi.spyOn(console, 'info').mockImplementation(() => {});
    log.QZLog.info('WrongQuestionSetListView', '有未消灭的错题', 3);
    expect(info).not.toHaveBeenCalled();
    log.QZLog.setPrintLog(1);
    // Ignored as negative, so the 1 stays and the next line is printed.
    log.QZLog.setPrintLog(-1);
    log.QZLog.info('WrongQuestionSetListView', '有未消灭的错题', 3);
    expect(info).toHaveBeenCalledWith('WrongQuestionSetListView', '有未消灭的错题', '3');
    expect(sent).toEqual(Array(2).fill(['WrongQuestionSetListView', 3, '有未消灭的错题 | 3']));
  });

  it('are printed in a debug environment, errors with the way that led there', async () => {
    await start({ nativeFile: () => '{"env":"debug"}' });
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    log.PathTracing.Instance.addCheckPoint('AppStart.start()');
    log.QZLog.error('AppStart', 'broken');
    expect(error.mock.calls[0]?.slice(0, 2)).toEqual(['AppStart', 'broken']);
    expect(sent[0]?.[2]).toMatch(
      /^broken \| \[\{"position":"AppStart.start\(\)","time":"\d+\.\d{3}"\}\] \| null$/,
    );
  });

  it('carry no token and no key, plain or encoded', async () => {
    // Its signs need escaping in a pattern, and each encoding changes them again: "+" becomes %2B,
    // then %252B.
    let userToken = 'aB+/9=';
    const pvpModel = { CurSportsSeason: 1, CurSportsSeasonTime: 2 };
    await start({
      userModel: () => ({ ucId: 'u1', userToken, pvpModel }),
      applicationKeys: () => ['', 'KEY1'],
      nativeFile: () => '{"env":"debug"}',
    });
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const once = encodeURIComponent(userToken);
    log.QZLog.error('Default', `t=${userToken}&u=${once}&v=${encodeURIComponent(once)}`, { key: 'KEY1' });
    expect(sent[0]?.[2]).toContain('t=***&u=***&v=*** | {"key":"***"} | [] | {"ucId":"u1","pvpModel"');
    expect(sent[0]?.[2]).not.toContain('userToken');
    // The pattern is kept from line to line, so a new token has to replace it.
    userToken = 'next';
    log.QZLog.info('Default', 't=next');
    expect(sent[1]?.[2]).toBe('t=***');
  });
});

describe('check points', () => {
  it('name the class that defines the method, and its plain arguments', async () => {
    const { hookCheckPoint, PathTracing } = log;
    class Page {
      @hookCheckPoint
      startLevel(..._values: unknown[]) {
        return 'started';
      }

      @hookCheckPoint
      static open() {
        throw new Error('no page');
      }
    }
    class HomePage extends Page {
      @hookCheckPoint
      override startLevel(...values: unknown[]) {
        return super.startLevel(...values);
      }
    }
    class OtherPage extends Page {}
    // One call leaves two points, as the override and the method it reaches through super are both
    // hooked.
    expect(new HomePage().startLevel(5, {}, undefined)).toBe('started');
    new OtherPage().startLevel('practice', true);
    // The point is recorded although the method throws.
    expect(() => OtherPage.open()).toThrow('no page');
    expect(PathTracing.Instance.getCheckPoints().map((point) => point.position)).toEqual([
      'HomePage.startLevel(5,object,object)',
      'Page.startLevel(5,object,object)',
      'Page.startLevel(practice,true)',
      'Page.open()',
    ]);
  });
});
