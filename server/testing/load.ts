/*
 * Plays many children at once against running servers and times their calls. It is meant to be
 * forked: the first message brings a Load, load() opens one Device for each token, and the times
 * and errors go back in a single message before the process exits. A Device writes its HTTP by
 * hand on one open socket and has room for one waiting promise, so a caller must await each answer
 * before it sends the next request.
 */
import { randomUUID } from 'node:crypto';
import { once } from 'node:events';
import { connect, type Socket } from 'node:net';
import { setTimeout } from 'node:timers/promises';

export const TOKEN = 'CX-UserAgent-appUserAuthToken';
const REPORT = '/api/varko/user/v3/reportPracticeData';
const HOME_DATA = '/api/varko/user/v3/getPveData';
export const LEVELS_PLAYED = 40;

export interface Load {
  urls: string[];
  tokens: string[];
  seconds: number;
  /** Mean seconds between a child's calls; none without it. */
  pause?: number;
}

export interface Loaded {
  times: number[];
  errors: number;
}

const practice = (travelId: number) =>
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

/** Each child reports a level and reads its home data in turn. */
async function load({ urls, tokens, seconds, pause = 0 }: Load): Promise<Loaded> {
  const until = performance.now() + seconds * 1000;
  const times: number[] = [];
  let errors = 0;
  const play = async (token: string, number: number) => {
    const device = await Device.open(urls[number % urls.length]!, token);
    for (let turn = 0; performance.now() < until; turn++) {
      // Evenly spread between nothing and twice the pause, so the mean is the pause: 1.5 gives 0
      // to 3000 ms. It lies before the clock starts and isn't measured.
      if (pause > 0) await setTimeout(Math.random() * pause * 2000);
      const start = performance.now();
      // Reports fall on even turns, so turn 0 reports level 1, turn 2 level 3, turn 38 level 39,
      // and turn 40 level 1 again.
      const good =
        turn % 2 === 0
          ? await device.post(REPORT, practice((turn % LEVELS_PLAYED) + 1))
          : await device.get(HOME_DATA);
      times.push(performance.now() - start);
      if (!good) errors++;
    }
    device.close();
  };
  await Promise.all(tokens.map(play));
  return { times, errors };
}

/**
 * One child's connection, which does only what this load needs: an HTTP client would take as much of the machine as the
 * server that is measured.
 */
class Device {
  private received = '';
  private answered: (good: boolean) => void = () => {};

  private constructor(
    private readonly socket: Socket,
    private readonly headers: string,
  ) {
    // One character for each byte, so that lengths of text can be compared with Content-Length; in
    // UTF-8 a Chinese character would count as one instead of three.
    socket.setEncoding('latin1');
    socket.on('data', (text: string) => this.take(text));
    // A connection that ends in the middle of a call settles it as failed; after an answer this
    // does nothing, as a promise settles once.
    socket.on('close', () => this.answered(false));
    // Without a listener an 'error' event would be thrown; the 'close' that follows it does the
    // work.
    socket.on('error', () => {});
  }

  static async open(url: string, token: string): Promise<Device> {
    const { hostname, port, host } = new URL(url);
    const socket = connect({ host: hostname, port: Number(port), noDelay: true });
    await once(socket, 'connect');
    return new Device(socket, `Host: ${host}\r\n${TOKEN}: ${token}\r\n`);
  }

  get(path: string) {
    return this.send(`GET ${path} HTTP/1.1\r\n${this.headers}\r\n`);
  }

  /** The body is plain ASCII. */
  post(path: string, body: string) {
    const more = `CX-Request-Id: ${randomUUID()}\r\nContent-Length: ${body.length}\r\n`;
    return this.send(`POST ${path} HTTP/1.1\r\n${this.headers}${more}\r\n${body}`);
  }

  close() {
    this.socket.end();
  }

  /** Whether the request was answered well. */
  private send(request: string): Promise<boolean> {
    // A destroyed socket brings no further 'close', so a promise made now would stay open for
    // ever.
    if (this.socket.destroyed) return Promise.resolve(false);
    return new Promise((resolve) => {
      this.answered = resolve;
      this.socket.write(request);
    });
  }

  private take(text: string) {
    this.received += text;
    const head = this.received.indexOf('\r\n\r\n');
    if (head < 0) return;
    const length = /\r\ncontent-length: (\d+)/i.exec(this.received.slice(0, head))?.[1];
    if (length === undefined) throw new Error('The server left out the length of its answer');
    // With the blank line at 100 and a length of 50, the answer is whole from 154 characters on;
    // until then the next piece is awaited.
    if (this.received.length < head + 4 + Number(length)) return;
    const good = this.received.startsWith('HTTP/1.1 200');
    this.received = '';
    this.answered(good);
  }
}

// Exiting in the callback of send lets the result leave first; an earlier exit could lose it.
process.once('message', async (message) => {
  process.send!(await load(message as Load), () => process.exit());
});
