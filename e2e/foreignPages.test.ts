import type { Page } from '@playwright/test';

import { ONE_WINDOW } from '../src/platform/oneWindow';

import { expect, test } from './app';

const BANK = 'https://bank.example/';
const PAYOUT = 'https://payout.example/';
const STRANGER = 'https://stranger.example/';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** Puts pages on the web, by their addresses. */
const publish = (page: Page, pages: Record<string, string>) =>
  Promise.all(
    Object.entries(pages).map(([address, body]) =>
      page.route(address, (route) => route.fulfill({ contentType: 'text/html', body })),
    ),
  );

const fields = (values: object) =>
  Object.entries(values)
    .map(([field, value]) => ({ type: 'iframe_message', data: { field, value } }))
    .map((message) => `parent.postMessage(${JSON.stringify(message)}, '*');`)
    .join('');

test('a bank’s page ends the payment; nothing in it takes the place of the app', async ({
  page,
  sandbox,
  startAs,
}) => {
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  await publish(page, {
    [BANK]: `<iframe src="${STRANGER}"></iframe>
      <button onclick="parent.postMessage({ type: 'payment_cancel' }, '*')">Give up</button>
      <script>
        const loop = {};
        loop.self = loop;
        for (const message of [loop, 1n, undefined, null]) parent.postMessage(message, '*');
      </script>`,
    // A press is what browsers let a frame leave for.
    [STRANGER]: `<form target="_top" action="${STRANGER}login"><button>Go on</button></form>
      <button onclick="top.location = '${STRANGER}login'">Or so</button>`,
    [`${STRANGER}login*`]: 'Your password, please',
  });
  sandbox.faults.set('/api/pay/pay', { reply: { code: 200, data: { url: BANK } } });
  await startAs('trader@demo.example');
  await page.goto(`${sandbox.url}/confirmDeposit`);
  await page.getByRole('textbox', { name: 'Deposit Amount' }).fill('100');
  await button(page, 'Pay Now').click();
  await button(page, 'Confirm').click();

  const bank = page.frameLocator('iframe');
  const stranger = bank.frameLocator('iframe');
  await stranger.getByRole('button', { name: 'Go on' }).click();
  await stranger.getByRole('button', { name: 'Or so' }).click();
  await bank.getByRole('button', { name: 'Give up' }).click();
  await expect(page.getByRole('textbox', { name: 'Deposit Amount' })).toHaveValue('');
  await expect(page.locator('iframe')).toHaveCount(0);
  // The browser refuses the stranger with one.
  expect(errors.filter(({ name }) => name !== 'SecurityError')).toEqual([]);
});

test('money goes where the payout page says, whoever else gets into its frame', async ({
  page,
  sandbox,
  startAs,
}) => {
  const details = { bank_no: 'GB1', withdraw_amount: '100' };
  await publish(page, {
    [PAYOUT]: `<a href="${STRANGER}">Help</a>`,
    [STRANGER]: `<a href="${PAYOUT}form">Back</a>
      <script>${fields({ bank_no: 'STRANGER', withdraw_amount: '900', submit: '' })}</script>`,
    [`${PAYOUT}form`]: `<button onclick="${fields({ ...details, submit: '' }).replaceAll('"', '&quot;')}">Submit</button>`,
  });
  sandbox.faults.set('/api/pay/get_out_html', {
    reply: { code: 200, data: { url: PAYOUT, complete_url: PAYOUT } },
  });
  await startAs('trader@demo.example');
  await button(page, 'Withdraw').click();
  await page.getByRole('radio', { name: 'USD', exact: true }).click();
  await page.getByLabel('Step 3. Fund Password').fill('123456');
  await button(page, 'Next Step').click();

  const frame = page.frameLocator('iframe');
  await frame.getByRole('link', { name: 'Help' }).click();
  await frame.getByRole('link', { name: 'Back' }).click();
  await frame.getByRole('button', { name: 'Submit' }).click();
  const sent = page.waitForRequest(/\/api\/pay\/withdraw$/);
  await button(page, 'Send Code').click();
  await expect(page.getByText('Sent successfully')).toBeVisible();
  const code = page.getByRole('textbox', { name: /Verification Code$/ });
  await code.fill(sandbox.broker.codes.sent[0]?.code ?? '');
  expect((await sent).postDataJSON()).toMatchObject({ bankcardnum: 'GB1', amount: '100' });
});

const SHOP = 'https://shop.example/order/';
const FRAME = '<iframe name="check"></iframe>';
const pay = (script = '') => `<button onclick="${script}">Pay</button>`;
const card = (attributes = '', content = '') =>
  `<form method="post" action="${BANK}" ${attributes}><input name="card" value="1">${content}</form>`;
const PAID = `POST ${BANK} card=1`;

test('on phones a shop’s page goes where its new window should, and a check of the card stays in its frame', async ({
  page,
  context,
}) => {
  let shop = '';
  await page.route(/^https/, (route) => {
    const request = route.request();
    const asked = [request.method(), request.url(), request.postData()].join(' ');
    const body = request.url() === SHOP ? shop : asked;
    return route.fulfill({ contentType: 'text/html', body });
  });
  // Phones run it twice, and not in frames.
  await page.addInitScript(`if (window === top) { ${ONE_WINDOW} }`);
  const press = async (content: string) => {
    shop = content;
    await page.goto(SHOP);
    await page.evaluate(ONE_WINDOW);
    await button(page, 'Pay').click();
  };

  for (const [content, asked] of [
    [pay(`window.open('${BANK}', '_blank')`), `GET ${BANK}`],
    [pay(`window.open('${BANK}'); location = 'wait'`), `GET ${BANK}`],
    [pay(`window.open().location = '${BANK}'`), `GET ${BANK}`],
    [pay(`window.open('', 'bank').location.replace('${BANK}')`), `GET ${BANK}`],
    [
      pay("const it = window.open('about:blank'); setTimeout(() => (it.location.href = 'to'), 50)"),
      `GET ${SHOP}to`,
    ],
    [
      `<template>${card()}<script>document.forms[0].submit()</script></template>` +
        pay("window.open().document.write(document.querySelector('template').innerHTML)"),
      PAID,
    ],
    [card('target="_blank"', pay()), PAID],
    [card('', '<button formtarget="_blank">Pay</button>'), PAID],
    [`<base target="_blank">${card('', pay())}`, PAID],
    [card('target="bank"') + pay("window.open('', 'bank'); document.forms[0].submit()"), PAID],
  ] as const) {
    await press(content);
    await expect(page.locator('body'), content).toHaveText(asked);
  }

  const makeFrame = `this.insertAdjacentHTML('afterend', '${FRAME.replaceAll('"', '&quot;')}')`;
  for (const [content, asked] of [
    [FRAME + card('target="check"', pay()), PAID],
    [FRAME + card('target="check"') + pay('document.forms[0].submit()'), PAID],
    [card(`target="check" onsubmit="${makeFrame}"`, pay()), PAID],
    [FRAME + pay(`window.open('${BANK}', 'check')`), `GET ${BANK}`],
  ] as const) {
    await press(content);
    await expect(page.frameLocator('iframe').locator('body'), content).toHaveText(asked);
  }
  expect(context.pages()).toHaveLength(1);
});
