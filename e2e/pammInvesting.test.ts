import { expect, openScreen, test } from './app';

test('a member signs for a managed account, invests from another currency, adds to it and redeems', async ({
  page,
  startAs,
  sandbox,
}) => {
  await startAs('trader@demo.example');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  /** Fills the sheet in, and gives what it sends. */
  const send = async (path: string, field: string, amount: string, confirm: string) => {
    await page.getByLabel(field).fill(amount);
    await page.getByLabel('Fund Password').fill('123456');
    const request = page.waitForRequest(`**/api/pamm/${path}`);
    await button(confirm).click();
    return (await request).postDataJSON();
  };
  const approve = () =>
    sandbox.book.cases
      .filter(({ kind, state }) => kind === 'investment' && state === 'waiting')
      .forEach(({ id }) => sandbox.book.decide(id, 'done'));

  await openScreen(page, 'followTradePage', { type: 'PAMM' });
  await page.getByText('Two Oceans').click();
  await button('Subscribe Now').click();
  await button('Agree and Sign').click();
  await expect(page.getByText('Please read and agree to the terms first')).toBeVisible();
  await page.getByRole('checkbox').click();
  await button('Agree and Sign').click();

  await page.getByRole('button', { name: /^MT5 / }).click();
  await page.getByRole('radio', { name: /300,000\.00 USC/ }).click();
  await page.getByLabel('Subscription Amount').fill('99');
  await expect(page.getByText('Amount must be ≥ minimum subscription 100.00 USD')).toBeVisible();
  const first = await send('apply', 'Subscription Amount', '100,50', 'Confirm Subscription');
  expect(first).toMatchObject({ amount: 100.5, wallet_type: 'mt', wallet_currency: 'USC' });
  await expect(page.getByText('Subscription submitted successfully')).toBeVisible();
  approve();

  await openScreen(page, 'subscribePamm');
  const card = page.getByRole('button', { name: /100.50/ });
  await expect(card).toBeVisible();
  await button('Subscribe More').first().click();
  await send('apply', 'Subscription Amount', '150', 'Confirm Subscription');
  await expect(page.getByText('Subscription submitted successfully')).toBeVisible();

  await button('Redeem Now').first().click();
  const part = await send('redeem', 'Redemption Amount', '50', 'Confirm');
  expect(part).toMatchObject({ amount: 50, is_all: 0 });
  await expect(page.getByText('Redemption submitted successfully')).toBeVisible();
  await page.getByRole('tab', { name: 'Application Records' }).click();
  await expect(page.getByText('Additional Subscription').first()).toBeVisible();
  await expect(page.getByText('150.00 USD')).toBeVisible();
  approve();

  const holding = sandbox.pamm().holdings.at(-1)!;
  const { value } = sandbox.pamm().settle(holding);
  await page.getByRole('tab', { name: 'Profit Sharing Records' }).click();
  await expect(button('Two Oceans')).toBeVisible();
  await expect(page.getByText(value.toFixed(2)).first()).toBeVisible();

  await page.getByRole('tab', { name: 'Subscribed' }).click();
  await button('Redeem Now').first().click();
  await page.getByRole('checkbox', { name: 'All' }).click();
  await page.getByLabel('Fund Password').fill('123456');
  const answer = page.waitForResponse('**/api/pamm/redeem');
  await button('Confirm').click();
  await answer;
  approve();
  await button(/^Type:/).click();
  await page.getByRole('radio', { name: 'Redeemed' }).click();
  const redeemed = button(new RegExp(`Account ID: ${holding.id}`));
  await expect(redeemed).toContainText(holding.withdrawn.toFixed(2));
  expect(holding.closedAt).toBeDefined();
});
