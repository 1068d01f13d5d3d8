import { expect, test } from './app';

test('a tap on a chart shows the figures of the day below it', async ({ page, sandbox }) => {
  await page.goto(`${sandbox.url}/demo`);
  await page.getByRole('tab', { name: 'Charts' }).click();
  const chart = page.getByRole('img', { name: /^2025-01-01/ }).first();
  await expect(chart.getByText('18K')).toBeVisible();
  await chart.tap({ position: { x: 200, y: 100 } });
  await expect(chart.getByText(/^[\d,.]+ USD$/)).toBeVisible();
});

test('a document of pictures shows as high as it is', async ({ page, sandbox }) => {
  const picture = `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="10" height="60"/>',
  )}`;
  sandbox.faults.set('/api/pub/get_agrement_article_info', {
    reply: { code: 200, data: { content: `<img src="${picture}"><p>The end</p>` } },
  });
  await page.goto(`${sandbox.url}/richText?type=poster&title=Poster`);
  const height = async () => (await page.locator('iframe').boundingBox())?.height;
  await expect.poll(height).toBeGreaterThan(2000);
  const end = page.frameLocator('iframe').getByText('The end');
  await end.scrollIntoViewIfNeeded();
  await expect(end).toBeInViewport();
});
