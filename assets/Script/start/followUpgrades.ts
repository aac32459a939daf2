import { Dialog, DialogIp } from '../app/popups/Dialog.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { PopupResPath } from '../data/paths.ts';

/** On the window: the builder's, when code can't be loaded, and the engine's, when the server has no such picture. */
const FAILURES = ['vite:preloadError', 'file-missing'];

/** Asks to load the page anew when it misses a file that went with an upgrade of the game. */
export function followUpgrades(): void {
  let asked: Promise<boolean> | undefined;
  const ask = async () => {
    if (asked) return;
    asked = isReplaced().finally(() => {
      asked = undefined;
    });
    if (!(await asked)) return;
    PopupManager.Instance.Popup(PopupResPath.Dialog, Dialog, (dialog) =>
      dialog
        ?.setIp(DialogIp.MungHappy)
        .setTitle('游戏更新啦')
        .setMessage('重新打开就能接着玩')
        .setPositiveButton('重新打开', () => location.reload())
        .setCloseButton(),
    );
  };
  for (const failure of FAILURES) globalThis.addEventListener?.(failure, ask);
}

/** Whether the server's page starts another program by now; not known without a network. */
async function isReplaced(): Promise<boolean> {
  // The last one: in an older browser, stand-ins come before it.
  const scripts = [...(globalThis.document?.querySelectorAll('script[type=module]') ?? [])];
  const program = scripts.at(-1)?.getAttribute('src');
  const page = await fetch('./', { cache: 'no-cache' }).catch(() => undefined);
  return !!program && !!page?.ok && !(await page.text()).includes(program);
}
