// What the program asks of browsers, and older ones lack. Only they get this file: "page.js" looks for the youngest.
import 'core-js/modules/es.array.at';
import 'core-js/modules/es.array.find-last';
import 'core-js/modules/es.array.find-last-index';
import 'core-js/modules/es.array.to-reversed';
import 'core-js/modules/es.array.with';
import 'core-js/modules/es.object.has-own';
import 'core-js/modules/es.string.at-alternative';
import 'core-js/modules/web.url.can-parse';

// Not in that library.
AbortSignal.timeout ??= (milliseconds) => {
  const controller = new AbortController();
  setTimeout(() => controller.abort(), milliseconds);
  return controller.signal;
};

// The host's pages fill the screen: of a dialog they need no more.
if (!globalThis.HTMLDialogElement)
  Object.assign(HTMLUnknownElement.prototype, {
    showModal(this: HTMLDialogElement) {
      this.open = true;
      this.setAttribute('open', '');
    },
    close(this: HTMLDialogElement) {
      this.open = false;
      this.removeAttribute('open');
      this.dispatchEvent(new Event('close'));
    },
  });
