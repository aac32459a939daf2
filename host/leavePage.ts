/** The back key leaves the topmost page of the host; false when none is open, and the key is the game's. */
export function leavePage(): boolean {
  const page = [...document.querySelectorAll<HTMLDialogElement>('dialog.host-page[open]')].at(-1);
  page?.close();
  return !!page;
}
