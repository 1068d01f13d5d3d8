import type { Page } from '@playwright/test';

import { expect, openScreen, tab, test } from './app';
import { inGroups, SCREENS, type Screen } from './screens';

type Change = (value: unknown) => unknown;

/** Writes data anew, its lists by one rule and what they hold by another. */
function rewritten(data: unknown, list: Change, value: Change): unknown {
  if (typeof data !== 'object' || data === null) return value(data);
  const fields = Object.entries(data).map(([key, one]) => [key, rewritten(one, list, value)]);
  return Array.isArray(data) ? list(fields.map(([, one]) => one)) : Object.fromEntries(fields);
}

const asItIs: Change = (value) => value;
const isNumber = (text: unknown) => text !== '' && Number.isFinite(Number(text));

const NO_LISTS = 'lists as empty records';

/** How servers write what they know. */
const FORMS: Record<string, Change> = {
  [NO_LISTS]: (data) => rewritten(data, () => ({}), asItIs),
  'nothing in any field': (data) => rewritten(data, asItIs, () => null),
  'numbers as text, and the other way round': (data) =>
    rewritten(data, asItIs, (value) => {
      if (typeof value === 'number') return String(value);
      return typeof value === 'string' && isNumber(value) ? Number(value) : value;
    }),
};

/** Without these nobody gets into the app. */
const START = /^\/api\/(pub|comm|member\/info|exchange\/get_default_account|trade\/mt_safe_code)/;

const SCREENS_PER_TEST = 15;

const GAP = /.*\b(null|undefined|NaN)\b.*/g;
/** An empty answer is no failure. */
const GAP_OR_FAILURE = /.*\b(null|undefined|NaN|Retry)\b.*/g;

/** The tests' own scripts are kept out of pages from elsewhere. */
const IS_NO_FAULT = /localStorage|about:srcdoc/;

/** Notes what goes wrong, and tells when a screen has got all that it asked for. */
function watch(page: Page) {
  const faults: string[] = [];
  const open = new Set<unknown>();
  const note = (text: string) => !IS_NO_FAULT.test(text) && faults.push(text.slice(0, 300));
  page.on('pageerror', (error) => note(String(error.stack)));
  page.on('console', (message) => message.type() === 'error' && note(message.text()));
  page.on('request', (request) => open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  const idle = () => page.evaluate(() => new Promise((done) => requestIdleCallback(done)));
  return {
    takeFaults: () => faults.splice(0),
    async answered() {
      // What has come may lead to the next question.
      for (let rests = 0; rests < 3; rests = open.size > 0 ? 0 : rests + 1) await idle();
    },
  };
}

for (const [form, change] of Object.entries(FORMS))
  for (const [email, screens] of SCREENS.filter(([email]) => email))
    for (const group of inGroups(screens, SCREENS_PER_TEST))
      test(`${form}: ${group.map(([, name]) => name).join(', ')}`, async ({
        page,
        sandbox,
        startAs,
      }) => {
        const { takeFaults, answered } = watch(page);
        const visit = async ([, name, ...params]: Screen): Promise<string[]> => {
          await openScreen(page, name, ...params);
          await answered();
          const text = await page.locator('body').innerText();
          const gaps = text.match(form === NO_LISTS ? GAP_OR_FAILURE : GAP) ?? [];
          if (!/^(homeTabs|IBAppMain)$/.test(name)) {
            await page.goBack();
            await expect(tab(page, 'Market')).toBeVisible();
          }
          return [...takeFaults(), ...gaps];
        };

        await startAs(email!);
        sandbox.faults.rewrite((data, path) => (START.test(path) ? data : change(data)));
        for (const screen of group) {
          const [, name] = screen;
          expect.soft(await test.step(name, () => visit(screen)), name).toEqual([]);
          await openScreen(page, 'homeTabs', { screen: 'home' });
        }
      });
