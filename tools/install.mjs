import { execFileSync, spawnSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Runs a program of the project's packages, or of the system, in its own folder; its end is this one's. */
export function run(command, args, env = {}) {
  const { status } = spawnSync(command, args, {
    cwd: root,
    stdio: 'inherit',
    env: { ...process.env, PATH: `${root}node_modules/.bin:${process.env.PATH}`, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** Installs the packages where they are missing or the lock file changed since. */
export function installPackages() {
  const done = `${root}node_modules/.package-lock.json`;
  if (existsSync(done) && statSync(done).mtimeMs >= statSync(`${root}package-lock.json`).mtimeMs) return;
  console.log('Installing packages …');
  run('npm', ['ci', '--include=dev', '--no-audit', '--no-fund']);
}

function has(program) {
  return spawnSync('which', [program], { stdio: 'ignore' }).status === 0;
}

/** Tests that need a browser say so and skip where none can be had. */
export function installBrowser() {
  if (process.env.CHROMIUM || has('chromium') || has('google-chrome') || !has('apt-get')) return;
  if (process.getuid?.() !== 0) return;
  console.log('Installing a browser for the tests …');
  try {
    execFileSync('apt-get', ['update'], { stdio: 'ignore' });
    execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], { stdio: 'ignore' });
  } catch {
    console.log('No browser could be installed.');
  }
}
