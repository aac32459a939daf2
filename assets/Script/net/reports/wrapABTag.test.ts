import { expect, it } from 'vitest';
import type { Endpoint } from '../transport/HttpAPI.ts';
import { tumi } from '../tumi.ts';
import { wrapABTag } from './wrapABTag.ts';

it.each([
  ['/a', '/a?abTag=ABTag_3'],
  ['/a?', '/a?abTag=ABTag_3'],
  ['/a?b=1', '/a?b=1&abTag=ABTag_3'],
  ['/a?b?c', '/a?b?c'],
  ['/a?abTag=ABTag_1', '/a?abTag=ABTag_1'],
])('an endpoint takes the comparison group once: %s', (api, tagged) => {
  tumi.ABTag = 'ABTag_3';
  const endpoint: Endpoint = { api, method: 'GET', shouldBlock: false, needsLogin: false };
  wrapABTag(endpoint);
  tumi.ABTag = 'ABTag_5';
  wrapABTag(endpoint);
  expect(endpoint.api).toBe(tagged);
});
