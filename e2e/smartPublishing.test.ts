import type { Page } from '@playwright/test';

import { expect, memberOf, openScreen, test } from './app';

const EMAIL = 'trader@demo.example';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

test('a member publishes a signal of the platform, changes its profile, sees who follows and ends it', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.hold();
  const { signals } = sandbox.smartCopying();
  const newest = () => signals.at(-1)!;
  const review = (verdict: 'done' | 'refused') =>
    sandbox.book.decide(sandbox.book.cases.at(-1)!.id, verdict);

  await startAs(EMAIL);
  await openScreen(page, 'qelMyRelease');
  await button(page, 'Publish Signal').click();
  await button(page, 'Account Type: STD').click();
  await page.getByRole('radio', { name: 'ECN' }).click();
  await expect(button(page, 'Currency: USD')).toBeVisible();
  await button(page, 'Next').click();

  const texts = { 'Signal Name': 'Tea Time', 'Trading Introduction': 'Guaranteed calm at five.' };
  for (const [name, text] of Object.entries(texts)) await field(page, name).fill(text);
  await field(page, 'Minimum Deposit').fill('5');
  await field(page, 'Performance Fee').fill('12,5');
  await page.getByRole('radio', { name: 'month' }).click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Minimum deposit 10 - 10,000').first()).toBeVisible();
  await field(page, 'Minimum Deposit').fill('50');
  await button(page, 'Continue').click();
  // What the review objects to is put otherwise.
  await button(page, 'Submit').click();
  await expect(page.getByText('You have successfully published signal Tea Time')).toBeVisible();
  expect(newest()).toMatchObject({
    publisher: memberOf(sandbox, EMAIL),
    account: { open_account_type: 'Raw', currency: 'USD' },
    profile: { name: 'Tea Time', desc: 'targeted calm at five.', isOvert: true },
    terms: { minimum_deposit: 50, performace_fee: 12.5, settlement: { type: 'months', value: 1 } },
  });

  // Whichever way they leave, the list knows of it.
  await page.goBack();
  await expect(button(page, /^Tea Time/)).toBeVisible();
  await expect(button(page, 'Under Review')).toBeVisible();

  review('done');
  await page.reload();
  await openScreen(page, 'qelMyRelease');
  await button(page, 'More').first().click();
  await button(page, 'Modify Signal').click();
  await page.getByRole('radio', { name: 'Private' }).click();
  await button(page, 'Submit').click();
  await expect(button(page, 'Profile Changes Under Review')).toBeVisible();
  review('done');
  expect(newest().profile.isOvert).toBe(false);

  await button(page, /^Morning Coffee/).click();
  await button(page, /^Lars Holt/).click();
  await expect(page.getByText('Start Follow Time')).toBeVisible();
  await page.goBack();

  await button(page, 'More').first().click();
  await button(page, 'Cancel Signal').click();
  await page.getByRole('checkbox', { name: 'I agree' }).click();
  await button(page, 'Confirm').click();
  await expect(button(page, /^Tea Time/)).toBeHidden();
  await page.getByRole('tab', { name: /^Archived/ }).click();
  await expect(button(page, /^Tea Time/)).toContainText('Cancelled');
});
