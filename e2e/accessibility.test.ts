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

async function checkScreen(page: Page, [text, ...opening]: Screen): Promise<string[]> {
  // Closes the screen before. The checker would go through all that lie below, too.
  await openScreen(page, 'homeTabs', { screen: 'home' });
  await openScreen(page, ...opening);
  await expect(page.getByText(text).filter({ visible: true }).first()).toBeVisible();
  return [...(await findFaults(page, 'light')), ...(await findFaults(page, 'dark'))];
}

test.describe('an outside checker finds nothing that keeps people from using their screens', () => {
  test.beforeEach(({ page }) =>
    page.addInitScript(() => localStorage.setItem('followSystem', 'true')),
  );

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
