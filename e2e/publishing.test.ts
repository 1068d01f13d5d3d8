import type { Page } from '@playwright/test';

import { expect, memberOf, openScreen, test } from './app';

const EMAIL = 'trader@demo.example';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

test('a member publishes a signal, changes its profile and ends it', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.hold();
  const member = memberOf(sandbox, EMAIL);
  const { signals } = sandbox.copying();
  const newest = () => signals.at(-1)!;
  const review = (verdict: 'done' | 'refused', reason?: string) =>
    sandbox.book.decide(sandbox.book.cases.at(-1)!.id, verdict, reason);

  await startAs(EMAIL);
  await openScreen(page, 'originMyRelease');
  await button(page, 'Publish Signal').click();
  await button(page, /^Signal Account/).click();
  await page
    .getByRole('radio', { name: /^(?!.*\/).*ID – / })
    .first()
    .click();
  await field(page, 'Signal Name').fill('Calm Waters');
  await page.getByRole('radio', { name: 'Private' }).click();
  await field(page, 'Trading Introduction').fill('Guaranteed calm in gold.');
  await page.getByRole('radio', { name: '3 / 12' }).click();
  const prices = { 'Monthly Fee': '12,5', 'Quarterly Fee': '30', 'Half Year Fee': '55' };
  for (const [name, price] of Object.entries(prices)) await field(page, name).fill(price);
  await button(page, 'Confirm Publish').click();
  await field(page, 'Yearly Fee').fill('100');
  await page.getByRole('switch', { name: 'Sharer Profit Sharing' }).click();
  await field(page, 'Level 1 Share Ratio').fill('10');
  await button(page, 'Confirm Publish').click();

  // What the review objects to is put otherwise.
  await expect(page.getByText('targeted calm in gold.')).toBeVisible();
  await button(page, 'Submit').click();
  const card = button(page, /^Calm Waters/);
  await expect(card).toContainText('12.5 USD/month');
  expect(newest()).toMatchObject({
    publisher: member,
    isOvert: false,
    profile: { name: 'Calm Waters', desc: 'targeted calm in gold.', photo: 3 },
    terms: { fee: 12.5, season_fee: 30, half_year_fee: 55, year_fee: 100, share1_value: 10 },
  });

  review('refused', 'Say more.');
  await page.reload();
  await openScreen(page, 'originMyRelease');
  await button(page, 'Rejected').first().click();
  await expect(page.getByText(/Reason: Say more\. You can edit/)).toBeVisible();
  await button(page, 'Modify').click();
  await expect(page.getByText(/^Rejected reason: Say more\./)).toBeVisible();
  await field(page, 'Trading Introduction').fill('Gold, twice a week.');
  await button(page, 'Submit for review').click();
  await expect(button(page, 'Under Review')).toBeVisible();

  review('done');
  await page.reload();
  await openScreen(page, 'originMyRelease');
  await expect(card).toContainText('Ongoing');
  await card.click();
  await button(page, 'Cancel Signal').click();
  await expect(page.getByText('No open positions. Signal can be cancelled')).toBeVisible();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await page.getByRole('checkbox', { name: 'I agree' }).click();
  await button(page, 'Confirm').click();
  await expect(card).toContainText('Cancelled');
  expect(newest().profile.desc).toBe('Gold, twice a week.');
});
