import { expect, memberOf, openScreen, skipGuide, test } from './app';
import { scanQrCode } from './scanQrCode';

test('a member shares a signal, and whoever copies the link copies the signal through them', async ({
  page,
  browser,
  sandbox,
  startAs,
}) => {
  const signal = sandbox.copying().signals.find(({ profile }) => profile.name === 'Nordic Swing')!;
  const partner = memberOf(sandbox, 'partner@demo.example');
  await startAs(partner.email);
  await openScreen(page, 'originPlatformSignalDetails', { id: String(signal.id) });
  await page.getByRole('button', { name: 'Share' }).click();
  await page.getByRole('radio', { name: '30 Days' }).click();
  const link = await scanQrCode(page, () =>
    page.getByRole('button', { name: 'Save Image' }).click(),
  );
  expect(link).toBe(
    `${sandbox.url}/copy-trading/in-platform-copy/signal-details?uuid=${signal.id}&referrer_code=${partner.id}`,
  );

  const context = await browser.newContext({
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  const visitor = await context.newPage();
  const button = (name: string) => visitor.getByRole('button', { name, exact: true });
  // The list of signals lies below the page of the one.
  const name = visitor.getByText('Nordic Swing', { exact: true }).last();
  await skipGuide(visitor);
  await visitor.goto(sandbox.url);
  await visitor.evaluate((link) => navigator.clipboard.writeText(link), link);
  await visitor.reload();
  await expect(visitor.getByText('Invitation to Follow')).toBeVisible();
  await button('Follow Now').click();
  await expect(name).toBeVisible();

  await button('Follow Now').click();
  await visitor.getByRole('textbox', { name: 'Email', exact: true }).fill('trader@demo.example');
  await visitor.getByRole('textbox', { name: 'Password', exact: true }).fill('Demo1234');
  await button('Login').click();
  await expect(name).toBeVisible();
  await button('Follow Now').click();
  await visitor.getByRole('button', { name: /^Follow Account/ }).click();
  await visitor.getByRole('radio').first().click();
  await button('Confirm Follow').click();
  await button('Confirm').click();
  await visitor.getByLabel('Fund Password').fill('123456');
  const copy = visitor.waitForRequest('**/api/follow/sub');
  await button('Confirm').last().click();
  expect((await copy).postDataJSON()).toMatchObject({
    signal_id: signal.id,
    invite_code: String(partner.id),
  });
  await expect(visitor.getByText(/follow multiplier/)).toBeVisible();
});
