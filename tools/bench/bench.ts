import { createServer } from 'vite';
import { openBrowser } from '../browser.ts';

interface Pair {
  engine: number;
  bare: number;
  ratio: number;
}

const server = await createServer({
  server: { port: 0, host: '127.0.0.1', hmr: false, watch: null },
  logLevel: 'error',
});
await server.listen();
const browser = await openBrowser();
const page = await browser.newPage();
page.on('pageerror', (error) => console.log(error.stack));
page.on('console', (message) => message.type() === 'error' && console.log(message.text()));
await page.goto(`${server.resolvedUrls!.local[0]}tools/bench/engine.html`);
const result = (await page.evaluate(
  () => (window as unknown as { result: Promise<unknown> }).result,
)) as Record<string, Pair>;
for (const [name, { engine, bare, ratio }] of Object.entries(result)) {
  console.log(`${name}: ${engine.toFixed(2)} ms against ${bare.toFixed(2)} ms, ${ratio.toFixed(2)} times`);
}
await browser.close();
await server.close();
