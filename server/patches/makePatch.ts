import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { cp, mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises';
import { join, relative, sep } from 'node:path';
import { pathToFileURL } from 'node:url';
import { readSettings } from '../settings.ts';
import { type Folders, servedGame } from './patches.ts';

const PLATFORMS = ['android', 'ios'];

/** Puts a folder of new files up as a patch for the game that is served: what is half done is never served. */
export async function makePatch(folders: Folders, version: number, files: string) {
  const { patchFolder } = folders;
  const game = await servedGame(folders);
  const unfinished = join(patchFolder, `unfinished-${version}`);
  await rm(unfinished, { recursive: true, force: true });
  for (const platform of PLATFORMS) {
    const folder = join(unfinished, platform);
    await mkdir(folder, { recursive: true });
    await cp(files, folder, { recursive: true });
    const assets = await describeFiles(folder);
    const manifest = {
      packageUrl: '',
      remoteManifestUrl: 'project.manifest',
      remoteVersionUrl: 'version.manifest',
      version: String(version),
      game,
    };
    await writeFile(join(folder, 'version.manifest'), JSON.stringify(manifest));
    await writeFile(
      join(folder, 'project.manifest'),
      JSON.stringify({ ...manifest, assets, searchPaths: [] }),
    );
  }
  await rm(join(patchFolder, String(version)), { recursive: true, force: true });
  await rename(unfinished, join(patchFolder, String(version)));
}

async function describeFiles(folder: string) {
  const assets: Record<string, { size: number; md5: string }> = {};
  for (const entry of await readdir(folder, { recursive: true, withFileTypes: true })) {
    if (!entry.isFile()) continue;
    const path = join(entry.parentPath, entry.name);
    const content = await readFile(path);
    const name = relative(folder, path).split(sep).join('/');
    assets[name] = { size: content.length, md5: createHash('md5').update(content).digest('hex') };
  }
  return assets;
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  const [version, files] = process.argv.slice(2);
  if (!/^\d+$/.test(version ?? '') || !files || !existsSync(files)) {
    console.error('Name a version number and a folder of files');
    process.exit(1);
  }
  await makePatch(readSettings(), Number(version), files);
  console.log(`Patch ${version} is up`);
}
