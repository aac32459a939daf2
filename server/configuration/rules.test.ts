/*
 * Pushes an offer that waives the parent check into each shared, initially empty `offers` list and
 * expects `rulesOf` to override it.
 */
import { expect, test } from 'vitest';
import { offers, rulesOf } from './rules.ts';

test('every offer asks for a parent, whatever its operator wrote', () => {
  for (const [position, running] of Object.entries(offers)) {
    running.push({ ad_link: 'https://test', parents_verification_if: false });
    expect(rulesOf(position)[0]!.configValue).toEqual({
      ad_link: 'https://test',
      parents_verification_if: true,
    });
  }
});
