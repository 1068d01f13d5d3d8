import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { TestRoot } from '@/testing/TestRoot';

import { FundDescription } from './FundDescription';
import { WithdrawLimitDialog, type WithdrawLimitDialogRef } from './WithdrawLimitDialog';

test.each([
  [undefined, 'Multiplier'],
  ['', 'Multiplier'],
  [0.5, '50%'],
  ['0.07', '7%'],
])('with the margin share %p the formula names %s', (bonus, text) => {
  render(<FundDescription isOpen onClose={jest.fn()} bonus={bonus} />, { wrapper: TestRoot });
  screen.getByText(`Withdrawable Funds=Equity-Bonus-(${text}×Margin)`);
});

test('the limit dialog tells for how long, and calls back for its button alone', () => {
  const dialog = createRef<WithdrawLimitDialogRef>();
  const onClose = jest.fn();
  render(<WithdrawLimitDialog ref={dialog} onClose={onClose} />, { wrapper: TestRoot });
  act(() => dialog.current?.open());
  screen.getByText(/\[Non-First Binding\].* after 0 second\.$/);
  act(() => dialog.current?.close());
  expect(onClose).not.toHaveBeenCalled();

  const limit = { operationType: 'Modify Binding', dateTime: '2 day', remainingTime: 90_061 };
  act(() => dialog.current?.open(limit));
  screen.getByText(/\[Modify Binding\].* within 2 day\..* after 1 day 1 hour 1 minute 1 second\.$/);
  fireEvent.press(screen.getByRole('button', { name: 'I Understand' }));
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(screen.queryByText(/Modify/)).toBeNull();
});
