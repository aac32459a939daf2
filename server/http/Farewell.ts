import type { Server, ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';

/** Milliseconds in which whoever plays has most likely asked for something. */
const LASTS = 3000;

/** Ends the connections that others keep, each with an answer: what is sent on a closed one would be lost. */
export class Farewell {
  private readonly underWay = new Set<ServerResponse>();
  private isSaid = false;

  constructor(server: Server) {
    server.prependListener('request', (_, response: ServerResponse) => {
      if (this.isSaid) response.setHeader('connection', 'close');
      this.underWay.add(response);
      response.once('close', () => this.underWay.delete(response));
    });
  }

  say(): Promise<void> {
    this.isSaid = true;
    for (const response of this.underWay)
      if (!response.headersSent) response.setHeader('connection', 'close');
    return setTimeout(LASTS);
  }
}
