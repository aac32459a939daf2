import { type IncomingMessage, type OutgoingHttpHeaders, ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';

/** Milliseconds in which whoever plays has most likely asked for something. */
const LASTS = 3000;

/**
 * Ends the connections that others keep, each with an answer: what is sent on a closed one would be lost. Answers learn of
 * it when they are written. A list of those under way would keep every request in memory, long after its end.
 */
export class Farewell {
  private isSaid = false;

  /** For the server that is to say farewell. */
  readonly options = { ServerResponse: answerThat(() => this.isSaid) };

  say(): Promise<void> {
    this.isSaid = true;
    return setTimeout(LASTS);
  }
}

const answerThat = (closes: () => boolean) =>
  class<Request extends IncomingMessage> extends ServerResponse<Request> {
    override writeHead(status: number, ...more: unknown[]): this {
      if (closes()) this.setHeader('connection', 'close');
      return super.writeHead(status, ...(more as [OutgoingHttpHeaders]));
    }
  };
