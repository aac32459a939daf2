import type { Server } from 'node:http';
import { pathToFileURL } from 'node:url';
import { serve } from '@hono/node-server';

import { keepHouse } from './housekeeping.ts';
import { createApp } from './http/app.ts';
import { Farewell } from './http/Farewell.ts';
import { CannotStart, readSettings, type Settings, whatIsMissing } from './settings.ts';
import { openStore } from './store/store.ts';
import { aside } from './workbook/aside.ts';

/** Milliseconds that answers under way may take when the server is to end. */
const PATIENCE = 4000;
/** Milliseconds after which the process ends, whatever it still waits for, such as a database that is gone. */
const LONGEST_END = 8000;
/** Proxies keep an unused connection for a minute. Whoever sends must be the first to close it, or a report is lost. */
const KEPT_FOR = 65_000;

export interface RunningServer {
  port: number;
  url: string;
  /** Serves on for some seconds, in which those who keep a connection are told to open another one, elsewhere. */
  sayFarewell(): Promise<void>;
  /** Answers what is under way, then closes the database. */
  close(): Promise<void>;
}

/** Starts the backend, which also serves the built game. Port 0 takes any free one. */
export async function startServer(changes: Partial<Settings> = {}): Promise<RunningServer> {
  const settings = { ...readSettings(), ...changes };
  const store = await openStore(settings.database, settings.databaseConnections);
  const app = createApp(store, settings);
  const farewell = new Farewell();
  const { server, port } = await new Promise<{ server: Server; port: number }>((resolve, reject) => {
    const { host: hostname, port } = settings;
    const options = { fetch: app.fetch, port, hostname, serverOptions: farewell.options };
    const server = serve(options, (address) => resolve({ server, port: address.port })) as Server;
    server.keepAliveTimeout = KEPT_FOR;
    server.once('error', reject);
  }).catch(async (failure: NodeJS.ErrnoException) => {
    await store.close();
    throw new CannotStart(
      failure.code === 'EADDRINUSE'
        ? `Port ${settings.port} is taken: choose another one with PORT`
        : `HOST=${settings.host} PORT=${settings.port} can't be used: ${failure.message}`,
      { cause: failure },
    );
  });
  const leaveHouse = keepHouse(store, settings);
  return {
    port,
    url: `http://${settings.host === '0.0.0.0' ? 'localhost' : settings.host}:${port}`,
    sayFarewell: () => farewell.say(),
    async close() {
      const impatience = setTimeout(() => server.closeAllConnections(), PATIENCE);
      await new Promise<void>((resolve) => {
        server.close(() => resolve());
      });
      clearTimeout(impatience);
      await leaveHouse();
      await aside.end();
      await store.close();
    },
  };
}

/** Serves until the process is told to end. */
export async function runServer(): Promise<void> {
  try {
    const settings = readSettings();
    const server = await startServer(settings);
    console.log(`The game is at ${server.url}`);
    for (const lack of whatIsMissing(settings)) console.warn(lack);
    for (const signal of ['SIGINT', 'SIGTERM'] as const)
      process.once(signal, async () => {
        setTimeout(() => process.exit(0), LONGEST_END);
        if (settings.production) await server.sayFarewell();
        await server.close().finally(() => process.exit(0));
      });
  } catch (failure) {
    if (!(failure instanceof CannotStart)) throw failure;
    console.error(failure.message);
    process.exit(1);
  }
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) await runServer();
