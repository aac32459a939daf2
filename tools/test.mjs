import { installBrowser, installPackages, run } from './install.mjs';

installPackages();
installBrowser();
run('biome', ['check', '--error-on-warnings', '.']);
run('tsc', ['-p', '.']);
run('tsx', ['tools/missing.ts']);
run('vitest', ['run', ...process.argv.slice(2)]);
