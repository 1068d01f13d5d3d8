import type { Page } from '@playwright/test';

import { expect, tab, test } from './app';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true });

test('a member chooses a picture and a nickname, and their bio passes its reviews', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.hold();
  const [member] = sandbox.broker.members;
  await startAs('trader@demo.example');
  await tab(page, 'Mine').click();
  await page.getByText('Tara Trader').click();

  await button(page, /^Change/).click();
  await page.getByRole('radio', { name: '4 / 12' }).click();
  await button(page, 'Confirm').click();
  await expect(page.getByText('Updated successfully')).toBeVisible();
  expect(member?.avatar).toMatch(/=4$/);

  await button(page, /^Nickname/).click();
  const nickname = page.getByRole('textbox', { name: 'Nickname' });
  await nickname.fill('');
  await nickname.pressSequentially('𠮷Taa');
  await nickname.press('ArrowLeft');
  // The caret stays where the refused face would have stood.
  await page.keyboard.insertText('😀');
  await expect(nickname).toHaveValue('𠮷Taa');
  await nickname.pressSequentially('r');
  await button(page, 'Confirm').click();
  await expect(button(page, /^Nickname.*𠮷Tara/)).toBeVisible();

  await button(page, /^Bio/).click();
  await page.getByRole('textbox', { name: 'Bio' }).fill('My profits are guaranteed.');
  await button(page, 'Submit for review').click();
  await expect(page.getByText('My profits are targeted.')).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('Personal data under review')).toBeVisible();
  await expect(button(page, /^Bio.*never over the weekend/)).toBeVisible();

  const waiting = sandbox.book.cases.findLast(({ kind }) => kind === 'bio');
  sandbox.book.decide(waiting?.id ?? 0, 'refused', 'no promises');
  await button(page, /^Bio/).click();
  await expect(button(page, 'Submit for review')).toBeDisabled();
  await button(page, 'Back').click();
  await expect(page.getByText(/^Rejection reason: no promises\./)).toBeVisible();
  await button(page, /^Bio/).click();
  await page.getByRole('textbox', { name: 'Bio' }).fill('I trade gold.');
  await button(page, 'Submit for review').click();
  await expect(page.getByText('Personal data under review')).toBeVisible();
});
