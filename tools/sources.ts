import { createServer } from 'vite';

/** Serves the sources as they are, without watching them: for scripts that open a page of their own. */
export async function serveSources(): Promise<{ address: string; close(): Promise<void> }> {
  const server = await createServer({
    server: { port: 0, host: '127.0.0.1', hmr: false, watch: null },
    logLevel: 'error',
  });
  await server.listen();
  return { address: server.resolvedUrls!.local[0]!, close: () => server.close() };
}
