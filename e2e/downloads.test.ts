import { readFileSync } from 'node:fs';

import { readZip } from '../sandbox/readZip';

import { expect, openScreen, test } from './app';

test('a report that is too long is exported for fewer days and downloaded with others', async ({
  page,
  startAs,
}) => {
  await startAs('partner@demo.example');
  await openScreen(page, 'demo');
  await page.getByRole('tab', { name: 'Exports' }).click();
  await page.getByRole('button', { name: 'Export', exact: true }).click();
  await expect(page.getByText('Exceeds 31 day limit')).toBeVisible();
  const confirm = page.getByRole('button', { name: 'Confirm Export' });
  await expect(confirm).toBeDisabled();
  await page.getByRole('dialog').getByRole('button', { name: / to / }).click();
  await page.getByRole('button', { name: 'Yesterday' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  await confirm.click();

  await page.getByRole('button', { name: 'Go to Download Center' }).click();
  await expect(page.getByText('Exporting (0%)')).toBeVisible();
  await expect(page.getByText('Exporting (35%)')).toBeVisible();
  await expect(page.getByText(/^Exporting \(/)).toHaveCount(0, { timeout: 15_000 });

  const files = page.getByRole('checkbox');
  const chosen = [0, 1, 3];
  for (const index of chosen) await files.nth(index).click();
  const names = await Promise.all(
    chosen.map((index) => files.nth(index).getAttribute('aria-label')),
  );
  const downloading = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download', exact: true }).click();
  const download = await downloading;
  expect(download.suggestedFilename()).toMatch(/^download_center_\d{8}_\d{6}\.zip$/);
  const archive = readZip(readFileSync(await download.path()));
  expect(archive.map(({ name }) => name)).toEqual(names);
});
