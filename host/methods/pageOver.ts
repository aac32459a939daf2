import type { Handler, Params } from '../answerCall.ts';
import type { Host } from '../Host.ts';

let pageCount = 0;

/** Opens a page over the game. A second tap that was on its way by then opens no other of its kind. */
export function pageOver({ cover }: Host, show: (params: Params) => Promise<unknown>): Handler {
  let objectId: string | undefined;
  return (params) => {
    if (!objectId) {
      objectId = `page_${pageCount++}`;
      void cover(show(params)).finally(() => {
        objectId = undefined;
      });
    }
    return { objectId };
  };
}
