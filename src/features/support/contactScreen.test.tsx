import { act, fireEvent, screen } from '@testing-library/react-native';

import type { CustomerManager } from '@/core/api/customerManagerApi';
import { dial } from '@/platform/dialler';
import { clearToken } from '@/store/session';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn, toasts } from '@/testing/sandbox';

import { makePhoneCall } from './contactCalls';
import { getCustomerServicePhoneText, readHotlines } from './contactSettings';
import CustomerServiceScreen from './CustomerServiceScreen';

jest.mock('@/platform/dialler', () => ({ dial: jest.fn() }));
const dialler = jest.mocked(dial);

runSandbox('perFile');
beforeEach(() => void dialler.mockReset().mockResolvedValue());

const MANAGER = { email: 'm@broker.example', phone: '+1 2', whatapp: '', telegram: '3' };
const manager = (id: number, create_time: number | string): CustomerManager => ({
  ...MANAGER,
  id,
  nickname: `Manager ${id}`,
  create_time,
});
const answer = (data: object[]) =>
  sandbox.faults.set('/api/customer_manager/my_manager', { reply: { code: 200, data } });

test('visitors see no manager; who signs in sees the earliest, and the others on request', async () => {
  answer([manager(1, 900), manager(2, '90'), manager(3, 90)]);
  openScreens({ customerService: CustomerServiceScreen });
  expect(screen.getByText('Global Toll-Free')).toBeOnTheScreen();
  expect(screen.queryByText('Exclusive Account Manager')).toBeNull();

  await signIn('trader');
  await screen.findByText('Manager 2');
  expect(screen.queryByText('Manager 1')).toBeNull();
  fireEvent.press(screen.getByText('View More'));
  await screen.findByText('Manager 1');
  const names = screen.getAllByText(/^Manager \d$/).map(({ props }) => props.children as string);
  expect(names).toEqual(['Manager 1', 'Manager 2', 'Manager 3']);

  await act(clearToken);
  expect(screen.queryByText('Manager 2')).toBeNull();
});

test('a manager can be called, though the number comes as a number', async () => {
  answer([{ ...manager(1, 900), phone: 44201 }]);
  await signIn('trader');
  openScreens({ customerService: CustomerServiceScreen });
  fireEvent.press(await screen.findByText(/44201/));
  expect(dialler).toHaveBeenCalledWith('44201');
});

test.each([
  ['without its blanks', '+44 20 1', 0, ['+44201'], []],
  ['by its digits when the phone refuses the rest', '+44 (20)-1', 1, ['+44(20)-1', '+44201'], []],
  ['in vain', '12-3', 2, ['12-3', '123'], ['This device does not support calls']],
  ['not at all without digits', '@amira', 1, ['@amira'], ['This device does not support calls']],
])('a number is dialled %s', async (_, number, refusals, dialled, told) => {
  for (let turn = 0; turn < refusals; turn++) dialler.mockRejectedValueOnce(new Error('refused'));
  await makePhoneCall(number);
  expect(dialler.mock.calls.flat()).toEqual(dialled);
  expect(toasts).toEqual(told);
});

test('a hotline can be dialled otherwise than it is written', () => {
  expect(readHotlines('GB|+44 1,TH|(66) 2|2')).toEqual([
    { country: 'GB', text: '+44 1', dialled: '+44 1' },
    { country: 'TH', text: '(66) 2', dialled: '2' },
  ]);
  expect(getCustomerServicePhoneText('+44 (20) 1')).toBe('+44 (20) 1');
  expect(getCustomerServicePhoneText('+44 (20) 1', true)).toBe('+88 (88) 8');
});
