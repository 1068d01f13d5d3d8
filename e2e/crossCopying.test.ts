import { expect, memberOf, openScreen, test } from './app';

test('a member copies a signal onto an account at another broker, changes the copy and ends it', async ({
  page,
  sandbox,
  startAs,
}) => {
  const trader = memberOf(sandbox, 'trader@demo.example');
  await startAs(trader.email);
  const sentTo = async (path: string, press: () => Promise<unknown>) => {
    const request = page.waitForRequest(`**/api/follow2/${path}`);
    await press();
    return (await request).postDataJSON();
  };
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const confirm = async (name: string) => {
    await button(name).click();
    await button('Confirm').click();
    await page.getByLabel('Fund Password').fill('123456');
    return button('Confirm').last().click();
  };

  await openScreen(page, 'followTradePage', { type: 'SpanPlatform' });
  await page.getByText('Northern Passage').click();
  // Nobody here knows what an account at another broker trades.
  await expect(page.getByText('Trading Statistics')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Orders' })).toBeHidden();
  await button('Follow Now').click();
  await page.getByRole('button', { name: /^Follow Account/ }).click();
  await page.getByText('External Account').click();
  await page.getByRole('radio', { name: /Contoso/ }).click();
  expect(await sentTo('sub', () => confirm('Confirm Follow'))).toMatchObject({
    server_name: 'ContosoMarkets-Live',
    loginid: 5200200,
  });
  await button('View').click();

  const [copy] = sandbox.copying('follow2').copiesOf(trader).slice(-1);
  copy!.settings.stop_loss = 300;
  const card = page.getByRole('button', { name: /Northern Passage.*ContosoMarkets-Live/ });
  await button('Modify').first().click();
  await page.getByText('Reverse Follow').click();
  await sentTo('edit_sub', () => confirm('Confirm Edit'));
  await button('View').click();
  await expect(card).toContainText('Reverse Copy');
  // The form neither shows nor lifts the limits that a copy has.
  expect(copy!.settings).toMatchObject({ direct: 1, stop_loss: 300 });

  await card.click();
  await button('Cancel Copy').click();
  await sentTo('cancel_follow', () => button('Confirm').click());
  await expect(card).toContainText('Cancelled');
});
