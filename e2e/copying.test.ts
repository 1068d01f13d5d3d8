import { expect, openScreen, test } from './app';

test('a member copies a signal, changes the copy, mends what it missed, and ends it', async ({
  page,
  startAs,
}) => {
  await startAs('trader@demo.example');
  const sentTo = async (path: string, press: () => Promise<unknown>) => {
    const request = page.waitForRequest(`**/api/follow/${path}`);
    await press();
    return (await request).postDataJSON();
  };
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  /** From the form to the fund password. */
  const confirm = async (name: string) => {
    await button(name).click();
    await button('Confirm').click();
    await page.getByLabel('Fund Password').fill('123456');
    return button('Confirm').last().click();
  };

  await openScreen(page, 'followTradePage', { type: 'OriginPlatform' });
  await page.getByText('Nordic Swing').click();
  await button('Follow Now').click();

  // The form shows what is missing, and sends what it shows.
  await button('Confirm Follow').click();
  await expect(page.getByText('Please select a follow account').last()).toBeVisible();
  await page.getByRole('button', { name: /^Follow Account/ }).click();
  await page.getByRole('radio', { name: /Copies in cents/ }).click();
  await page.getByRole('checkbox', { name: 'EURUSD' }).click();
  await page.getByRole('textbox', { name: 'Multiplier' }).fill('0,5');
  await page.getByRole('switch', { name: 'Amount Stop Loss' }).click();
  await page.getByRole('textbox', { name: 'Amount Stop Loss' }).last().fill('1,250');
  expect(await sentTo('sub', () => confirm('Confirm Follow'))).toMatchObject({
    sub_month: 1,
    direct: 0,
    follow_times: 0.5,
    symbols: ['DE40'],
    stop_loss: 1250,
  });
  await expect(page.getByText(/follow multiplier 50.00%/)).toBeVisible();
  await button('View').click();

  const card = page.getByRole('button', { name: /Nordic Swing/ }).first();
  await expect(card).toContainText('50.00%');
  await button('Modify').first().click();
  await page.getByText('Reverse Follow').click();
  const edit = await sentTo('edit_sub', () => confirm('Confirm Edit'));
  expect(edit).toMatchObject({ sub_month: '', direct: 1, symbols: ['DE40'], stop_loss: 1250 });
  await button('View').click();
  await expect(card).toContainText('Reverse Copy');

  await card.click();
  await button('Cancel Copy').click();
  expect(await sentTo('cancel_copy', () => button('Confirm').click())).toEqual({
    copy_id: edit.copy_id,
  });
  await expect(page.getByText('Copy cancelled successfully')).toBeVisible();
  await expect(card).toContainText('Cancelled');

  // An older copy lacks a position whose market was closed.
  const older = page.getByRole('button', { name: /Quiet Majors/ });
  await older.locator('xpath=following::button[1]').click();
  const fixed = await sentTo('fix_order', () => button('Confirm Replenishment').click());
  expect(fixed.ticket.length).toBeGreaterThan(0);
  await expect(page.getByText('Replenishment successful')).toBeVisible();

  // The form leaves by itself. Two others have led to the list, and it lies there once.
  await expect(card).toBeVisible();
  await button('Back').click();
  await expect(button('Follow Now')).toBeVisible();
});

test('the values of a copied order begin on one line, also beside an account that takes two', async ({
  page,
  startAs,
}) => {
  await startAs('trader@demo.example');
  await openScreen(page, 'originMyCopy');
  const placeOf = (label: string) =>
    page.getByText(label).first().locator('xpath=../following-sibling::*').boundingBox();
  const account = await placeOf('Copy Account');
  const number = await placeOf('Order Number');
  expect(account!.height).toBeGreaterThan(number!.height);
  await expect.poll(async () => (await placeOf('Order Number'))!.y).toBe(account!.y);
});
