/** Characters that a line holds on tall screens. */
const LINE = 9;
const SIGN = /[，。、？！]/;
/** What a line's end between two words counts for, in characters from the middle. */
const WITHIN_SENTENCE = 4;

/** What is too long for one line goes on near its middle, behind a sign or at least not within a word. */
export function inTwoLines(words: string): string {
  if (words.includes('\n') || words.length <= LINE) return words;
  const distance = (at: number) =>
    Math.abs(at - words.length / 2) + (SIGN.test(words[at - 1]!) ? 0 : WITHIN_SENTENCE);
  const [at = words.length] = endsOfWords(words).sort((a, b) => distance(a) - distance(b));
  return `${words.slice(0, at)}\n${words.slice(at)}`.trimEnd();
}

/** Old browsers know no Chinese words, but everybody knows signs. */
function endsOfWords(text: string): number[] {
  const starts = Intl.Segmenter
    ? Array.from(new Intl.Segmenter('zh', { granularity: 'word' }).segment(text), ({ index }) => index)
    : [...Array(text.length).keys()].filter((at) => SIGN.test(text[at - 1] ?? ''));
  return starts.filter((at) => at > 0 && !SIGN.test(text[at]!));
}
