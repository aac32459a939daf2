import type { Host } from '../Host.ts';
import camera from './art/camera.svg';
import { h, openPage, picture } from './page.ts';

const LONGEST_SIDE = 2000;

/** Photographs of filled practice sheets. */
const SAMPLES = [
  ['right', '全对'],
  ['wrong', '有错'],
  ['empty', '没写'],
  ['crossed', '涂改'],
  ['crooked', '拍歪'],
  ['covered', '挡角'],
] as const;

export interface Photo {
  photoPath: string;
  qrcodeContent: string;
}

async function drawPhoto(file: Blob) {
  const image = await createImageBitmap(file);
  const scale = Math.min(1, LONGEST_SIDE / Math.max(image.width, image.height));
  const canvas = h('canvas', {
    width: image.width * scale,
    height: image.height * scale,
    className: 'host-photo',
  });
  canvas.getContext('2d', { willReadFrequently: true })!.drawImage(image, 0, 0, canvas.width, canvas.height);
  // Else the browser keeps its 50 MB until it tidies up.
  image.close();
  return canvas;
}

/** The text of the code on the page; none where there is no code, or no network to fetch its reader. */
async function readQrCode(canvas: HTMLCanvasElement) {
  try {
    const { default: decodeQR } = await import('qr/decode.js');
    return decodeQR(canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height));
  } catch {
    return '';
  }
}

/** Takes a photo with the device's camera or from its pictures. The page stays until `close`. */
export function showCamera({ files, backend }: Pick<Host, 'files' | 'backend'>) {
  let finish: (photo?: Photo) => void = () => {};
  const photo = new Promise<Photo | undefined>((resolve) => {
    finish = resolve;
  });
  const page = openPage({ title: '拍照判题' }, ({ dialog }) => {
    const main = () => dialog.querySelector('main')!;
    const sorry = h('p', { className: 'host-wrong' }, '这张图片打不开，请换一张');
    const take = async (file: File | undefined, other = chooser('重拍', '重拍', true)) => {
      if (!file) return;
      try {
        const canvas = await drawPhoto(file);
        main().replaceChildren(canvas, h('div', { className: 'host-buttons' }, other, use(canvas)));
      } catch {
        main().append(sorry);
      }
    };
    const use = (canvas: HTMLCanvasElement) =>
      h(
        'button',
        {
          className: 'host-go',
          onclick: async () => {
            main().replaceChildren(canvas, h('p', {}, '正在识别…'));
            const picture = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.85));
            // The ending tells the game's loader that this is a picture.
            const photoPath = picture ? `${URL.createObjectURL(picture)}#photo.jpg` : '';
            if (picture) files.write(photoPath, picture);
            finish({ photoPath, qrcodeContent: await readQrCode(canvas) });
          },
        },
        '用这张',
      );
    const chooser = (text: string, again: string, fromCamera: boolean): HTMLElement => {
      const input = h('input', { type: 'file', accept: 'image/*', hidden: true });
      // Phones then show nothing but the camera.
      if (fromCamera) input.setAttribute('capture', 'environment');
      input.onchange = () => take(input.files?.[0], chooser(again, again, fromCamera));
      return h('button', { onclick: () => input.click() }, text, input);
    };
    const samples = h('section', { className: 'host-panel host-centred', hidden: true });
    const sheets = h('div', { className: 'host-samples' });
    samples.append(h('p', { className: 'host-note' }, '没有写好的练习纸？用一张样张试试：'), sheets);
    const showSamples = async () => {
      for (const [kind, text] of SAMPLES) {
        const response = await backend.fetch(backend.address(`/workbooks/samples/${kind}.jpg`), {});
        // Only a backend for developers has them.
        if (!response.ok) return;
        const sheet = await response.blob();
        const face = h('img', { src: URL.createObjectURL(sheet), alt: text });
        const onclick = () => take(new File([sheet], `${kind}.jpg`));
        sheets.append(h('button', { className: 'host-sample', onclick }, face, text));
        samples.hidden = false;
      }
    };
    showSamples().catch(() => {});
    const start = chooser('拍照', '重拍', true);
    start.classList.add('host-go');
    return [
      h(
        'section',
        { className: 'host-panel host-centred' },
        picture(camera),
        h('h2', {}, '拍下写好的口算'),
        h('p', { className: 'host-note' }, '把整页放平，光线亮一点，字就看得清楚。'),
        h('div', { className: 'host-buttons' }, chooser('选图片', '换一张', false), start),
      ),
      samples,
    ];
  });
  page.closed.then(() => finish());
  return { photo, close: () => page.dialog.open && page.close() };
}
