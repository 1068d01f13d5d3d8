import { expect, memberOf, openScreen, test } from './app';

test('a broker applies for groups, once more after a rejection, and grants others', async ({
  page,
  sandbox,
  startAs,
}) => {
  const { book } = sandbox;
  const button = (name: string | RegExp) =>
    page.getByRole('button', { name }).filter({ visible: true });
  const confirm = () => button('Confirm').click();
  const decide = (client: string, verdict: 'done' | 'refused') => {
    const { id } = memberOf(sandbox, `${client}@demo.example`);
    book.decide(book.cases.findLast(({ memberId }) => memberId === id)!.id, verdict);
  };

  await startAs('partner@demo.example');
  await openScreen(page, 'allotRecord');
  await button('Add').click();
  await button(/^Select IB Customers/).click();
  for (const [search, name] of [
    ['client1114', 'Oscar14'],
    ['client1133', /33$/],
  ] as const) {
    await page.getByRole('dialog').getByRole('searchbox').fill(search);
    await page.keyboard.press('Enter');
    await page.getByRole('checkbox', { name }).click();
  }
  await confirm();
  await button(/^Select Open Groups/).click();
  await page.getByRole('checkbox', { name: 'VIP' }).click();
  await confirm();
  await button('Submit').click();
  await expect(page.getByText('Submitted successfully')).toBeVisible();

  decide('client1114', 'done');
  decide('client1133', 'refused');
  await page.getByRole('searchbox').fill('client1133');
  await expect(button(/client1114/)).toHaveCount(0);
  await button(/client1133/).click();
  await button('Reapply').dblclick();
  await confirm();
  await expect(page.getByText('Pending review')).toBeVisible();
  decide('client1133', 'done');

  await openScreen(page, 'ibGroup');
  await button(/client1114/).click();
  await button(/client1133/).click();
  await expect(page.getByText('VIP').filter({ visible: true })).toHaveCount(2);

  await openScreen(page, 'accountOpenManage');
  await button('Edit').first().click();
  await page.getByRole('checkbox', { name: 'Islamic' }).click();
  await button('Submit(3)').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('tab', { name: 'All' }).click();
  await expect(page.getByText('Islamic')).toHaveCount(1);
});

test('two quick presses make nobody an agent, wherever the question stands', async ({
  page,
  startAs,
}) => {
  const requests: string[] = [];
  page.on('request', (request) => requests.push(request.url()));
  await startAs('partner@demo.example');
  await openScreen(page, 'IBAppMain', { screen: 'CustomerIb' });
  const assign = page.getByRole('button', { name: 'Assign Agent' }).first();
  const confirm = page.getByRole('dialog').getByRole('button', { name: 'Confirm' });
  await assign.click();
  const { y } = (await confirm.boundingBox())!;
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(confirm).toHaveCount(0);

  // The window ends where the first button stands at the place of the later "Confirm".
  const button = (await assign.boundingBox())!;
  await page.setViewportSize({ width: 375, height: 812 - 2 * (y - button.y) });
  const { x, width, height } = button;
  await page.mouse.dblclick(x + width / 2, button.y + height / 2, { delay: 20 });
  const place = (await confirm.boundingBox())!;
  expect(Math.abs(place.y - button.y)).toBeLessThan(place.height / 2);
  expect(requests.filter((url) => url.endsWith('/apply_ib'))).toEqual([]);
});
