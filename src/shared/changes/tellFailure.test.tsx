import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GlobalInfoDialog } from '@/components/dialogs/GlobalInfoDialog';
import { showInfoDialog } from '@/core/events';
import { TestRoot } from '@/testing/TestRoot';

import { tellFailure } from './tellFailure';

test('that a payment may have gone through stays there to be read, whatever notice comes after it', () => {
  render(<GlobalInfoDialog />, { wrapper: TestRoot });
  act(() => tellFailure(new Error('Network error'), { about: ['Deposit', '100 USD'] }));
  act(() => showInfoDialog({ title: 'Restricted' }));
  expect(screen.getByRole('heading')).toHaveTextContent('Deposit: 100 USD');
  screen.getByText(/we cannot say whether this went through/);
  fireEvent.press(screen.getByText('Got it'));
  expect(screen.getByRole('heading')).toHaveTextContent('Restricted');
});
