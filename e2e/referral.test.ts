import { expect, openScreen, skipGuide, test } from './app';
import { scanQrCode } from './scanQrCode';

test('a partner invites to a group, and whoever scans the code registers with it', async ({
  page,
  browser,
  sandbox,
  startAs,
}) => {
  await startAs('partner@demo.example');
  await page.getByRole('button', { name: 'Refer & Earn' }).click();
  await page.getByRole('button', { name: 'Live 1/Standard' }).click();
  await page.getByRole('tab', { name: 'Live 2' }).click();
  await page.getByRole('radio', { name: 'Standard' }).click();
  const link = `${sandbox.url}/login/register?ref=T1002`;
  await expect(page.getByText(link)).toBeVisible();

  const scanned = await scanQrCode(page, () =>
    page.getByRole('button', { name: 'Save QR Code' }).click(),
  );
  expect(scanned).toBe(link);

  const visitor = await (await browser.newContext()).newPage();
  await skipGuide(visitor);
  await visitor.goto(scanned);
  await visitor.getByRole('button', { name: 'Register Now' }).click();
  const fill = (name: string, value: string) =>
    visitor.getByRole('textbox', { name, exact: true }).fill(value);
  await expect(visitor.getByRole('textbox', { name: /Invitation Code/ })).toHaveValue('T1002');
  await fill('Surname', 'Lee');
  await fill('Given Name', 'Ann');
  await fill('Phone Number', '139 1234 5678');
  await fill('Email Address', 'ann@a.example');
  await visitor.getByRole('button', { name: 'Send Code' }).click();
  await expect(visitor.getByText(/Resend in \d+s/)).toBeVisible();
  await fill('Email Verification Code', sandbox.broker.codes.sent[0]!.code);
  await fill('Password', 'Secret1');
  await visitor.getByRole('checkbox', { name: 'By creating an account' }).click();
  await visitor.getByRole('button', { name: 'Register', exact: true }).click();
  await expect(visitor.getByText('Registration successful')).toBeVisible();

  await page.getByRole('button', { name: 'My Clients' }).click();
  await page.getByRole('searchbox').fill('ann@a.example');
  await page.getByRole('button', { name: /^Ann Lee/ }).click();
  await page.getByRole('button', { name: 'View Details' }).click();
  await expect(page.getByText('Client Details')).toBeVisible();
  await expect(page.getByText('Ann Lee').filter({ visible: true }).last()).toBeVisible();
});

test('a partner goes through the trades that a client has earned them money with', async ({
  page,
  startAs,
}) => {
  await startAs('partner@demo.example');
  await openScreen(page, 'myClient');
  const end = page.getByText('No more data').filter({ visible: true }).last();
  const scrollToEnd = () =>
    expect(async () => {
      await page.mouse.wheel(0, 2000);
      await expect(end).toBeInViewport({ timeout: 300 });
    }).toPass();
  const trader = page.getByRole('button', { name: /^Tara Trader/ });
  await expect(trader).toBeVisible();
  await page.mouse.move(200, 600);
  await scrollToEnd();
  await page.getByRole('tab', { name: 'Level 2' }).click();
  await expect(page.getByRole('button', { name: /1132/ })).toBeInViewport();
  await page.getByRole('tab', { name: 'Level 1' }).click();
  await trader.click();
  await page.getByRole('button', { name: 'View Details' }).click();
  const days = page.getByRole('button', { name: /^\d{4}\/\d\d\/\d\d/ });
  await expect(days.first()).toBeVisible();
  await scrollToEnd();
  await days.last().click();
  await page
    .getByRole('button', { name: /^\d{4}-\d\d-\d\d/ })
    .last()
    .click();
  await expect(page.getByText('Formula')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(end).toBeInViewport();
});
