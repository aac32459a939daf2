export interface Note {
  /** In steps. */
  at: number;
  length: number;
  /** Semitones above the key. */
  pitch: number;
}

export interface Notes {
  notes: Note[];
  /** In steps. */
  length: number;
}

const SCALE = [0, 2, 4, 5, 7, 9, 11];
const TOKEN = /([#b]?)([0-7])([',]*)|([-()])/y;

/**
 * Reads numbered notation, one step a sign: 1 to 7 are the major scale on the key, 0 rests, "-" holds the note,
 * ' and , shift an octave, # and b a semitone, (135) sound together; spaces and bar lines only help the eye.
 */
export function readNotes(text: string): Notes {
  const line = text.replace(/[\s|]/g, '');
  const notes: Note[] = [];
  let last: Note[] = [];
  let step = 0;
  let together = false;
  for (TOKEN.lastIndex = 0; TOKEN.lastIndex < line.length; ) {
    const at = TOKEN.lastIndex;
    const match = TOKEN.exec(line);
    if (!match) throw new SyntaxError(`no note at ${at} of "${line}"`);
    const [, shift, digit, octaves, sign] = match;
    if (sign === '(') {
      together = true;
      last = [];
    } else if (sign === ')') {
      together = false;
      step++;
    } else if (sign === '-') {
      for (const note of last) note.length++;
      step++;
    } else {
      if (!together) last = [];
      if (digit !== '0') {
        const note = { at: step, length: 1, pitch: pitchOf(Number(digit), shift!, octaves!) };
        notes.push(note);
        last.push(note);
      }
      if (!together) step++;
    }
  }
  return { notes, length: step };
}

function pitchOf(degree: number, shift: string, octaves: string): number {
  let pitch = SCALE[degree - 1]! + (shift === '#' ? 1 : shift === 'b' ? -1 : 0);
  for (const mark of octaves) pitch += mark === "'" ? 12 : -12;
  return pitch;
}
