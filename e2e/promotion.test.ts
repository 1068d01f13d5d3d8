import { allowClipboard, expect, memberOf, test } from './app';

const PARTNER = 'partner@demo.example';

test('a partner copies a banner that invites into the chosen group', async ({
  page,
  context,
  sandbox,
  startAs,
}) => {
  await allowClipboard(context, sandbox);
  await startAs(PARTNER);
  await page.goto(`${sandbox.url}/minePublicize`);
  await page.getByRole('button', { name: 'All Sizes' }).click();
  await page.getByRole('radio', { name: '300x250' }).click();
  await page.getByRole('button', { name: 'Get Code' }).first().click();
  await page.getByRole('button', { name: 'Invite Group' }).click();
  await page.getByRole('radio', { name: 'Raw' }).click();
  await page.getByRole('button', { name: 'Copy', exact: true }).click();
  await expect(page.getByText('Copy Success')).toBeVisible();
  const code = await page.evaluate(() => navigator.clipboard.readText());

  const website = await context.newPage();
  await website.setContent(code);
  const banner = website.getByRole('link').locator('img');
  await expect
    .poll(() => banner.evaluate((image: HTMLImageElement) => [image.naturalWidth, image.width]))
    .toEqual([300, 300]);
  const { id } = memberOf(sandbox, PARTNER);
  await expect(website.getByRole('link')).toHaveAttribute('href', RegExp(`/promotion/R${id}$`));
});

test('one video plays at a time, and its file keeps its name', async ({
  page,
  sandbox,
  startAs,
}) => {
  await startAs(PARTNER);
  await page.goto(`${sandbox.url}/minePublicize`);
  await page.getByRole('tab', { name: 'Video' }).click();
  const videos = page.locator('video');
  const start = (index: number) =>
    videos.nth(index).evaluate((video: HTMLVideoElement) => video.play());
  const playing = () =>
    videos.evaluateAll((all: HTMLVideoElement[]) => all.slice(0, 2).map(({ paused }) => !paused));
  await start(0);
  expect(await playing()).toEqual([true, false]);
  await start(1);
  await expect.poll(playing).toEqual([false, true]);

  const downloading = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Download' }).first().click();
  expect((await downloading).suggestedFilename()).toBe('gold-en.mp4');
});
