import type { Params } from '../answerCall.ts';
import { webAddress } from '../webAddress.ts';
import television from './art/television.svg';
import { filmAt, keepFilm } from './keptFilms.ts';
import { narrate } from './narrate.ts';
import { h, openPage, picture, waiting } from './page.ts';

const CLOSE_AT_END = 1;
const LOOP = 2;
/** Milliseconds without any part of the film, after which none is expected. */
const PATIENCE = 20_000;

/** Plays a video from the web, or the given file; resolves when the player is closed, by the viewer or at the end. */
export function showVideo({ url, endType, hiddenControls }: Params, file?: Blob): Promise<void> {
  const address = file ? URL.createObjectURL(file) : webAddress(url);
  let leave = () => {};
  const { closed } = openPage({ title: '', className: 'host-video' }, (page) => {
    const sorry = h(
      'section',
      { className: 'host-panel host-centred' },
      picture(television),
      h('h2', {}, '这个视频现在放不了'),
      h('p', { className: 'host-note' }, '看视频要连着网络。先去练习，晚一点再来看吧！'),
      h('button', { className: 'host-go', onclick: () => page.close() }, '好的'),
    );
    if (!address) return [sorry];
    const player = h('video', {
      controls: !hiddenControls,
      loop: endType === LOOP,
      playsInline: true,
    });
    // Seen until the film or its poster covers it.
    const sign = waiting();
    void filmAt(address).then((source) => {
      if (!player.isConnected) return URL.revokeObjectURL(source);
      player.src = source;
      // WebKit's "autoplay" waits for ever where the film lies on the device.
      player.play().catch(({ name }) => {
        if (name !== 'NotAllowedError') return;
        // The viewer has to start it.
        sign.remove();
        player.controls = true;
      });
    });
    leave = () => {
      fallSilent();
      void keepFilm(player);
      URL.revokeObjectURL(player.src);
    };
    const giveUp = () => {
      sign.remove();
      player.replaceWith(sorry);
    };
    player.onerror = giveUp;
    limitWait(player, giveUp);
    let fallSilent = () => {};
    if (address.endsWith('.mp4')) {
      // Seen until the film has come.
      player.poster = address.replace(/\.mp4$/, '.png');
      fallSilent = narrate(player, address);
    }
    player.onended = () => endType === CLOSE_AT_END && page.close();
    return [sign, player];
  });
  return closed.then(() => leave());
}

/** Browsers wait for minutes for a film that has stopped coming. */
function limitWait(player: HTMLVideoElement, giveUp: () => void): void {
  let latest = Date.now();
  const hear = () => {
    latest = Date.now();
  };
  player.addEventListener('progress', hear);
  const check = setInterval(() => {
    const { isConnected, networkState, readyState, NETWORK_LOADING, HAVE_FUTURE_DATA } = player;
    if (!isConnected) clearInterval(check);
    else if (networkState !== NETWORK_LOADING || readyState >= HAVE_FUTURE_DATA) hear();
    else if (Date.now() - latest > PATIENCE) giveUp();
  }, 1000);
}
