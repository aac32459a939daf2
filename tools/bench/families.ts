import { spawnSync } from 'node:child_process';
import { tell } from './tell.ts';

// The test of weak networks, which `npm test` runs with a few families, with a thousand children.

const FAMILIES = 500;

const { status } = spawnSync('node_modules/.bin/vitest', ['run', 'assets/Script/user/weakNetworks.test.ts'], {
  env: { ...process.env, FAMILIES: String(FAMILIES) },
  stdio: ['ignore', 'ignore', 'inherit'],
});
const kept = status === 0;
tell(`${FAMILIES * 2} children on weak networks`, kept ? 'all arrived once' : 'not all', 'all', kept);
