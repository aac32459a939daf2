import { bestVoice } from '#engine/audio/speech';
import { h } from './page.ts';

/**
 * The device's voice says what a film tells: the words and their times lie beside it, under its name with ".vtt".
 * The picture shows them itself. Where the voice is slower, the film waits for it.
 */
export function narrate(player: HTMLVideoElement, address: string): void {
  const element = h('track', { kind: 'captions', srclang: 'zh-CN', src: address.replace(/\.mp4$/, '.vtt') });
  player.append(element);
  const { track } = element;
  track.mode = 'hidden';
  let line: SpeechSynthesisUtterance | null = null;
  let waits = false;

  const speak = (text: string) => {
    const voice = bestVoice(speechSynthesis.getVoices());
    speechSynthesis.cancel();
    line = null;
    if (!voice) return;
    const own = new SpeechSynthesisUtterance(text);
    const end = () => {
      if (line !== own) return;
      line = null;
      if (waits && player.isConnected) void player.play();
      waits = false;
    };
    line = Object.assign(own, { voice, lang: voice.lang, onend: end, onerror: end });
    speechSynthesis.speak(own);
  };

  track.oncuechange = () => {
    const cue = track.activeCues?.[0] as VTTCue | undefined;
    if (cue) speak(cue.text);
    else if (line) {
      waits = true;
      player.pause();
    }
  };
  player.addEventListener('pause', () => {
    if (!waits) speechSynthesis.cancel();
  });
}
