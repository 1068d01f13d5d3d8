import type { Page } from '@playwright/test';

import { expect, openScreen, test } from './app';

const video = (page: Page) => page.locator('video');
const isPlaying = (page: Page) =>
  video(page).evaluate((element) => !(element as HTMLVideoElement).paused);

test('a course opened again plays the lesson last started', async ({ page, startAs }) => {
  await startAs('trader@demo.example');
  await openScreen(page, 'videoDetails', { id: 24 });
  await expect(video(page)).toHaveAttribute('src', /lesson=24-1$/);

  await page.getByRole('tab', { name: 'Course Catalog' }).click();
  await page.getByRole('button', { name: 'Patterns and what they tell' }).click();
  await page.getByRole('button', { name: 'Reversals' }).click();
  await page.getByRole('radio', { name: 'Hammer' }).click();
  await expect(video(page)).toHaveAttribute('src', /lesson=24-4$/);
  await expect.poll(() => isPlaying(page)).toBe(true);

  await page.goBack();
  await expect(video(page)).toHaveCount(0);
  await openScreen(page, 'videoDetails', { id: 24 });
  await expect(video(page)).toHaveAttribute('src', /lesson=24-4$/);
});

test('a broadcast that is on opens outside the app', async ({ page, context, startAs }) => {
  await context.route('https://example.com/**', (route) => route.fulfill({ body: 'On air' }));
  await startAs('trader@demo.example');
  await openScreen(page, 'liveDetails', { id: 297 });
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Join Live' }).click();
  await expect(await opened).toHaveURL('https://example.com/join/297');
});
