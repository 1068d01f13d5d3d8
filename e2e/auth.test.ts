import type { Browser, Page, Route } from '@playwright/test';

import type { Sandbox } from '../sandbox/server';

import { expect, memberOf, openScreen, plugInAuthenticator, skipGuide, tab, test } from './app';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

async function signIn(page: Page, email: string, password = 'Demo1234') {
  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill(password);
  await button(page, 'Login').click();
}

/** The code that the member finds in their mail. */
const lastCode = ({ broker }: Sandbox) => broker.codes.sent[0]?.code ?? '';

async function verifyByCode(page: Page, sandbox: Sandbox) {
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  await page.getByRole('textbox', { name: /Verification Code$/ }).fill(lastCode(sandbox));
}

/** Only members see what lies behind this tab. */
async function expectSignedIn(page: Page) {
  await expect(tab(page, 'Assets')).toBeVisible();
  await tab(page, 'Assets').click();
  await expect(page).toHaveURL(/assets/);
}

/** As the member would from another device. */
async function signOut(page: Page, sandbox: Sandbox, email: string) {
  const member = memberOf(sandbox, email);
  const device = await page.evaluate(() => localStorage.getItem('device_id'));
  await expect(async () => {
    if (device) sandbox.deviceSocket.signOut(member, device);
    await expect(page).toHaveURL(/login/, { timeout: 500 });
  }).toPass();
}

async function openOnNewDevice(browser: Browser, url: string) {
  const page = await (await browser.newContext()).newPage();
  await skipGuide(page);
  await page.goto(url);
  return page;
}

test('a visitor registers, and comes back on a new device with a code and then with a passkey', async ({
  page,
  sandbox,
}) => {
  test.slow();
  // Browsers make no passkeys for a bare address.
  const url = sandbox.url.replace('127.0.0.1', 'localhost');
  await plugInAuthenticator(page);

  await page.goto(`${url}/login`);
  await page.getByRole('link', { name: 'Register' }).click();
  await button(page, 'Register').click();
  await expect(field(page, 'Surname')).toBeInViewport();
  await expect(page.getByText('Please enter last name')).toBeVisible();
  await field(page, 'Surname').fill('Lee3'); // No name has a digit.
  await expect(field(page, 'Surname')).toHaveValue('');
  await field(page, 'Surname').fill('Lee');
  await field(page, 'Given Name').fill('Ann');
  await field(page, 'Phone Number').fill('139 1234 5678');
  await field(page, 'Email Address').fill('ann@a.example');
  await button(page, 'Send Code').click();
  await expect(page.getByText(/Resend in \d+s/)).toBeVisible();
  await field(page, 'Email Verification Code').fill(lastCode(sandbox));
  await field(page, 'Password').fill('Secret1');
  await button(page, 'Register').click();
  await expect(page.getByText('Please agree to the user agreement')).toBeVisible();
  await page.getByRole('checkbox', { name: 'By creating an account' }).click();
  await button(page, 'Register').dblclick();
  await expect(page.getByText('Registration successful')).toBeVisible();
  await expectSignedIn(page);

  await signOut(page, sandbox, 'ann@a.example');
  // To the server, a device that has forgotten everything is a new one.
  await page.evaluate(() => localStorage.clear());
  await page.goto(`${url}/login`);
  await signIn(page, 'Ann@a.example', 'Secret1');
  await page.getByText('Other Verification Methods').click();
  await verifyByCode(page, sandbox);
  await expectSignedIn(page);

  await page.goto(`${url}/demo`);
  await page.getByRole('tab', { name: 'Verification' }).click();
  await button(page, 'Add a passkey').click();
  await page.getByText('Other Verification Methods').click();
  await verifyByCode(page, sandbox);
  await expect(page.getByText('Passkey added')).toBeVisible();
  await signOut(page, sandbox, 'ann@a.example');

  sandbox.faults.set('/api/third/login_by_credential', {
    reply: { code: 20031, message: 'The passkey could not be verified' },
    times: 1,
  });
  await button(page, 'Continue with Passkey').click();
  await expect(page.getByText('The passkey could not be verified')).toBeVisible();
  await button(page, 'Continue with Passkey').dblclick();
  await expect(page.getByText('Passkey login successful')).toBeVisible();
  await expectSignedIn(page);
});

test('the first device approves the sign-in on a second, while it is there', async ({
  page,
  browser,
  sandbox,
}) => {
  await page.goto(`${sandbox.url}/login`);
  await signIn(page, 'traveller@demo.example');
  await verifyByCode(page, sandbox);
  await expectSignedIn(page);

  const other = await openOnNewDevice(browser, `${sandbox.url}/login`);
  await signIn(other, 'traveller@demo.example');
  await other.getByText('Primary Device Verification').click();
  await expect(page.getByText('Are you trying to operate from another device?')).toBeVisible();
  await button(page, 'Confirm').click();
  await expectSignedIn(other);

  await page.close();
  const third = await openOnNewDevice(browser, `${sandbox.url}/login`);
  await signIn(third, 'traveller@demo.example');
  await third.getByText('Primary Device Verification').click();
  await expect(third.getByText('Your primary device is not online')).toBeVisible();
  await third.getByText('Other Verification Methods').click();
  await verifyByCode(third, sandbox);
  await expectSignedIn(third);
});

test('a member resets a forgotten password', async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/login`);
  await page.getByRole('link', { name: 'Forgot password?' }).click();
  await field(page, 'Email').fill('trader@demo.example');
  await button(page, 'Send Code').click();
  await expect(page.getByText(/Resend in \d+s/)).toBeVisible();
  await field(page, 'Verification Code').fill('000000');
  await field(page, 'New Password').fill('Secret1');
  await button(page, 'Submit').click();
  await expect(page.getByText('Wrong verification code')).toBeVisible();
  await field(page, 'Verification Code').fill(lastCode(sandbox));
  const [code] = sandbox.broker.codes.sent;
  if (code) code.time = 0;
  await button(page, 'Submit').click();
  await expect(page.getByText('The verification code has expired')).toBeVisible();
  if (code) code.time = Date.now();
  await button(page, 'Submit').click();
  await expect(page.getByText('Password reset successfully')).toBeVisible();
  await signIn(page, 'trader@demo.example', 'Secret1');
  await expectSignedIn(page);
});

test('a temporary password is replaced on the way in', async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/login`);
  await signIn(page, 'reset@demo.example');
  await field(page, 'New Password').fill('Secret1');
  await field(page, 'Confirm New Password').fill('Secret2');
  await button(page, 'Confirm & Login').click();
  const mismatch = page.getByText('Passwords do not match');
  await expect(mismatch).toBeVisible();
  // Another fault takes its place.
  await field(page, 'New Password').fill('secret');
  await button(page, 'Confirm & Login').click();
  await expect(mismatch).toBeHidden();
  await field(page, 'New Password').fill('Secret1');
  await field(page, 'Confirm New Password').fill('Secret1');
  await button(page, 'Confirm & Login').click();
  await expectSignedIn(page);
});

test('a new password of which the answer was lost lets the member in all the same', async ({
  page,
  sandbox,
}) => {
  await page.goto(`${sandbox.url}/login`);
  await signIn(page, 'reset@demo.example');
  await field(page, 'New Password').fill('Secret1');
  await field(page, 'Confirm New Password').fill('Secret1');
  const loseAnswer = async (route: Route) => {
    await route.fetch();
    await route.abort();
  };
  await page.route('**/set_admin_reset_password', loseAnswer, { times: 1 });
  await button(page, 'Confirm & Login').click();
  await expect(page.getByText('Network error, please check your network')).toBeVisible();
  await button(page, 'Confirm & Login').click();
  await expectSignedIn(page);
});

test('an invitation that came with a link cannot be changed, and may be hidden', async ({
  page,
  sandbox,
}) => {
  const register = `${sandbox.url}/register?inviteCodeLocked=true&inviteCode=`;
  const invitation = field(page, 'Invitation Code (Optional)');
  await page.goto(`${register}SHOWN`);
  await expect(invitation).toHaveValue('SHOWN');
  await expect(invitation).not.toBeEditable();
  await field(page, 'Surname').fill('Lee');
  await page.getByRole('tab', { name: 'Company Account' }).click();
  await expect(invitation).toHaveValue('SHOWN');
  await page.getByRole('tab', { name: 'Personal Account' }).click();
  await expect(field(page, 'Surname')).toHaveValue('');
  await expect(page.getByRole('button', { name: /: China$/ })).toBeVisible();

  sandbox.broker.invitations.setDiscreet(memberOf(sandbox, 'partner@demo.example'), true);
  await page.goto(`${register}M1002`);
  await expect(field(page, 'Surname')).toBeVisible();
  await expect(invitation).toHaveCount(0);
});

test('the accounts of earlier sign-ins are offered until they are removed', async ({
  page,
  sandbox,
}) => {
  for (const email of ['partner@demo.example', 'trader@demo.example']) {
    await page.goto(`${sandbox.url}/login`);
    await signIn(page, email);
    await expectSignedIn(page);
    await page.evaluate(() => localStorage.removeItem('access_token'));
  }
  await page.goto(`${sandbox.url}/login`);
  await expect(field(page, 'Email')).toHaveValue('trader@demo.example');
  const arrow = button(page, 'Remembered accounts');
  await arrow.click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.keyboard.press('Escape');
  await arrow.click();
  await button(page, 'partner@demo.example').click();
  await expect(field(page, 'Email')).toHaveValue('partner@demo.example');
  await arrow.click();
  await button(page, 'Delete partner@demo.example').click();
  await button(page, 'Delete trader@demo.example').click();
  await expect(arrow).toHaveCount(0);
  await field(page, 'Password').fill('Demo1234');
  await page.keyboard.press('Enter');
  await expectSignedIn(page);
});

test('who follows an invitation to a product and signs in on the way lands on it', async ({
  page,
  start,
}) => {
  await start('/?action=pamm&uuid=7&referrer_code=R');
  await button(page, 'Invest Now').click();
  await expect(page).toHaveURL(/pammDetail/);
  await button(page, 'Back').last().click();
  await button(page, 'Back').last().click();
  await tab(page, 'Assets').click();
  await signIn(page, 'trader@demo.example');
  await expect(page).toHaveURL(/pammDetail\?.*pammId=7/);
});

test('a Google identity finds its member once they have linked it', async ({ page, sandbox }) => {
  await page.addInitScript(() => {
    const data = { idToken: 'token', user: { email: 'me@google.example' } };
    Object.assign(globalThis, {
      googleSignIn: {
        hasPlayServices: () => Promise.resolve(true),
        configure() {},
        signOut: () => Promise.resolve(),
        signIn: () => Promise.resolve({ type: 'success', data }),
        clearCachedAccessToken: () => Promise.resolve(),
      },
    });
  });
  await page.goto(`${sandbox.url}/login`);
  await button(page, 'Continue with Google').click();
  await page.getByText('Link an existing').click();
  await field(page, 'Email').last().fill('trader@demo.example');
  await button(page, 'Send Code').click();
  await expect(page.getByText(/Resend in \d+s/)).toBeVisible();
  await field(page, 'Email Verification Code').fill(lastCode(sandbox));
  await button(page, 'Confirm Link').click();
  await expect(page.getByText('Linked successfully')).toBeVisible();
  await expectSignedIn(page);

  await page.evaluate(() => localStorage.clear());
  await page.goto(`${sandbox.url}/login`);
  await button(page, 'Continue with Google').click();
  await expect(page.getByText('Login successful')).toBeVisible();
});

test('each refusal says what happened and leaves the form usable', async ({ page, sandbox }) => {
  const requests: string[] = [];
  page.on('request', (request) => {
    if (request.method() === 'POST') requests.push(new URL(request.url()).pathname);
  });
  await page.goto(`${sandbox.url}/login`);
  await button(page, 'Login').click();
  await expect(page.getByText('Email is required')).toBeVisible();
  await expect(page.getByText('Password must be at least 6 characters')).toBeVisible();

  await signIn(page, 'trader@demo.example', 'wrong password');
  await expect(page.getByText('Wrong account or password')).toBeVisible();

  await signIn(page, 'locked@demo.example');
  await expect(page.getByText('Please contact the customer service')).toBeVisible();
  await page.getByRole('dialog').getByRole('button').click();

  sandbox.faults.set('/api/pub/login', { drop: true });
  await signIn(page, 'trader@demo.example');
  await expect(page.getByText('Network error, please check your network')).toBeVisible();

  sandbox.faults.set('/api/pub/login', { delay: 500, times: 1 });
  requests.length = 0;
  await button(page, 'Login').dblclick();
  await expectSignedIn(page);
  expect(requests.filter((path) => path === '/api/pub/login')).toHaveLength(1);
});

test('after a wrong code the right one still counts', async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/login`);
  await signIn(page, 'traveller@demo.example');
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  const code = field(page, 'Verification Code');
  await code.fill('000000');
  await expect(page.getByText('Wrong verification code')).toBeVisible();
  await code.fill(lastCode(sandbox));
  await expectSignedIn(page);
});

test('in a browser no way back or forth leads to what the member before had open', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs('trader@demo.example');
  await openScreen(page, 'clientInfo', { id: 1 });
  await openScreen(page, 'settings');
  await button(page, 'Log Out').click();
  await button(page, 'Confirm').click();
  await expect(page).toHaveURL(/login/);
  await page.goBack();
  await expect(tab(page, 'Market')).toBeVisible();
  await page.goForward();

  await signIn(page, 'partner@demo.example');
  await expect(tab(page, 'Market')).toBeVisible();
  for (const steps of [-1, -1, 2]) {
    await page.evaluate((steps) => history.go(steps), steps);
    await expect(page).toHaveURL(/^[^/]*\/\/[^/]*\/(homeTabs.home)?$/);
    await expect(tab(page, 'Market')).toBeVisible();
  }
});
