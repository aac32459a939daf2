import type { Server } from 'node:http';
import { pathToFileURL } from 'node:url';
import { serve } from '@hono/node-server';

import { keepHouse } from './housekeeping.ts';
import { createApp } from './http/app.ts';
import { readSettings, type Settings } from './settings.ts';
import { openStore } from './store/store.ts';
import { aside } from './workbook/aside.ts';

/** Milliseconds that answers under way may take when the server is to end. */
const PATIENCE = 5000;

export interface RunningServer {
  port: number;
  url: string;
  /** Answers what is under way, then closes the database. */
  close(): Promise<void>;
}

/** Starts the backend, which also serves the built game. Port 0 takes any free one. */
export async function startServer(changes: Partial<Settings> = {}): Promise<RunningServer> {
  const settings = { ...readSettings(), ...changes };
  const store = await openStore(settings.database, settings.databaseConnections);
  const app = createApp(store, settings);
  const { server, port } = await new Promise<{ server: Server; port: number }>((resolve, reject) => {
    const server = serve({ fetch: app.fetch, port: settings.port, hostname: settings.host }, (address) =>
      resolve({ server, port: address.port }),
    ) as Server;
    server.once('error', reject);
  }).catch(async (failure) => {
    await store.close();
    throw failure;
  });
  const leaveHouse = keepHouse(store, settings);
  return {
    port,
    url: `http://${settings.host === '0.0.0.0' ? 'localhost' : settings.host}:${port}`,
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
  const server = await startServer().catch((failure: NodeJS.ErrnoException) => {
    if (failure.code !== 'EADDRINUSE') throw failure;
    console.error(`Port ${readSettings().port} is taken: choose another one with PORT.`);
    process.exit(1);
  });
  console.log(`The game is at ${server.url}`);
  for (const signal of ['SIGINT', 'SIGTERM'] as const)
    process.once(signal, () => server.close().finally(() => process.exit(0)));
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) await runServer();
