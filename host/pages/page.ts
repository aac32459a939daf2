import './pages.css';

type Child = Node | string;

/** A new element with its properties and children. */
export function h<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  properties: Partial<HTMLElementTagNameMap[K]> = {},
  ...children: Child[]
): HTMLElementTagNameMap[K] {
  const element = Object.assign(document.createElement(tag), properties);
  element.append(...children);
  return element;
}

/** Goes where it can't be fetched. */
export function picture(src: string, className = 'host-art') {
  const image = h('img', { src, className, alt: '' });
  image.onerror = () => image.remove();
  return image;
}

/** Milliseconds until a page says that what it shows doesn't come. */
export const PATIENCE = 8000;

/** Stands where something is still to come. */
export const waiting = () => h('p', { className: 'host-waiting' }, '请稍等…');

export interface Page<T> {
  dialog: HTMLDialogElement;
  close(result?: T): void;
  /** Resolves when the page has gone, with nothing when it was left by its back button or key. */
  closed: Promise<T | undefined>;
}

interface PageSettings {
  /** Shown in the bar above, beside the back button; without a title there is no bar. */
  title?: string;
  className?: string;
  /** Further buttons of the bar. */
  actions?: Child[];
}

/** The game listens on the whole window; what happens on a page is none of its business. */
const KEPT_FROM_GAME = [
  'keydown',
  'keyup',
  'pointerdown',
  'pointerup',
  'touchstart',
  'touchend',
  'mousedown',
  'wheel',
];

/** Opens a page over the game. Focus stays inside; Escape and the device's back key leave it. */
export function openPage<T = void>(
  { title, className = '', actions = [] }: PageSettings,
  fill: (page: Page<T>) => Child[],
): Page<T> {
  const dialog = h('dialog', {
    className: `host-page ${className}`,
    tabIndex: -1,
    ariaLabel: title ?? null,
  });
  let result: T | undefined;
  const page: Page<T> = {
    dialog,
    close(value) {
      result = value;
      dialog.close();
    },
    closed: new Promise((resolve) => {
      dialog.addEventListener('close', () => {
        dialog.remove();
        resolve(result);
      });
    }),
  };
  if (title !== undefined) {
    const back = h('button', { className: 'host-back', ariaLabel: '返回', onclick: () => page.close() });
    dialog.append(h('header', {}, back, h('h1', {}, title), ...actions));
  }
  dialog.append(h('main', {}, ...fill(page)));
  for (const type of KEPT_FROM_GAME) dialog.addEventListener(type, (event) => event.stopPropagation());
  document.body.append(dialog);
  dialog.showModal();
  // Else the back button has the focus, and shows it.
  dialog.focus();
  return page;
}

/** A short notice at the head of the page, where no button is. */
export function toast(text: string, dialog: HTMLElement) {
  const note = h('output', { className: 'host-toast' }, text);
  dialog.append(note);
  setTimeout(() => note.remove(), 2500);
}
