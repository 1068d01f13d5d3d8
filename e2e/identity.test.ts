import type { Page } from '@playwright/test';

import { expect, memberOf, test } from './app';

const NEWCOMER = 'newcomer@demo.example';
const COMPANY = 'company@demo.example';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const step = (page: Page, name: string | RegExp) => page.getByRole('tab', { name });

/** Turns the phone on its side, or back. */
async function turn(page: Page) {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  await page.setViewportSize({ width: height, height: width });
}

/** Lets the outside page end as its button says, and closes it. */
async function endVerification(page: Page, outcome: string) {
  const outside = page.frameLocator('iframe');
  await outside.getByRole('button', { name: outcome }).click();
  await expect(outside.getByText('You can close this page')).toBeVisible();
  // Beside the sheet: the page has the keyboard.
  await page.mouse.click(180, 20);
}

test('a newcomer proves who they are, with a break and a second attempt, and is verified everywhere', async ({
  page,
  sandbox,
  startAs,
}) => {
  test.slow(); // Three steps, one of them three times.
  const { book, market } = sandbox;
  market.hold();
  const member = memberOf(sandbox, NEWCOMER);
  const handedIn = (index: number) => book.identitySteps(member)[index]?.handedIn;
  const decide = (index: number, verdict: 'done' | 'refused', reason?: string) =>
    book.decide(handedIn(index)?.review.id ?? 0, verdict, reason);

  await startAs(NEWCOMER);
  await page.getByRole('tab', { name: '2 / 2' }).first().click();
  await button(page, 'Complete').click();

  await page.getByLabel('First name').fill('Nora');
  await page.getByLabel('Last name').fill('O’Neil');
  await turn(page);
  await button(page, 'Submit').click();
  await expect(page.getByText('Please select Date of birth')).toHaveCount(2);
  await turn(page);
  await page.getByText('Please select Date of birth').first().click();
  await button(page, 'Confirm').click();
  await page.getByLabel('Phone number').last().fill('139 0000-0000');
  await page.getByLabel('Address').fill('1 Example Street');
  await page.getByRole('radio', { name: 'No' }).click();
  await button(page, 'Submit').dblclick();
  await expect(step(page, /Personal Details Pending review/)).toBeVisible();
  expect(handedIn(0)?.content).toMatchObject({
    first_name: 'Nora',
    last_name: 'O’Neil',
    phone: '+86 13900000000',
    has_traded: 'No',
    country: 'United Kingdom',
    Country_Residence: 'United Kingdom',
  });

  await page.goBack();
  await expect(page.getByText('2 steps left, about 4 minutes')).toBeVisible();
  await button(page, 'Continue').click();
  await button(page, 'Start Verification').click();
  await turn(page);
  await expect(page.getByText('Verify your identity')).toBeInViewport();
  await turn(page);
  await endVerification(page, 'Show a blurred document');
  await expect(page.getByText('The document is blurred.')).toBeVisible();
  await button(page, 'Verify Again').click();
  await endVerification(page, 'Scan my document');
  await expect(step(page, /Identity Approved/)).toBeVisible();

  // The clerk wants another address.
  decide(0, 'refused', 'This is no complete address.');
  await step(page, /Personal Details/).click();
  await expect(page.getByText('This is no complete address.')).toBeVisible();
  await expect(page.getByLabel('Last name')).toHaveValue('O’Neil');
  await page.getByLabel('Address').fill('1 Example Street, London');
  await button(page, 'Submit').click();

  await page.getByRole('checkbox').click();
  await button(page, 'Submit').click();
  await expect(step(page, /Agreements Pending review/)).toBeVisible();
  expect(handedIn(0)?.content).toMatchObject({
    address: '1 Example Street, London',
    phone: '+86 13900000000',
  });
  decide(0, 'done');
  decide(2, 'done');

  await page.goBack();
  await expect(page.getByText('Start Live Trading')).toBeVisible();
  await expect(button(page, 'Continue')).toBeHidden();
  await page.getByRole('tab', { name: 'Mine', exact: true }).click();
  await expect(page.getByText('Authenticated')).toBeVisible();
});

test('a company names its people, and the server gets those who stand on the screen', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { book, market } = sandbox;
  market.hold();
  const member = memberOf(sandbox, COMPANY);
  await startAs(COMPANY);
  await page.goto(`${sandbox.url}/archive`);

  await page.getByText('Please select Date of registration').click();
  await button(page, 'Confirm').click();
  await page.getByLabel('Company phone').last().fill('20 7946 0000');
  const people = [
    { first_name: 'Lea', idno: 'L1', shareholding_ratio: 40 },
    { first_name: 'Ann', idno: 'A1', shareholding_ratio: 20 },
    { first_name: 'Bob', idno: 'B1', shareholding_ratio: 30 },
    { first_name: 'Cyd', idno: 'C1', shareholding_ratio: 10.5 },
  ];
  for (const [index, { first_name, idno, shareholding_ratio }] of people.entries()) {
    if (index > 0) await button(page, 'Add shareholder').click();
    const fill = (name: string, text: string) =>
      page.getByRole('textbox', { name }).nth(index).fill(text);
    await fill('First name', first_name);
    await fill('Last name', 'O’Neil');
    await fill('Phone number', `790012345${index}`);
    await fill('Document number', idno);
    await fill('Share of the company', String(shareholding_ratio));
  }
  await button(page, 'Submit').click();
  await expect(page.getByText(/must not exceed 100%/)).toBeVisible();

  await button(page, 'Remove Shareholder 2').click();
  await expect(page.getByText('Shareholder 3')).toBeHidden();
  await button(page, 'Submit').click();
  await expect(step(page, /Company Pending review/)).toBeVisible();
  const [legalPerson, ann, , cyd] = people;
  expect(book.identitySteps(member)[0]?.handedIn?.content).toMatchObject({
    ...legalPerson,
    phone: '+86 7900123450',
    company_phone: '+86 2079460000',
    shareholder: [
      { ...ann, last_name: 'O’Neil', country: 'China', phone: '+86 7900123451' },
      { ...cyd, last_name: 'O’Neil', country: 'China', phone: '+86 7900123453' },
    ],
  });
});
