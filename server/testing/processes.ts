/*
 * Starts the processes of a load test and prepares what they need. startProcess gives the address
 * of a server, prepareChild logs a child in there and stores its progress, and the tokens it
 * returns go into the Load that loadFromProcess hands to a forked load.ts. megabytes reads the
 * memory of a server from outside while it runs.
 */
import { type ChildProcess, fork, spawn } from 'node:child_process';
import { readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { serverArguments } from '../bundle.ts';
import { LEVELS_PLAYED, type Load, type Loaded, TOKEN } from './load.ts';

/**
 * The server gets it in its environment and prepareChild logs in with it, so both must use the
 * same.
 */
const TEST_CODE = '246802';

/** A compiled server in a process of its own, which only this machine reaches. */
export async function startProcess(database: string) {
  // Later keys win over the inherited environment. Port 0 lets the system choose a free one, so
  // several servers can run side by side; the real address is read from the server's output.
  const child = spawn(process.execPath, serverArguments, {
    env: {
      ...process.env,
      PORT: '0',
      DATABASE_URL: database,
      TEST_VERIFY_CODE: TEST_CODE,
      HOST: '127.0.0.1',
    },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const url = await new Promise<string>((resolve, reject) => {
    child.stdout.on('data', (text) => resolve(String(text).match(/http:\S+/)![0]));
    // After the address has come this rejection has no effect, so a later, normal end does no
    // harm.
    child.once('exit', () => reject(new Error('The server did not start')));
  });
  return { process: child, url };
}

/** A child who has played for some weeks. */
export async function prepareChild(url: string, number: number) {
  // Number 7 logs in as 13000000007: a different number gives a different child.
  const login = { mobile: String(13_000_000_000 + number), verifyCode: TEST_CODE };
  const reply = await fetch(`${url}/api/user-center/mobile/verifyCodeLogin`, {
    method: 'POST',
    body: JSON.stringify(login),
  });
  const token: string = (await reply.json()).data.userLoginSummaryInfo.authInfo.authToken;
  await fetch(`${url}/api/varko/user/v3/sync/data`, {
    method: 'POST',
    headers: { [TOKEN]: token },
    body: JSON.stringify(playedLevels()),
  });
  return token;
}

function playedLevels() {
  const figures = {
    practiceCount: 1,
    practiceMaxScore: 8,
    correctQuestionNumber: 8,
    incorrectQuestionNumber: 2,
    timeCost: 42.5,
  };
  // Levels 1 to LEVELS_PLAYED, the same range from which the load picks the levels it reports.
  const travels = Array.from({ length: LEVELS_PLAYED }, (_, i) => ({
    travelId: i + 1,
    gradeType: 2,
    star: 0,
    ...figures,
    practiceData: [{ order: 1, ...figures }],
  }));
  const ratingData = { travelId: 1, gradeType: 2, gradeId: 1 };
  return { gold: 0, pveDatas: travels, kingLevelDatas: [], ratingData, checkinDatas: [] };
}

/** The memory that a process has now, or the largest that it ever had. */
export function megabytes({ pid }: ChildProcess, which: 'VmRSS' | 'VmHWM') {
  const status = readFileSync(`/proc/${pid}/status`, 'utf8');
  // The kernel counts in units of 1024 bytes, the result in millions: 250000 kB are 256 MB.
  return (Number(status.match(new RegExp(`${which}:\\s+(\\d+)`))![1]) * 1024) / 1_000_000;
}

/** Load comes from processes of its own, so that making it doesn't slow its measuring. */
export function loadFromProcess(load: Load): Promise<Loaded> {
  return new Promise((resolve, reject) => {
    const loader = fork(fileURLToPath(new URL('load.ts', import.meta.url)), {
      execArgv: ['--import', 'tsx'],
    });
    // The loader sends its result before it exits, so the rejection below counts only if no result
    // came.
    loader.once('message', (loaded) => resolve(loaded as Loaded));
    loader.once('exit', () => reject(new Error('A loader ended early')));
    loader.send(load);
  });
}
