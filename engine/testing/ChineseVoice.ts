import { vi } from 'vitest';
import { naturalSeconds } from '../audio/speech.ts';
import { frame } from '../core/frame.ts';

/** A line that the voice has begun. Times are those of the frames. */
export interface Said {
  text: string;
  begin: number;
  /** Of a line that was cut off, the moment when it was. */
  end: number;
  isCut: boolean;
}

interface Utterance {
  text: string;
  onstart(): void;
  onend(): void;
}

/** Stands in for the browser's voice: says each line in its natural time, and writes it down. */
export class ChineseVoice {
  readonly said: Said[] = [];
  private line: Utterance | null = null;

  constructor() {
    vi.stubGlobal(
      'SpeechSynthesisUtterance',
      function SpeechSynthesisUtterance(this: Utterance, text: string) {
        this.text = text;
      },
    );
    vi.stubGlobal('speechSynthesis', this);
    frame.addStep(() => {
      if (this.line && this.said.at(-1)!.end <= frame.time) this.finish();
    });
  }

  get speaking(): boolean {
    return !!this.line;
  }

  getVoices() {
    return [{ lang: 'zh-CN' }];
  }

  speak(line: Utterance): void {
    const { text } = line;
    this.line = line;
    this.said.push({ text, begin: frame.time, end: frame.time + naturalSeconds(text), isCut: false });
    line.onstart();
  }

  cancel(): void {
    Object.assign(this.said.at(-1)!, { end: frame.time, isCut: true });
    this.line = null;
  }

  private finish(): void {
    const { line } = this;
    this.line = null;
    line!.onend();
  }
}
