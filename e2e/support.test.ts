import { expect, openScreen, test } from './app';

const PICTURE = 'src/assets/images/base/success.png';

test('a member asks with a picture, answers the support, rates it and takes the matter up again', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.book.hold();
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  const attach = async () => {
    await button('Upload File').click();
    const choosing = page.waitForEvent('filechooser');
    await button('Photo Album').click();
    await (await choosing).setFiles(PICTURE);
    await expect(page.getByRole('button', { name: 'Remove success.jpg' })).toBeVisible();
  };

  await startAs('trader@demo.example');
  await openScreen(page, 'workOrderCenter');
  await expect(page.getByRole('tab', { name: 'Processing 12' })).toBeVisible();
  await button('New Work Order').click();
  await button('Work Order Type: Please select').click();
  await page.getByRole('radio', { name: 'Trading' }).click();
  await button('Please select an account').click();
  await page.getByRole('radio', { name: '8010011' }).click();
  // Nobody can reach a field before the sheet has gone.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByLabel('Issue Description').fill('The chart stands still.');
  await page.getByLabel('Order No. (Optional)').pressSequentially('AB-12 3');
  await attach();
  await button('Submit').dblclick();
  await expect(page.getByRole('tab', { name: 'Processing 13' })).toBeVisible();

  await page.getByRole('button', { name: /The chart stands still/ }).click();
  await expect(page.getByText('AB123')).toBeVisible();
  await expect(page.getByRole('button', { name: 'success.jpg' })).toBeVisible();
  await button('Reply').click();
  await page.getByLabel('Issue Description').fill('It moves again.');
  await attach();
  await button('Submit').dblclick();
  await expect(page.getByText('It moves again.')).toHaveCount(1);
  await expect(page.getByRole('button', { name: 'success.jpg' })).toHaveCount(2);

  await button('Close').click();
  await page.getByRole('radio', { name: 'Satisfied', exact: true }).click();
  await page.getByLabel('Service Suggestion (Optional)').fill('Quick help');
  await button('Submit').click();
  await expect(page.getByText('Quick help').first()).toBeVisible();
  await expect(button('Reply')).toHaveCount(0);

  await button('Activate').click();
  await button('Confirm').click();
  await expect(button('Reply')).toBeVisible();
  await button('Back').click();
  await expect(page.getByRole('tab', { name: 'Processing 13' })).toBeVisible();
});
