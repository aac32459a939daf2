import { director } from '#engine/core/director';
import { after } from '#engine/core/wait';
import { networkState } from '../../app/networkState.ts';
import { PopupManager } from '../../app/popups/PopupManager.ts';
import { eventCenter } from '../../data/events/eventCenter.ts';

type Action = () => void;

export const UNREACHABLE = '网络连接失败,请检查网络之后重试连接';
const BUSY = '服务器开小差了，过一会儿再试试吧';

interface Question {
  content: string;
  retry: Action;
  back: Action | undefined;
  lost: Action | undefined;
}

/** Seconds that a retry has before the next question comes. */
const PATIENCE = 3;

/** Requests without an answer that nobody was asked about yet. */
let waiting: Question[] = [];
let isAsking = false;
let stopPatience: Action = () => {};

/** A question lies over the game: nothing that the child plays may go on behind it. */
export const isNetworkAsked = () => isAsking;

/**
 * Asks the user whether to try again; several questions come one after another, but when the network answers, those
 * that wait are tried again unasked. Without `back` there is no way to cancel. `lost` runs when the popup can't be
 * shown or is swept away, so that whoever waits gets an end.
 */
export function networkCapture(content: string, retry: Action, back?: Action, lost = back): void {
  if (!director.canvas) {
    lost?.();
    return;
  }
  waiting.push({ content, retry, back, lost });
  askNext();
}

/**
 * Asks whether to try again what the child waits for. False also when the question can't be shown or is swept away, or has
 * just been answered so.
 */
export function wantsToTryAgain(
  canRefuse = true,
  content = networkState.isLost ? UNREACHABLE : BUSY,
): Promise<boolean> {
  return new Promise((resolve) => {
    const refuse = () => resolve(false);
    if (canRefuse && networkState.hasJustBeenGivenUp) return refuse();
    networkCapture(content, () => resolve(true), canRefuse ? refuse : undefined, refuse);
  });
}

/** Something got an answer: there is a network. */
export function networkAnswers(): void {
  networkState.answered();
  if (!waiting.length) return;
  const questions = waiting;
  waiting = [];
  for (const { retry } of questions) retry();
}

function askNext(): void {
  stopPatience();
  if (isAsking) return;
  const question = waiting.shift();
  if (!question) return;
  const { content, retry, back } = question;
  setAsking(true);
  PopupManager.Instance.openNetworkPopup(
    null,
    content,
    () => {
      setAsking(false);
      stopPatience = after(PATIENCE, askNext);
      retry();
    },
    back &&
      (() => {
        setAsking(false);
        networkState.givenUp();
        back();
        askNext();
      }),
    () => {
      setAsking(false);
      const swept = [question, ...waiting];
      waiting = [];
      for (const each of swept) each.lost?.();
    },
  );
}

function setAsking(asking: boolean): void {
  isAsking = asking;
  eventCenter.emit('NetworkQuestion', asking);
}
