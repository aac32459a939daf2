export const digitWords: readonly string[] = ['零', '一', '二', '三', '四', '五', '六', '七', '八', '九'];
const placeWords = ['', '十', '百', '千', '万'];

/** Up to five digits in Chinese; `plainTen` reads a 1 in the tens place as "十" alone. */
export function readDigits(digits: string, plainTen = false): string {
  return [...digits]
    .map((char, i) => {
      const digit = Number(char);
      const place = digits.length - 1 - i;
      if (digit === 0) return Number(digits[i + 1] ?? 0) ? digitWords[0] : '';
      return (plainTen && place === 1 && digit === 1 ? '' : digitWords[digit]) + (placeWords[place] ?? '');
    })
    .join('');
}

/** A whole number in Chinese, grouped by "万"; nothing for a text that is no number. */
export function readNumber(digits: string): string {
  const number = Number.parseInt(digits, 10);
  if (number === 0) return digitWords[0]!;
  if (Number.isNaN(number)) return '';
  const high = Math.floor(number / 10000);
  const low = String(number % 10000);
  if (high === 0) return readDigits(low);
  return `${readDigits(String(high))}万${readDigits(low.length < 4 ? `0${low}` : low)}`;
}
