import type { Page } from '@playwright/test';

import { expect, memberOf, openScreen, test } from './app';

const EMAIL = 'trader@demo.example';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('a manager decides what investors ask for, then changes a product and closes it', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.hold();
  const { applications, products } = sandbox.pamm();
  const product = products.find(({ profile }) => profile.name === 'Metals and Majors')!;
  expect(product.publisher).toBe(memberOf(sandbox, EMAIL));
  const waiting = applications.filter((one) => one.product === product && one.state === 'waiting');
  const [refused, approved] = waiting.toSorted((a, b) => b.createdAt - a.createdAt);

  await startAs(EMAIL);
  await openScreen(page, 'releasePamm');
  await page.getByRole('tab', { name: 'Review Records' }).click();
  await expect(button(page, 'Approve')).toHaveCount(waiting.length);
  await button(page, 'Reject').first().click();
  await button(page, 'Confirm').click();
  await page.getByRole('textbox', { name: /rejection reason/ }).fill('Not this week');
  await button(page, 'Confirm').click();
  await expect(button(page, 'Approve')).toHaveCount(waiting.length - 1);
  expect(refused).toMatchObject({ state: 'refused', remark: 'Not this week' });
  await button(page, 'Approve').first().click();
  await button(page, 'Confirm').click();
  await expect(button(page, 'Approve')).toHaveCount(waiting.length - 2);
  expect(approved!.state).toBe('done');

  await page.getByRole('tab', { name: 'Published' }).click();
  const card = button(page, new RegExp(`Account ID: ${product.account.loginid}`));
  await card.click();
  await button(page, 'Modify PAMM').click();
  await page.getByRole('textbox', { name: 'PAMM Name' }).fill('Metals Only');
  await button(page, 'Submit for review').click();
  await button(page, 'Profile Changes Under Review').click();
  await expect(page.getByText(/^The signal profile changes are under review/)).toBeVisible();
  await button(page, 'Got it').click();

  await card.click();
  await button(page, 'Close PAMM').click();
  await button(page, 'Confirm').click();
  await page.getByRole('checkbox', { name: 'I agree' }).click();
  await button(page, 'Confirm').click();
  await expect(card).toContainText('Closed');
  await expect(page.getByText('10,000.00 USD')).toBeVisible();
  expect(sandbox.pamm().isOpen(product)).toBe(false);
});

test('a manager publishes a product on an account that is opened for it', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.hold();
  await startAs(EMAIL);
  await openScreen(page, 'releasePamm');
  await button(page, 'Publish PAMM').click();
  await button(page, 'Continue').click();
  const field = (name: string) => page.getByRole('textbox', { name, exact: true });
  await field('PAMM Name').fill('Calm Waters');
  await field('Trading Introduction').fill('Gold, twice a week.');
  await field('Performance Fee').fill('12,5');
  await page.getByRole('radio', { name: 'Weekly' }).click();
  await page.getByRole('switch', { name: 'Inviter Profit Share' }).click();
  await button(page, 'Confirm Publish').click();
  await field('Level 1 Inviter').fill('8');
  await button(page, 'Confirm Publish').click();
  await expect(page.getByText('You have successfully published PAMM "Calm Waters"')).toBeVisible();
  await button(page, 'View').click();
  await expect(button(page, 'Calm Waters')).toBeVisible();
  await expect(button(page, 'Under Review')).toBeVisible();
  expect(sandbox.pamm().products.at(-1)).toMatchObject({
    profile: { name: 'Calm Waters' },
    terms: { performace_fee: 12.5, management_fee: 0, inviteRates: [8], cycle: 'weeks' },
  });
});
