import { expect, test } from './app';

test.beforeEach(async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/demo`);
});

test('a picture is made smaller, sent and shown again', async ({ page, sandbox }) => {
  await page.getByRole('tab', { name: 'Inputs' }).click();
  const upload = page.getByRole('button', { name: 'Upload File' }).first();
  await upload.click();
  const picker = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Photo Album' }).click();
  const png = await page.evaluate(() => {
    const canvas = Object.assign(document.createElement('canvas'), { width: 4000, height: 200 });
    return canvas.toDataURL('image/png').replace(/^.*,/, '');
  });
  await (
    await picker
  ).setFiles({ name: 'receipt.png', mimeType: 'image/png', buffer: Buffer.from(png, 'base64') });

  const picture = page.getByRole('button', { name: 'receipt.jpg', exact: true }).locator('img');
  await expect(picture).toHaveAttribute('src', new RegExp(`^${sandbox.url}/api/upload/file`));
  const { width, isJpeg } = await picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const [first, second] = new Uint8Array(await (await fetch(image.src)).arrayBuffer());
    return { width: image.naturalWidth, isJpeg: first === 0xff && second === 0xd8 };
  });
  expect({ width, isJpeg }).toEqual({ width: 1920, isJpeg: true });
});

test('a refused character leaves the caret in its place', async ({ page }) => {
  await page.getByRole('tab', { name: 'Pickers' }).click();
  const phone = page.getByRole('textbox', { name: 'Phone number' });
  await phone.fill('13800138000');
  await phone.evaluate((field: HTMLInputElement) => field.setSelectionRange(3, 3));
  await phone.press('-');
  await expect(phone).toHaveJSProperty('selectionStart', 3);
  await phone.press('9');
  await expect(phone).toHaveValue('138900138000');
});

test('the space bar works the controls that are no buttons', async ({ page }) => {
  await page.getByRole('tab', { name: 'Inputs' }).click();
  const eye = page.getByRole('switch', { name: 'Show password' }).first();
  await eye.press(' ');
  await expect(eye).toBeChecked();
  await page.getByRole('tab', { name: 'Pickers' }).click();
  for (const role of ['switch', 'checkbox', 'radio'] as const) {
    const control = page.getByRole(role, { checked: false, disabled: false }).first();
    const name = (await control.textContent()) ?? '';
    await control.press(' ');
    await expect(page.getByRole(role, { name, exact: true })).toBeChecked();
  }
});

test('neither a list that gets another height nor a button for its number ends the typing in a field', async ({
  page,
  sandbox,
  startAs,
}) => {
  sandbox.market.hold();
  sandbox.market.setPrice('BTCUSD', 66_000);
  await startAs('trader@demo.example');
  await page.getByRole('button', { name: /BTCUSD/ }).click();
  await page.getByRole('button', { name: /Buy$/ }).click();
  await page.getByRole('radio', { name: 'Limit Order' }).click();
  const price = page.getByRole('textbox', { name: 'Pending Price' });
  await expect(price).toHaveValue('66019.00');
  await price.fill('63');
  const scrolled = page.evaluate(
    () => new Promise((resolve) => addEventListener('scroll', () => resolve(true), true)),
  );
  await page.setViewportSize({ width: 375, height: 600 });
  await scrolled;
  await page.keyboard.type('000');
  await expect(price).toHaveValue('63000');

  const lots = page.getByRole('textbox', { name: 'Lots' });
  await lots.fill('');
  await page.getByRole('button', { name: '+0.50' }).click();
  await expect(lots).toHaveValue('0.50');
});
