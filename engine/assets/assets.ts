import { Asset, AudioClip, type ImageAsset, type JsonAsset } from './Asset.ts';
import { findPicture, frameLoader, textureLoader } from './pictures.ts';
import { loadRemote } from './remote.ts';
import type { SpriteFrame } from './SpriteFrame.ts';
import type { Texture2D } from './Texture2D.ts';
import { tableLoader } from './tables.ts';

export type { RemoteOptions } from './remote.ts';

/** What a typed load gives. The modules that define prefabs and figures add theirs by declaration merging. */
export interface AssetKinds {
  spriteFrame: SpriteFrame;
  texture: Texture2D;
  image: ImageAsset;
  json: JsonAsset;
  audioClip: AudioClip;
}

export type AssetKind = keyof AssetKinds;

/** Knows all assets of one kind by their path in the resources bundle, without extension. */
export interface AssetLoader<T extends Asset = Asset> {
  has(path: string): boolean;
  /** May reject or give null; the store says so and lets a later request try again. */
  load(path: string): Promise<T | null>;
  paths(): Iterable<string>;
}

const loaders = new Map<AssetKind, AssetLoader>();
const loaded = new Map<string, Asset>();
const loading = new Map<string, Promise<Asset | null>>();
const reported = new Set<string>();

/** Pictures are asked for as "path/spriteFrame"; the picture is the same with and without. */
function plain(path: string): string {
  return path.replace(/\/(spriteFrame|texture)$/, '');
}

function complain(path: string, kind: AssetKind | undefined, error?: unknown): null {
  const key = `${kind ?? ''} ${path}`;
  if (!reported.has(key)) {
    reported.add(key);
    console.error(`no ${kind ?? 'asset'} at "${path}"`, ...(error === undefined ? [] : [error]));
  }
  return null;
}

function kindOf(path: string): AssetKind | undefined {
  for (const [kind, loader] of loaders) if (loader.has(path)) return kind;
  return undefined;
}

function getIfLoaded(path: string, kind = kindOf(plain(path))): Asset | null {
  const asset = loaded.get(`${kind} ${plain(path)}`);
  return asset?.isLoaded ? asset : null;
}

/** Until it is unloaded: then nothing of it stays in memory. */
function remember(key: string, asset: Asset): void {
  // Its content had gone and came back.
  if (loaded.get(key) === asset) return;
  loaded.set(key, asset);
  const forget = asset.onChange(() => {
    if (asset.isValid) return;
    forget();
    if (loaded.get(key) === asset) loaded.delete(key);
  });
}

async function request(path: string, kind: AssetKind, loader: AssetLoader): Promise<Asset | null> {
  try {
    const asset = await loader.load(path);
    if (!asset) return complain(path, kind);
    remember(`${kind} ${path}`, asset);
    return asset;
  } catch (error) {
    return complain(path, kind, error);
  }
}

function load<K extends AssetKind>(path: string, kind: K): Promise<AssetKinds[K] | null>;
function load(path: string, kind?: AssetKind): Promise<Asset | null>;
async function load(path: string, wanted?: AssetKind): Promise<Asset | null> {
  const name = plain(path);
  const kind = wanted ?? kindOf(name);
  const loader = kind && loaders.get(kind);
  if (!kind || !loader?.has(name)) return complain(path, wanted);
  const ready = getIfLoaded(name, kind);
  if (ready) return ready;
  const key = `${kind} ${name}`;
  const answer = loading.get(key) ?? request(name, kind, loader).finally(() => loading.delete(key));
  loading.set(key, answer);
  return answer;
}

function get<K extends AssetKind>(path: string, kind: K): AssetKinds[K] | null;
function get(path: string, kind?: AssetKind): Asset | null;
function get(path: string, kind?: AssetKind): Asset | null {
  return getIfLoaded(path, kind);
}

function spriteFrame(path: string): SpriteFrame | null {
  return findPicture(plain(path)) ?? complain(path, 'spriteFrame');
}

function pathsIn(folder: string, kind: AssetKind): string[] {
  const start = `${folder.replace(/\/+$/, '')}/`;
  return [...(loaders.get(kind)?.paths() ?? [])].filter((path) => path.startsWith(start));
}

function loadDir<K extends AssetKind>(folder: string, kind: K): Promise<AssetKinds[K][]>;
function loadDir(folder: string, kind?: AssetKind): Promise<Asset[]>;
async function loadDir(folder: string, wanted?: AssetKind): Promise<Asset[]> {
  const kinds = wanted ? [wanted] : [...loaders.keys()];
  const requests = kinds.flatMap((kind) => pathsIn(folder, kind).map((path) => load(path, kind)));
  if (!requests.length) complain(folder, wanted);
  return (await Promise.all(requests)).filter((asset) => asset !== null);
}

/** Also a picture whose pixels have gone: they come back. */
const named = (path: string) => findPicture(plain(path)) ?? getIfLoaded(path);

function keep(paths: Iterable<string>): () => void {
  const kept = Array.from(paths, (path) => named(path)?.addRef());
  return () => {
    for (const asset of kept.splice(0)) asset?.decRef();
  };
}

/** The resources bundle (`assets/resources`) and what comes from the net. Nothing here ever throws. */
export const assets = {
  /** The asset at a path without extension, or null with one console line; requests in flight are shared. */
  load,
  /** Every asset below a folder; one that fails is left out. */
  loadDir,
  /** The paths of all assets of a kind below a folder. */
  pathsIn,
  /** Whether the bundle has something at the path; loads nothing. */
  has: (path: string): boolean => kindOf(plain(path)) !== undefined,
  /** The asset if it is in memory. */
  get,
  /** Keeps what stands at the paths in memory until the function that it gives is called. */
  keep,
  /** A packaged picture at once: its sizes are known, its pixels follow by themselves when somebody keeps it. */
  spriteFrame,
  /** A picture, table, text or sound by address (http, https, data, blob), or null. */
  loadRemote,
  /** Makes a kind of asset loadable; a later loader of the same kind takes its place. */
  registerLoader<K extends AssetKind>(kind: K, loader: AssetLoader<AssetKinds[K]>): void {
    loaders.set(kind, loader);
  },
  /** Frees what every keeper gave back. Call it once the next scene runs, so that what both use stays. */
  releaseUnused(): void {
    Asset._unloadReleased();
  },
};

assets.registerLoader('spriteFrame', frameLoader);
assets.registerLoader('texture', textureLoader);
assets.registerLoader('json', tableLoader);
// A sound's path says it all, until the sound player registers what it can really play.
assets.registerLoader('audioClip', {
  has: (path) => path.startsWith('Audio/'),
  load: async (path) => new AudioClip(path),
  paths: () => [],
});
