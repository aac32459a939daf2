/*
 * Answers four forms of one question: which rules belong to a configuration key. Each form calls
 * rules and shapes its list, as the first rule, a limited number, all of them, or one for each of
 * several keys. HotUpdate is the exception among keys: its rule is built from the newest patch on
 * each request.
 */
import * as v from 'valibot';
import { type Rule, rulesOf } from '../configuration/rules.ts';
import { type Call, open } from '../endpoint.ts';
import { text } from '../fields.ts';
import { newestPatch } from '../patches/patches.ts';

const content = '/api/pellora/content';
const query = v.object({ configKey: text(2000), ruleAmount: v.optional(text(10)) });
const MOST_RULES = 10;

/** The configuration platform. The user's dimensions come along; no rule depends on them yet. */
export const configuration = [
  open('GET', `${content}/getSingleAdContent`, query, async (call, { configKey }) => {
    return (await rules(call, configKey))[0];
  }),
  open('GET', `${content}/getMultipleAdContent`, query, async (call, { configKey, ruleAmount }) => {
    // ruleAmount is text: '3' gives three rules, while a missing one, '0' or 'abc' falls back to
    // MOST_RULES.
    return (await rules(call, configKey)).slice(0, Number(ruleAmount) || MOST_RULES);
  }),
  open('GET', `${content}/v2/getContent`, query, (call, { configKey }) => rules(call, configKey)),
  open('GET', `${content}/getPositionsAdContent`, query, async (call, { configKey }) => {
    // 'a,b,a' looks up a and b once each; a key without rules is answered with null.
    const keys = [...new Set(configKey.split(','))];
    return Object.fromEntries(
      await Promise.all(keys.map(async (key) => [key, (await rules(call, key))[0] ?? null])),
    );
  }),
];

async function rules({ settings, caller }: Call, configKey: string): Promise<Rule[]> {
  if (configKey !== 'HotUpdate') return rulesOf(configKey);
  const version = await newestPatch(settings);
  if (version === undefined) return [];
  const configValue = {
    file_cdn: settings.patchAddress || `${caller.origin}/patches/`,
    hot_updata_version: String(version),
  };
  return [{ adId: `patch-${version}`, name: 'HotUpdate', configKey, channel: 'default', configValue }];
}
