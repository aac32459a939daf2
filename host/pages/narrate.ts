import { tell } from '#engine/audio/speech';
import { h } from './page.ts';

/**
 * Says what a film tells: the words and their times lie beside it, under its name with ".vtt". The picture shows them
 * itself. Where the voice is slower, the film waits for it. Gives what ends the talk with the film.
 */
export function narrate(player: HTMLVideoElement, address: string): () => void {
  const element = h('track', { kind: 'captions', srclang: 'zh-CN', src: address.replace(/\.mp4$/, '.vtt') });
  player.append(element);
  const { track } = element;
  track.mode = 'hidden';
  let hush: (() => void) | null = null;
  let waits = false;

  const speak = (text: string) => {
    hush?.();
    hush = tell(text, () => {
      hush = null;
      if (waits && player.isConnected) void player.play();
      waits = false;
    });
  };

  track.oncuechange = () => {
    const cue = track.activeCues?.[0] as VTTCue | undefined;
    if (cue) speak(cue.text);
    else if (hush) {
      waits = true;
      player.pause();
    }
  };
  const fallSilent = () => {
    hush?.();
    hush = null;
  };
  player.addEventListener('pause', () => waits || fallSilent());
  return fallSilent;
}
