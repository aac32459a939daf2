import { expect, test } from 'vitest';
import { findBrowser, openBrowser, PATIENCE } from '../browser.ts';
import { serveSources } from '../sources.ts';

const ROUNDS = 60;
/** Pixels of a picture that needles may differ in, which are thinner than their edges. */
const NEEDLES = 40;

test.runIf(findBrowser())(
  'the screen shows every node where, as large and in the order that the nodes say',
  async () => {
    const [sources, browser] = await Promise.all([serveSources(), openBrowser()]);
    try {
      const page = await browser.newPage();
      page.setDefaultTimeout(PATIENCE);
      await page.goto(`${sources.address}tools/drawing/index.html`);
      await page.waitForFunction('window.compare');
      const differing = await page.evaluate<number[]>(`compare(7, ${ROUNDS})`);
      expect(differing).toHaveLength(ROUNDS);
      expect(differing.filter((pixels) => pixels > NEEDLES)).toEqual([]);
    } finally {
      await browser.close();
      await sources.close();
    }
  },
);
