import { vi } from 'vitest';
import { naturalSeconds } from '../audio/naturalSeconds.ts';
import { frame } from '../core/frame.ts';

/** A line that was begun. Times are in seconds of play since the voice was there. */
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
  private now = 0;

  constructor() {
    vi.stubGlobal(
      'SpeechSynthesisUtterance',
      function SpeechSynthesisUtterance(this: Utterance, text: string) {
        this.text = text;
      },
    );
    vi.stubGlobal('speechSynthesis', this);
    frame.addStep((dt) => {
      this.now += dt;
      if (this.line && this.said.at(-1)!.end <= this.now) this.finish();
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
    const { now: begin } = this;
    this.line = line;
    this.said.push({ text, begin, end: begin + naturalSeconds(text), isCut: false });
    line.onstart();
  }

  cancel(): void {
    Object.assign(this.said.at(-1)!, { end: this.now, isCut: true });
    this.line = null;
  }

  private finish(): void {
    const { line } = this;
    this.line = null;
    line!.onend();
  }
}
