import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import type { SignalShareData } from '@/core/api/followSignalsApi';
import { setToastTarget } from '@/core/toast';
import { openOutside } from '@/platform/links';
import { press } from '@/testing/press';
import { TestRoot } from '@/testing/TestRoot';

import { generateShareUrl } from './shareLink';
import { ShareModel } from './ShareModel';

jest.mock('@/platform/links', () => ({ openOutside: jest.fn(async () => {}) }));

test.each([
  ['qel', 'P1', 'copy-trading/qel-copy/all-signal/signal-details?uuid=P1&referrer_code=123'],
  ['originPlatform', 7, 'copy-trading/in-platform-copy/signal-details?uuid=7&referrer_code=123'],
  [
    'spanPlatform',
    'a&b=c',
    'copy-trading/out-platform-copy/signal-details?uuid=a%26b%3Dc&referrer_code=123',
  ],
  ['pamm', 'P1', 'pamm/pamm-signal/pamm-details?uuid=P1&referrer_code=123'],
  ['other', 'P1', 'invite?code=123'],
] as const)('The link to a product of %s names it and the member', (key, uuid, path) => {
  for (const base of ['https://web.example', 'https://web.example/']) {
    expect(generateShareUrl(base, { key, uuid }, 123)).toBe(`https://web.example/${path}`);
  }
});

/** The requests for figures, which the test answers one by one. */
const asked: { days: number; answer: (data: SignalShareData) => void }[] = [];
const getFigures = ({ start_time, end_time }: { start_time: number; end_time: number }) =>
  new Promise<{ data: SignalShareData }>((resolve) =>
    asked.push({
      days: Math.floor((end_time - start_time) / 86_400),
      answer: (data) => resolve({ data }),
    }),
  );

const sheet = (isOpen: boolean) => (
  <ShareModel
    isOpen={isOpen}
    onClose={() => {}}
    source={{ key: 'originPlatform', uuid: 7, getFigures }}
    name="Gold Hours"
    currency="USC"
  />
);

const answer = (index: number, data: SignalShareData) =>
  act(async () => asked[index]!.answer(data));

test('A poster never shows figures of another period, and begins with a year each time', async () => {
  const toasts: string[] = [];
  setToastTarget({ add: ({ message }) => void toasts.push(message), remove() {} });
  const { rerender } = render(sheet(true), { wrapper: TestRoot });
  const save = () => screen.getByRole('button', { name: 'Save Image' });
  expect(save()).toBeDisabled();

  fireEvent.press(screen.getByRole('radio', { name: '30 Days' }));
  await answer(0, { earning_rate: 36.5, web_urls: ['https://web.example/'] });
  expect(screen.queryByText('+36.50%')).toBeNull();
  expect(save()).toBeDisabled();
  await answer(1, {
    earning_rate: 3,
    total_profit: '1234.5',
    max_drawdown: 12.5,
    web_urls: [],
  });
  screen.getByText('+3.00%');
  screen.getByText('Total P&L (USC)');
  screen.getByText('1,234.5');
  screen.getByText('-12.50%');
  expect(save()).toBeEnabled();

  // This server has named no address that could be shared.
  await press('Facebook');
  expect(toasts).toEqual(['Unsupported sharing method']);
  expect(openOutside).not.toHaveBeenCalled();

  rerender(sheet(false));
  await waitFor(() => expect(screen.queryByText('+3.00%')).toBeNull());
  rerender(sheet(true));
  expect(asked.map(({ days }) => days)).toEqual([365, 30, 365]);
  await answer(2, { earning_rate: 40, web_urls: ['https://web.example/'] });
  await press('Facebook');
  expect(openOutside).toHaveBeenCalledWith(expect.stringContaining('uuid%3D7%26referrer_code'));
});
