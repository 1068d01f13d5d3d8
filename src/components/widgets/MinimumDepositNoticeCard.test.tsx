import { render, screen } from '@testing-library/react-native';

import '@/core/i18n';

import { MinimumDepositNoticeCard } from './MinimumDepositNoticeCard';

const requirement = {
  minimumAmount: 5000,
  paidAmount: 0.5,
  remainingAmount: 4999.5,
  currency: 'USD',
  isLocked: true,
  isSatisfied: false,
};

test('tells what is missing, then that it is complete, and nothing where no minimum holds', () => {
  const { rerender } = render(<MinimumDepositNoticeCard requirement={requirement} />);
  screen.getByText('0.50/5,000.00');
  screen.getByText(/remaining 4,999.50 USD/);
  rerender(
    <MinimumDepositNoticeCard
      requirement={{ ...requirement, isLocked: false, isSatisfied: true }}
    />,
  );
  screen.getByText(/have reached 5,000.00 USD/);
  rerender(<MinimumDepositNoticeCard requirement={{ ...requirement, isLocked: false }} />);
  expect(screen.toJSON()).toBeNull();
});
