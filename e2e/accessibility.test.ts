import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect, openScreen, test } from './app';
import { inGroups, SCREENS, type Screen } from './screens';

/** Starting the app takes longer than checking a screen; more screens in one test leave workers idle. */
const SCREENS_PER_TEST = 6;

/** Plenty on a busy machine. A screen that hangs is reported by its name before the test runs out of time. */
const TIME_PER_SCREEN = 40_000;

/** Many pale texts have their colours from the design; below this nobody can read them. */
const LEAST_CONTRAST = 2;

/** What is wrong with all that can be seen, by the checker's rules, with the elements concerned. */
async function findFaults(page: Page, colorScheme: 'light' | 'dark'): Promise<string[]> {
  await page.emulateMedia({ colorScheme });
  const { violations } = await new AxeBuilder({ page })
    .options({
      // Only the colours differ in dark mode.
      runOnly:
        colorScheme === 'dark' ? ['color-contrast'] : ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'],
      resultTypes: ['violations'],
    })
    // Otherwise it waits half a minute for each frame that may run no scripts.
    .setLegacyMode()
    .analyze();
  return violations.flatMap(({ id, nodes }) =>
    nodes
      .filter(({ any: [check] }) => !(check?.data?.contrastRatio >= LEAST_CONTRAST))
      .map(({ html }) => `${id} (${colorScheme}): ${html}`),
  );
}

const AMOUNT = /amount|balance|profit|equity|earn(?!ing_rate)/;

/** Writes every amount but 0 with seven digits. */
function inMillions(data: unknown, key = ''): unknown {
  if (Array.isArray(data)) return data.map((one) => inMillions(one, key));
  if (data && typeof data === 'object')
    return Object.fromEntries(
      Object.entries(data).map(([name, value]) => [name, inMillions(value, name)]),
    );
  return AMOUNT.test(key) && Number(data) ? String(Math.sign(Number(data)) * 1234567.89) : data;
}

/** Amounts that do not stand in one line. */
const brokenNow = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const range = document.createRange();
    const found: string[] = [];
    while (texts.nextNode()) {
      const text = texts.currentNode;
      if (!text.parentElement?.checkVisibility()) continue;
      for (const { 0: amount, index } of text.textContent?.matchAll(/\d[\d,]*\.\d+/g) ?? []) {
        range.setStart(text, index);
        range.setEnd(text, index + amount.length);
        const lines = new Set([...range.getClientRects()].map(({ top }) => Math.round(top)));
        if (lines.size > 1) found.push(`${amount} is broken at 320 points`);
      }
    }
    return found;
  });

/** The same on the narrowest phones, once the screen has followed the window. */
async function findBrokenAmounts(page: Page): Promise<string[]> {
  const viewport = page.viewportSize()!;
  await page.setViewportSize({ width: 320, height: 568 });
  let broken: string[] = [];
  await expect
    .poll(async () => (broken = await brokenNow(page)), { timeout: 3000 })
    .toEqual([])
    .catch(() => {});
  await page.setViewportSize(viewport);
  return broken;
}

async function checkScreen(page: Page, [text, ...opening]: Screen): Promise<string[]> {
  // Closes the screen before. The checker would go through all that lie below, too.
  await openScreen(page, 'homeTabs', { screen: 'home' });
  await openScreen(page, ...opening);
  await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
  return [
    ...(await findFaults(page, 'light')),
    ...(await findFaults(page, 'dark')),
    ...(await findBrokenAmounts(page)),
  ];
}

test.describe('nothing keeps people from using and reading their screens', () => {
  test.beforeEach(async ({ page, sandbox }) => {
    sandbox.faults.rewrite((data) => inMillions(data));
    await page.addInitScript(() => localStorage.setItem('followSystem', 'true'));
  });

  for (const [email, screens] of SCREENS)
    for (const group of inGroups(screens, SCREENS_PER_TEST))
      test(`${email ?? 'visitors'}: ${group.map(([, name]) => name).join(', ')}`, async ({
        page,
        start,
        startAs,
      }) => {
        await (email ? startAs(email) : start());
        for (const screen of group) {
          const [text, name] = screen;
          const faults = await test
            .step(name, () => checkScreen(page, screen), { timeout: TIME_PER_SCREEN })
            .catch((error: unknown) => [String(error)]);
          expect.soft(faults, `${name} with "${text}"`).toEqual([]);
        }
      });
});
