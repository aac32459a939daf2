import { execFile } from 'node:child_process';
import { join } from 'node:path';
import { promisify } from 'node:util';
import type { Plugin, ViteDevServer } from 'vite';

interface GeneratedModule {
  /** What the game imports: `virtual:` and this name. */
  name: string;
  /** Writes below `.cache` what the module's code is made from; quick when nothing changed. */
  script: string;
  /** The module's code, from what the script wrote. */
  code(root: string): string;
  /** Whether a changed file calls for the script. */
  concerns(file: string, root: string): boolean;
}

/** A module made by a script before the game is served, built or tested, and again when its sources change. */
export function generatedModule({ name, script, code, concerns }: GeneratedModule): Plugin {
  const id = `virtual:${name}`;
  const resolved = `\0${id}`;
  let root = '';
  let running: Promise<void> | null = null;

  async function run(): Promise<void> {
    const command = promisify(execFile)(process.execPath, ['--import', 'tsx', join(root, script)], {
      cwd: root,
    });
    const { stderr } = await command.catch((error: { stderr: string }) => error);
    if (stderr) console.error(stderr.trim());
  }

  async function runAgain(server: ViteDevServer): Promise<void> {
    await running;
    running = run();
    await running;
    const module = server.moduleGraph.getModuleById(resolved);
    if (module) server.moduleGraph.invalidateModule(module);
    server.ws.send({ type: 'full-reload' });
  }

  return {
    name,
    configResolved(config) {
      root = config.root;
    },
    resolveId: (wanted) => (wanted === id ? resolved : undefined),
    async load(wanted) {
      if (wanted !== resolved) return undefined;
      running ??= run();
      await running;
      return code(root);
    },
    configureServer(server) {
      let timer: NodeJS.Timeout | undefined;
      server.watcher.on('all', async (_event, file) => {
        // Nothing was made that could be out of date.
        if (!running) return;
        await running;
        if (!concerns(file, root)) return;
        clearTimeout(timer);
        timer = setTimeout(() => runAgain(server), 100);
      });
    },
  };
}
