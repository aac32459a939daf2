import { addressOf, isKeeping, keptFiles } from '#engine/assets/keptFiles';
import { receive } from '#engine/assets/receive';
import { outdateKept } from '../keptVersion.ts';

/** What the worker reads to give a patch's files in place of the game's own. */
interface PatchRecord {
  version: string;
  /** Empty for a patch that didn't start: it stays known, but unused. */
  cache: string;
  /** How many files it has. */
  size: number;
  /** The game's page, without the patch, over which this one was installed. */
  base: string;
}

const RECORDS = 'patch-record';
const FILES = 'patch-files-';
const WORKER = 'patchWorker.js';

/** The files of one patch. The game is untouched by them until `install`, and then changes with its next start. */
export class PatchStore {
  private constructor(
    private readonly version: string,
    private readonly files: Cache,
    private readonly base: string,
  ) {}

  /** Browsers keep files only for pages that come over a safe connection. */
  static isAvailable(): boolean {
    return isKeeping && 'caches' in globalThis && !!globalThis.navigator?.serviceWorker;
  }

  /** Which opens the game from the device. */
  static async startWorker(): Promise<void> {
    await navigator.serviceWorker.register(addressOf(WORKER));
    await navigator.serviceWorker.ready;
  }

  /** Before its files are fetched: the game may be upgraded meanwhile, and then the patch isn't for it. */
  static async open(version: string): Promise<PatchStore> {
    const page = await receive(addressOf('./'), 'no-cache');
    if (!page) throw new Error('the game has no page');
    return new PatchStore(version, await caches.open(FILES + version), await page.text());
  }

  /** Version of the patch that is in use, if any. */
  static async installedVersion(): Promise<string | undefined> {
    const record = await (await caches.open(RECORDS)).match(addressOf('patch.json'));
    return record && ((await record.json()) as PatchRecord).version;
  }

  async read(path: string): Promise<Uint8Array | undefined> {
    const file = await this.files.match(addressOf(path));
    return file && new Uint8Array(await file.arrayBuffer());
  }

  async write(path: string, content: Uint8Array<ArrayBuffer>, type: string): Promise<void> {
    await this.files.put(addressOf(path), new Response(content, { headers: { 'content-type': type } }));
  }

  /** One record switches from the old files to the new ones, so a start finds either all or none of them. */
  async install(): Promise<void> {
    await PatchStore.startWorker();
    const { version, base } = this;
    const cache = FILES + version;
    const { length: size } = await this.files.keys();
    const record: PatchRecord = { version, cache, size, base };
    await (await caches.open(RECORDS)).put(addressOf('patch.json'), new Response(JSON.stringify(record)));
    const kept = await keptFiles();
    if ((await (await kept.match(addressOf('./')))?.text()) !== base) await outdateKept(kept);
    const older = (await caches.keys()).filter((name) => name.startsWith(FILES) && name !== cache);
    await Promise.all(older.map((name) => caches.delete(name)));
  }
}
