import { receive } from '#engine/assets/receive';
import { Dialog, DialogIp } from '../app/popups/Dialog.ts';
import { PopupManager } from '../app/popups/PopupManager.ts';
import { PopupResPath } from '../data/paths.ts';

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
  globalThis.addEventListener?.('file-missing', ask);
}

/** The program that a page starts; none where it isn't the game's, but one on which a hotel asks for a login. */
function programOf(page: Document): string | null | undefined {
  if (!page.getElementById('game')) return undefined;
  // The last one: in an older browser, stand-ins come before it.
  return [...page.querySelectorAll('script[type=module]')].at(-1)?.getAttribute('src');
}

/** Whether the server's page starts another program by now; not known without a network. */
async function isReplaced(): Promise<boolean> {
  const page = await receive('./').catch(() => null);
  if (!page) return false;
  const program = programOf(new DOMParser().parseFromString(await page.text(), 'text/html'));
  return !!program && program !== programOf(document);
}
