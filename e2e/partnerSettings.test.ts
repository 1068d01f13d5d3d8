import type { Download } from '@playwright/test';

import { expect, openScreen, test } from './app';
import { readQrCode } from './scanQrCode';

const PARTNER = 'partner@demo.example';

test('a broker gives an agent more for currencies, then half of every rebate', async ({
  page,
  startAs,
}) => {
  await startAs(PARTNER);
  await openScreen(page, 'IBAppMain', { screen: 'CustomerIb' });
  await page.getByRole('button', { name: 'Set Rebates' }).first().click();
  await expect(page.getByText('Sub Agent - Mia Santos Rebates').first()).toBeVisible();
  const rebates = page.getByText(/^\d+(\.\d+)?$/).filter({ visible: true });
  await expect(rebates).toHaveText([
    ...['1.2', '0.72', '0.2'],
    ...['12', '7.2', '8', '4.8', '4', '2.4', '10', '6'],
  ]);
  const sheet = page.getByRole('dialog');
  const submit = sheet.getByRole('button', { name: 'Submit' });

  await page.getByRole('button', { name: 'Edit' }).first().click();
  await sheet.getByRole('textbox').first().fill('5');
  await submit.click();
  await expect(page.getByText('Please enter rebates from 0 to 1.2')).toBeVisible();
  await sheet.getByRole('textbox').first().fill('0,9');
  await submit.click();
  await expect(sheet).toHaveCount(0);
  await expect(rebates.nth(1)).toHaveText('0.9');
  await page.getByRole('tab', { name: 'MT4' }).click();
  await expect(rebates.nth(1)).toHaveText('0.72');
  await page.getByRole('tab', { name: 'All' }).click();
  await expect(rebates.nth(1)).toHaveText('0.9');

  await page.getByRole('button', { name: 'Batch setting' }).click();
  await sheet.getByRole('textbox').fill('50');
  await submit.click();
  await expect(rebates.nth(1)).toHaveText('0.6');
  await expect(rebates.nth(4)).toHaveText('6');
});

test('a broker renames an invitation code, closes its link, and saves the pictures of two', async ({
  page,
  startAs,
}) => {
  await startAs(PARTNER);
  await openScreen(page, 'inviteManage');
  const links = page.getByText(/\?ref=/);
  const sheet = page.getByRole('dialog');
  const rename = async (code: string) => {
    await sheet.getByRole('textbox').fill(code);
    await sheet.getByRole('button', { name: 'Submit' }).click();
  };
  const edit = page.getByRole('button', { name: 'Edit' });
  await edit.first().click();
  await rename('Ian2026');
  await expect(links.first()).toHaveText(/\?ref=Ian2026$/);
  // The first card has no such button any more.
  await edit.first().click();
  await rename('Ian2026');
  await expect(page.getByText('This invitation code is already taken')).toBeVisible();
  await rename('Ian2027');
  await expect(links.nth(1)).toHaveText(/\?ref=Ian2027$/);

  const pictures: Download[] = [];
  page.on('download', (picture) => pictures.push(picture));
  const save = page.getByRole('button', { name: 'Save QRCode' });
  await save.nth(0).click();
  await save.nth(1).click();
  await expect.poll(() => pictures.length).toBe(2);
  const scanned = await Promise.all(pictures.map((picture) => readQrCode(page, picture)));
  expect(scanned).toEqual((await links.allTextContents()).slice(0, 2));

  const isOpen = page.getByRole('switch', { name: 'Enable Link' });
  await isOpen.first().click();
  await page.getByRole('searchbox').fill('Ian202');
  await expect(isOpen).toHaveCount(2);
  await expect(isOpen.first()).not.toBeChecked();
  await expect(isOpen.last()).toBeChecked();
});
