import type { Locator, Page } from '@playwright/test';

import { expect, openScreen, test } from './app';

const PAD = 'iframe[title="Handwritten Signature"]';

/** Draws on the pad with the mouse, from side to side. */
async function draw(page: Page): Promise<void> {
  await expect(page.frameLocator(PAD).locator('canvas')).toBeVisible();
  const { x, y, width, height } = (await page.locator(PAD).boundingBox())!;
  const middle = y + height / 2;
  await page.mouse.move(x + width / 4, middle);
  await page.mouse.down();
  await page.mouse.move(x + width / 2, middle - height / 4, { steps: 5 });
  await page.mouse.move(x + (3 * width) / 4, middle, { steps: 5 });
}

test('a partner signs the agreement that their home screen asks for, and finds it signed', async ({
  page,
  startAs,
}) => {
  await page.addInitScript(() => localStorage.setItem('themeMode', 'dark'));
  await startAs('partner@demo.example');
  const card = page.getByText('Sign Now').filter({ visible: true });
  await card.click();
  await page.getByRole('button', { name: 'Sign Now' }).click();

  const pad = page.getByRole('dialog');
  await expect(pad.getByText('Please sign your name below: Ian Broker')).toBeVisible();
  await draw(page);
  await page.mouse.up();
  await pad.getByRole('button', { name: 'Clear Signature' }).click();
  await draw(page);
  // The pad closes in the middle of the stroke, by a key that its page hears.
  await page.keyboard.press('Escape');
  await expect(pad).toBeHidden();
  await page.mouse.up();
  await expect(page.getByRole('button', { name: 'Resign' })).toBeVisible();
  await page.getByRole('checkbox').click();
  await page.getByRole('button', { name: 'Confirm Signature' }).click();
  await expect(page.getByText('Signed successfully')).toBeVisible();
  await expect(page.getByRole('checkbox')).toBeHidden();
  await expect(card).toHaveCount(0);

  await openScreen(page, 'contractAgreement');
  await page.getByRole('button', { name: 'View IB Agreement' }).click();
  const signature = page
    .frameLocator('iframe[title="IB Agreement"]')
    .getByRole('img', { name: 'Signature' });
  await expect(signature).toBeVisible();
  const colours = await signature.evaluate((picture: HTMLImageElement) => {
    const canvas = document.createElement('canvas');
    const { naturalWidth: width, naturalHeight: height } = picture;
    Object.assign(canvas, { width, height });
    const context = canvas.getContext('2d')!;
    context.drawImage(picture, 0, 0);
    const { data } = context.getImageData(0, 0, width, height);
    return [...new Set(new Uint32Array(data.buffer))];
  });
  // White ink on the dark pad, without a hole that paper would show through.
  expect(colours).toContain(0xff292220);
  expect(colours).toContain(0xffffffff);
  expect(colours.every((colour) => colour >= 0xff000000)).toBe(true);
});

/** Two lines of a drawing, measured by the first, and how far down in the picture its ink reaches. */
const measure = (picture: Locator) =>
  picture.evaluate(async (image: HTMLImageElement) => {
    await image.decode();
    const canvas = document.createElement('canvas');
    const { naturalWidth: width, naturalHeight: height } = image;
    Object.assign(canvas, { width, height });
    const context = canvas.getContext('2d')!;
    context.drawImage(image, 0, 0);
    const pixels = new Uint32Array(context.getImageData(0, 0, width, height).data.buffer);
    const lines: { top: number; length: number }[] = [];
    let end = 0;
    for (let y = 0; y < height; y++) {
      const row = pixels.subarray(y * width, (y + 1) * width);
      const length = row.filter((pixel) => pixel !== pixels[0]).length;
      if (length === 0) continue;
      if (lines.length === 0 || y > end + 1) lines.push({ top: y, length });
      lines.at(-1)!.length = Math.max(lines.at(-1)!.length, length);
      end = y;
    }
    const [first, second] = lines;
    return {
      distance: first && second && (second.top - first.top) / first.length,
      length: first && second && second.length / first.length,
      end: end / (height - 1),
    };
  });

test('a signature stays whole and large, however often the tablet is turned', async ({
  page,
  startAs,
}) => {
  const canvas = page.frameLocator(PAD).locator('canvas');
  async function turn(way: 'sideways' | 'upright') {
    const [width, height] = way === 'sideways' ? [1133, 744] : [744, 1133];
    await page.setViewportSize({ width, height });
    const isWide = () => canvas.evaluate((pad: HTMLCanvasElement) => pad.width > pad.height);
    await expect.poll(isWide).toBe(way === 'sideways');
  }
  async function drawLine(down: number) {
    const { x, y, width, height } = (await page.locator(PAD).boundingBox())!;
    await page.mouse.move(x + width / 4, y + height * down);
    await page.mouse.down();
    await page.mouse.move(x + width / 2, y + height * down, { steps: 5 });
    await page.mouse.up();
  }
  await startAs('partner@demo.example');
  await page.getByText('Sign Now').filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Sign Now' }).click();

  const picture = page.locator('img[src^="data:image/png"]');
  await turn('sideways');
  await drawLine(0.25);
  await turn('upright');
  await drawLine(0.9);
  await expect.poll(async () => (await measure(picture)).distance).toBeGreaterThan(1);
  const drawn = await measure(picture);
  for (const way of ['sideways', 'upright', 'sideways'] as const) await turn(way);
  await page.getByRole('button', { name: 'Confirm Signature' }).click();
  await expect(page.getByRole('dialog')).toBeHidden();

  const sent = await measure(picture);
  expect(sent.distance).toBeCloseTo(drawn.distance!, 1);
  expect(sent.length).toBeCloseTo(drawn.length!, 1);
  // It fills the lower window to its edge, and nothing is cut off there.
  expect(sent.end).toBeGreaterThan(0.95);
  expect(sent.end).toBeLessThan(1);
});

test('nothing that comes with an article runs', async ({ page, startAs, sandbox }) => {
  const strike = "document.body.textContent = 'Struck'";
  const content = `<p>Terms of copying</p><img src="data:," onerror="${strike}"><script>${strike}</script>`;
  sandbox.faults.set('/api/pub/get_agrement_article_info', {
    reply: { code: 200, data: { content } },
  });
  await startAs('trader@demo.example');
  // The browser says what it has refused to run.
  const refusal = page.waitForEvent('console', (message) => /^Blocked script/.test(message.text()));
  await openScreen(page, 'htmlRichTextRender', { type: 'terms', title: 'Terms' });
  await refusal;
  await expect(page.frameLocator('iframe[title="Terms"]').getByText('Terms of')).toBeVisible();
});
