import type { Page } from '@playwright/test';

import { accountOf, expect, openScreen, tab, test } from './app';
import { inGroups, SCREENS, type Screen } from './screens';

type Change = (value: unknown, key?: string) => unknown;

/** Writes data anew, its lists by one rule and what they hold by another. */
function rewritten(data: unknown, list: Change, value: Change, key?: string): unknown {
  if (typeof data !== 'object' || data === null) return value(data, key);
  const fields = Object.entries(data).map(([key, one]) => [key, rewritten(one, list, value, key)]);
  return Array.isArray(data) ? list(fields.map(([, one]) => one)) : Object.fromEntries(fields);
}

const asItIs: Change = (value) => value;
const isNumber = (text: unknown) => text !== '' && Number.isFinite(Number(text));

/** What a server tells whatever else it leaves out: which record it is, and what the member may do. */
const TOLD =
  /^(id|uuid|loginid|TICKET|signal_id|copy_id|userType|kyc_status|bind_withdraw_password)$/;

/** How servers write what they know. */
const FORMS: Record<string, Change> = {
  'lists as empty records': (data) => rewritten(data, () => ({}), asItIs),
  'nothing in any field': (data) =>
    rewritten(data, asItIs, (value, key = '') => (TOLD.test(key) ? value : null)),
  'numbers as text, and the other way round': (data) =>
    rewritten(data, asItIs, (value) => {
      if (typeof value === 'number') return String(value);
      return typeof value === 'string' && isNumber(value) ? Number(value) : value;
    }),
};

/** Whoever is told nothing here stays outside. */
const ENTRANCES = [
  '/api/pub/app_review_config',
  '/api/pub/get_follow_setting',
  '/api/exchange/get_default_account',
  '/api/trade/mt_safe_code',
  '/api/agent/get_ib_widget_token',
];

const SCREENS_PER_TEST = 16;

const FAULT = /.*(null|undefined|NaN|"Retry"$).*/gm;

/** The tests' own scripts are kept out of pages from elsewhere. */
const IS_NO_FAULT = /localStorage|about:srcdoc/;

const SPINNER = 'progressbar "Loading';

/** Notes what goes wrong, and reads a screen when it has got all that it asked for. */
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
    async read([, name, params]: Screen): Promise<string> {
      const place = params && 'screen' in params ? params.screen : name;
      await expect(page).toHaveURL(new RegExp(`/${place}\\b`));
      let text = '';
      let rests = 0;
      async function rest(): Promise<number | string> {
        await idle();
        text = await page.locator('body').ariaSnapshot();
        const isComplete = text !== '' && !text.includes(SPINNER) && open.size === 0;
        rests = isComplete ? rests + 1 : 0;
        return rests || text;
      }
      // What has come may lead to the next question.
      await expect.poll(rest, { message: 'The screen has loaded', intervals: [0] }).toBe(3);
      return text;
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
        const { takeFaults, read } = watch(page);
        const visit = async (screen: Screen): Promise<string[]> => {
          const [, name, ...params] = screen;
          await openScreen(page, name, ...params);
          const text = await read(screen);
          const gaps = text.match(FAULT) ?? [];
          if (!/^(homeTabs|IBAppMain)$/.test(name)) {
            await page.goBack();
            await expect(tab(page, 'Market')).toBeVisible();
          }
          return gaps;
        };

        const account = accountOf(sandbox, 'trader@demo.example');
        const order = { symbol: 'EURUSD', lots: 0.1 };
        sandbox.market.openPosition(account, { ...order, cmd: 0 });
        sandbox.market.placePending(account, { ...order, cmd: 2, price: 1 });
        await startAs(email!);
        sandbox.faults.rewrite((data, path) => (ENTRANCES.includes(path) ? data : change(data)));
        for (const screen of group) {
          const [, name] = screen;
          const gaps = await test.step(name, () => visit(screen)).catch((error) => [String(error)]);
          expect.soft([...takeFaults(), ...gaps], name).toEqual([]);
          await openScreen(page, 'homeTabs', { screen: 'home' });
        }
      });
