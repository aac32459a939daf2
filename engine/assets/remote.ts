import { type Asset, AudioClip, ImageAsset, JsonAsset, TextAsset } from './Asset.ts';
import { decodeImage } from './image.ts';
import { receive } from './receive.ts';

export interface RemoteOptions {
  /** File extension such as ".jpeg", for an address that has none. */
  ext?: string;
}

type Form = 'image' | 'json' | 'text' | 'audio';

const FORMS: Record<string, Form> = {
  png: 'image',
  jpg: 'image',
  jpeg: 'image',
  webp: 'image',
  gif: 'image',
  bmp: 'image',
  svg: 'image',
  json: 'json',
  txt: 'text',
  csv: 'text',
  mp3: 'audio',
  ogg: 'audio',
  wav: 'audio',
  m4a: 'audio',
  aac: 'audio',
};

const PROTOCOLS = ['http:', 'https:', 'data:', 'blob:'];

function formByExtension(extension = ''): Form | undefined {
  return FORMS[extension.replace('.', '').toLowerCase()];
}

function formByType(type: string): Form {
  if (type.startsWith('image/')) return 'image';
  if (type.startsWith('audio/')) return 'audio';
  return type.includes('json') ? 'json' : 'text';
}

/** Fetches an address and works out what it is: by the option, else its extension, else what the server says. */
export async function loadRemote(address: string, options?: RemoteOptions | null): Promise<Asset | null> {
  try {
    const url = new URL(address, globalThis.location?.href);
    // Text for the speech voice: there is nothing to fetch.
    if (url.protocol === 'speech:') return new AudioClip(address);
    if (!PROTOCOLS.includes(url.protocol)) return null;
    const blob = await receive(url.href);
    if (!blob) return null;
    const extension = options?.ext ?? /\.\w+$/.exec(url.pathname)?.[0];
    switch (formByExtension(extension) ?? formByType(blob.type)) {
      case 'image':
        return new ImageAsset(address, await decodeImage(blob));
      case 'audio':
        return new AudioClip(address, await blob.arrayBuffer());
      case 'json':
        return new JsonAsset(address, JSON.parse(await blob.text()));
      case 'text':
        return new TextAsset(address, await blob.text());
    }
  } catch {
    return null;
  }
}
