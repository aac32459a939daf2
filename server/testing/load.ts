import { randomUUID } from 'node:crypto';
import { Agent, request } from 'node:http';

export const TOKEN = 'CX-UserAgent-appUserAuthToken';
export const REPORT = '/api/varko/user/v3/reportPracticeData';
const HOME_DATA = '/api/varko/user/v3/getPveData';
export const LEVELS_PLAYED = 40;

export interface Load {
  urls: string[];
  tokens: string[];
  seconds: number;
}

export interface Loaded {
  times: number[];
  errors: number;
}

export const practice = (travelId: number) =>
  JSON.stringify({
    gradeType: 2,
    grade: 1,
    practiceScore: 8,
    travelId,
    order: 1,
    correctQuestionNumber: 8,
    incorrectQuestionNumber: 2,
    timeCost: 42.5,
  });

/** Each child reports a level and reads its home data in turn, without a pause. */
async function load({ urls, tokens, seconds }: Load): Promise<Loaded> {
  const agent = new Agent({ keepAlive: true });
  const until = performance.now() + seconds * 1000;
  const times: number[] = [];
  let errors = 0;
  const play = async (token: string, number: number) => {
    const url = urls[number % urls.length]!;
    for (let turn = 0; performance.now() < until; turn++) {
      const start = performance.now();
      const good =
        turn % 2 === 0
          ? await ask(agent, url + REPORT, token, practice((turn % LEVELS_PLAYED) + 1))
          : await ask(agent, url + HOME_DATA, token);
      times.push(performance.now() - start);
      if (!good) errors++;
    }
  };
  await Promise.all(tokens.map(play));
  agent.destroy();
  return { times, errors };
}

/** Whether the request was answered well. */
function ask(agent: Agent, url: string, token: string, body?: string) {
  const headers = { [TOKEN]: token, ...(body && { 'CX-Request-Id': randomUUID() }) };
  return new Promise<boolean>((resolve) => {
    const sent = request(url, { agent, method: body ? 'POST' : 'GET', headers }, (reply) => {
      reply.resume();
      reply.once('end', () => resolve(reply.statusCode === 200));
    });
    sent.once('error', () => resolve(false));
    sent.end(body);
  });
}

process.once('message', async (message) => {
  process.send!(await load(message as Load), () => process.exit());
});
