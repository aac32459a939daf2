/*
 * Checks which voice is chosen for Chinese, and how the state of the device's speech follows from
 * what its lines report. Lines given to speak() gather in one list, and the tests call their
 * handlers by hand, as a browser would. That list and the modules' state carry over from test to
 * test, so the order of the tests matters.
 */
import { afterAll, expect, test, vi } from 'vitest';

afterAll(() => vi.unstubAllGlobals());

const voice = (lang: string, name = '') => ({ lang, name, voiceURI: name }) as SpeechSynthesisVoice;

const said: { volume: number; onstart(): void; onerror(event: { error: string }): void }[] = [];
// Set before the modules are loaded; static imports would run ahead of these stubs.
vi.stubGlobal('window', new EventTarget());
vi.stubGlobal('SpeechSynthesisUtterance', class {});
vi.stubGlobal('speechSynthesis', {
  getVoices: () => [voice('zh-CN')],
  speak: (line: (typeof said)[number]) => said.push(line),
});
const { bestVoice } = await import('./DeviceVoice.ts');
const { canSpeak, SpokenVoice } = await import('./speech.ts');

// Where a voice is found it stands last in its list, so taking the first would not pass.
test.each([
  [
    'Mandarin before Cantonese',
    [voice('en-US'), voice('zh-HK', 'Sinji'), voice('zh-TW', 'Meijia')],
    'Meijia',
  ],
  ['the standard before a dialect', [voice('zh-CN-liaoning', 'Natural'), voice('zh-CN', 'Plain')], 'Plain'],
  [
    'the most natural',
    [voice('zh-CN', 'Compact'), voice('zh_CN', 'Tingting'), voice('zh-CN', 'Xiaoxiao (Natural)')],
    'Xiaoxiao (Natural)',
  ],
  ['Cantonese rather than nothing', [voice('en-US'), voice('zh-HK', 'Sinji')], 'Sinji'],
  ['nobody who speaks no Chinese', [voice('en-US', 'Sam')], undefined],
])('chooses %s', (_, voices, name) => {
  expect(bestVoice(voices)?.name).toBe(name);
});

test('touches say a blank until the phone has begun to speak', () => {
  const touch = () => window.dispatchEvent(new Event('touchend'));
  touch();
  touch();
  // Two touches said two blanks, as neither had started. Once the second starts, the third touch
  // adds none.
  said[1]!.onstart();
  touch();
  expect(said.map((line) => line.volume)).toEqual([0, 0]);
});

test('a browser that can’t speak is known by its first line, and one that learns it by the next', () => {
  // A refusal leaves canSpeak() true, a failed synthesis makes it false. Without a reader the
  // third line still goes to the device, and its start makes it true again.
  const results = [{ error: 'not-allowed' }, { error: 'synthesis-failed' }, null].map((failure) => {
    new SpokenVoice({ say: '你好' }, 1).advance(0);
    const line = said.at(-1)!;
    if (failure) line.onerror(failure);
    else line.onstart();
    return canSpeak();
  });
  expect(results).toEqual([true, false, true]);
});
