import type { Page } from '@playwright/test';

import { expect, test } from './app';

// A finger swipes over a sheet that is still closing.
test.use({ contextOptions: { reducedMotion: 'no-preference' } });

/** The paths asked for the lists from now on. */
function watchLists(page: Page): string[] {
  const asked: string[] = [];
  page.on('request', (request) => {
    const { pathname } = new URL(request.url());
    if (/\/(index|get_calendar|video_list|campaign\/list|live_list)$/.test(pathname)) {
      asked.push(`${pathname.split('/').at(-1)} ${request.postDataJSON()?.page}`);
    }
  });
  return asked;
}

async function swipe(page: Page, from: number, to: number): Promise<void> {
  await page.mouse.move(from, 400);
  await page.mouse.down();
  await page.mouse.move(to, 400, { steps: 8 });
  await page.mouse.up();
}

test('a member reads the announcements to their end, and finds each list as it was left', async ({
  page,
  startAs,
}) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).last();
  const tab = (name: string) => page.getByRole('tab', { name, exact: true });
  await startAs('trader@demo.example');
  const asked = watchLists(page);
  await button('Notices & Announcements').click();
  await expect(button(/^Swap rates/)).toBeVisible();
  expect(asked).toEqual(['index 1']);

  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, 900);
    await expect(page.getByText('No more data').last()).toBeInViewport({ timeout: 200 });
  }).toPass();
  const last = button(/^Dividend adjustments/);
  const title = (await last.innerText()).split('\n')[0]!;
  await last.click();
  await expect(page.getByRole('heading', { name: title })).toBeVisible();
  await button('Back').click();
  await expect(last).toBeInViewport();
  await expect(last).toContainText(title);

  await swipe(page, 330, 60);
  await expect(tab('Financial Calendar')).toHaveAttribute('aria-selected', 'true');
  await button(/Filter$/).click();
  await button('Yesterday').click();
  await button('Confirm').click();
  await expect(page.getByRole('img', { name: / \/ 5$/ })).toHaveCount(4);
  await swipe(page, 60, 330);
  await expect(last).toBeInViewport();

  await tab('Live').click();
  await button(/no. 299/).click();
  await expect(page.getByText('Not Started')).toBeVisible();
  await button('Back').click();
  await tab('Financial Calendar').click();
  await expect(page.getByRole('img', { name: / \/ 5$/ })).toHaveCount(4);
  expect(asked).toEqual([
    'index 1',
    'index 2',
    'index 3',
    'get_calendar 1',
    'get_calendar 1',
    'live_list 1',
  ]);
});
