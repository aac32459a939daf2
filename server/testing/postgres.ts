/*
 * Runs a PostgreSQL for tests that leaves nothing behind once stopped. startPostgres looks for
 * installed programs or installs them, creates the data in a fresh temporary folder, starts the
 * server and returns when pg_isready succeeds. The folder holds both data and socket, so stop()
 * must wait for the process to end before it removes it.
 */
import { type ChildProcess, execFileSync, spawn } from 'node:child_process';
import { chownSync, existsSync, mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

export interface Cluster {
  url: string;
  /** Where its socket lies. */
  folder: string;
  stop(): Promise<void>;
}

const INSTALLED = '/usr/lib/postgresql';

/** Starts an empty PostgreSQL of its own on a socket in a temporary folder; nothing where none can be had. */
export async function startPostgres({ durable = false } = {}): Promise<Cluster | undefined> {
  const programs = findPrograms() ?? install();
  if (!programs) {
    console.warn('No PostgreSQL on this machine and none to install: what needs it is skipped');
    return undefined;
  }
  const folder = mkdtempSync(join(tmpdir(), 'game-postgres-'));
  const user = unprivileged();
  // The folder was made by root and is closed to others, but initdb and the server run as this
  // user and write into it.
  if (user) chownSync(folder, user.uid, user.gid);
  const data = join(folder, 'data');
  const options = { ...user, cwd: folder, stdio: 'ignore' as const };
  execFileSync(
    join(programs, 'initdb'),
    ['-D', data, '-U', 'game', '--auth=trust', '-E', 'UTF8', '--locale=C', '--no-sync'],
    options,
  );
  const settings = [
    'listen_addresses=',
    `unix_socket_directories=${folder}`,
    `fsync=${durable ? 'on' : 'off'}`,
  ];
  const server = spawn(
    join(programs, 'postgres'),
    ['-D', data, ...settings.flatMap((one) => ['-c', one])],
    options,
  );
  // The folder takes the place of the host, so its slashes must be encoded: /tmp/a becomes
  // %2Ftmp%2Fa.
  const url = `postgres://game@${encodeURIComponent(folder)}/postgres`;
  await untilReady(join(programs, 'pg_isready'), folder, server);
  return {
    url,
    folder,
    async stop() {
      // SIGINT asks PostgreSQL for a fast shutdown, which doesn't wait for clients to leave.
      await ended(server, 'SIGINT');
      rmSync(folder, { recursive: true, force: true });
    },
  };
}

function findPrograms() {
  if (!existsSync(INSTALLED)) return undefined;
  // Newest first, compared as numbers: as text, 9 would come before 16.
  const versions = readdirSync(INSTALLED).sort((a, b) => Number(b) - Number(a));
  // A version's folder may lack the server's programs, so the newest that has initdb is taken.
  return versions
    .map((version) => join(INSTALLED, version, 'bin'))
    .find((bin) => existsSync(join(bin, 'initdb')));
}

function install() {
  // Where the platform has no getuid, the comparison fails as well and nothing is installed.
  if (process.getuid?.() !== 0 || !existsSync('/usr/bin/apt-get')) return undefined;
  try {
    const environment = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
    execFileSync('apt-get', ['install', '-y', '-q', 'postgresql'], { stdio: 'ignore', env: environment });
  } catch {
    return undefined;
  }
  return findPrograms();
}

/** PostgreSQL refuses to run as root. */
function unprivileged() {
  if (process.getuid?.() !== 0) return undefined;
  const id = (flag: string) => Number(execFileSync('id', [flag, 'nobody'], { encoding: 'utf8' }));
  return { uid: id('-u'), gid: id('-g') };
}

async function untilReady(pgIsReady: string, socketFolder: string, server: ChildProcess) {
  // A failed check throws and is followed by a tenth of a second of waiting, so the server gets at
  // least ten seconds.
  for (let tries = 0; tries < 100; tries++) {
    try {
      execFileSync(pgIsReady, ['-h', socketFolder], { stdio: 'ignore' });
      return;
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 100));
    }
  }
  await ended(server, 'SIGKILL');
  throw new Error('PostgreSQL did not start');
}

export function ended(process: ChildProcess, signal: NodeJS.Signals) {
  return new Promise<void>((resolve) => {
    // A process that has already ended sends no second 'exit', and waiting for one would never
    // end.
    if (process.exitCode !== null || process.signalCode !== null) return resolve();
    process.once('exit', () => resolve());
    process.kill(signal);
  });
}
