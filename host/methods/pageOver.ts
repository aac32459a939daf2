import type { Handler, Params } from '../answerCall.ts';
import type { Host } from '../Host.ts';

let pageCount = 0;

type Show = (params: Params) => Promise<unknown>;

/** Opens a page. A second tap that was on its way by then opens no other of its kind. */
export function oneAtATime(show: Show): Handler {
  let objectId: string | undefined;
  return (params) => {
    if (!objectId) {
      objectId = `page_${pageCount++}`;
      void show(params).finally(() => {
        objectId = undefined;
      });
    }
    return { objectId };
  };
}

/** Opens such a page over the game, which stands still from the tap on. */
export const pageOver = ({ cover }: Host, show: Show): Handler => oneAtATime((params) => cover(show(params)));
