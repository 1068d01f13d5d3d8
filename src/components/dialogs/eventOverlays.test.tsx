import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { OverlayHost } from '@/components/ui/Overlay';
import { hideLoading, showInfoDialog, showLoading } from '@/core/events';
import '@/core/i18n';

import { GlobalInfoDialog } from './GlobalInfoDialog';
import { GlobalLoading } from './GlobalLoading';

beforeEach(() => {
  render(
    <OverlayHost>
      <GlobalLoading />
      <GlobalInfoDialog />
    </OverlayHost>,
  );
});

test('one hide ends the loading overlay, however often it was shown', () => {
  const overlay = () => screen.queryByRole('progressbar');
  act(() => hideLoading());
  expect(overlay()).toBeNull();

  act(() => showLoading());
  act(() => showLoading({ text: 'Checking your identity' }));
  expect(screen.getByText('Checking your identity')).toBeOnTheScreen();
  act(() => hideLoading());
  expect(overlay()).toBeNull();
});

test('a later notice replaces the one shown, and one press closes it', () => {
  act(() => showInfoDialog({ title: 'Restricted', content: 'Old', timer: '2026-01-02 03:04:05' }));
  expect(screen.getByText('2026-01-02 03:04:05')).toBeOnTheScreen();
  act(() => showInfoDialog({ content: 'New', timer: '' }));
  expect(screen.queryByText(/Restricted|Old|2026/)).toBeNull();

  fireEvent.press(screen.getByText('Got it'));
  expect(screen.queryByText('New')).toBeNull();
});
