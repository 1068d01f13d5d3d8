import { DAY } from '../sandbox/market/clock';

import { expect, setVisibility, tab, test } from './app';

const REPORTS = [
  'money_change_detail_search_signal',
  'my_mt_direct_inout_report',
  'my_mt_usd_amount_sum_report',
];

interface Period {
  start_time: number;
  end_time: number;
}

// Days begin there while those of UTC still last, and no summer time moves them.
test.use({ timezoneId: 'Asia/Kolkata' });

test('assets are renewed once after a return, and their days are those of the return', async ({
  page,
  startAs,
}) => {
  const asked: Record<string, Period[]> = {};
  page.on('request', (request) => {
    const name = REPORTS.find((name) => request.url().endsWith(name));
    if (name) (asked[name] ??= []).push(request.postDataJSON() as Period);
  });
  const renewed = async () => {
    await expect.poll(() => Object.keys(asked)).toHaveLength(REPORTS.length);
    const periods = Object.entries(asked).map(([name, [first, ...more]]) => {
      expect(more).toEqual([]);
      return [name, first!.start_time, first!.end_time] as const;
    });
    return periods.sort();
  };
  const comeBack = async () => {
    for (const name of Object.keys(asked)) delete asked[name];
    await setVisibility(page, 'hidden');
    await setVisibility(page, 'visible');
  };

  const now = Date.now();
  await page.clock.install({ time: now });
  await startAs('trader@demo.example');
  await tab(page, 'Assets').click();
  await expect(page.getByText('Fund Flow:').first()).toBeVisible();
  await page.getByRole('tab', { name: 'Trading Account' }).click();
  await page.getByRole('button', { name: /Select Time/ }).click();
  await page.getByRole('radio', { name: 'Yesterday' }).click();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await comeBack();
  const before = await renewed();

  await page.clock.setSystemTime(now + 3 * DAY);
  await comeBack();
  const shift = (3 * DAY) / 1000;
  expect(await renewed()).toEqual(
    before.map(([name, start, end]) => [name, start + shift, end + shift]),
  );
});
