import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { OverlayHost } from '@/components/ui/Overlay';
import { hideLoading, showInfoDialog, showLoading } from '@/core/events';
import '@/core/i18n';
import { store } from '@/store';
import { clearToken } from '@/store/slice/AuthSlice';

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

test('what has to be read stays until it is, each once, and goes with its login', () => {
  const payment = (title: string) => ({ title, content: 'No answer yet', isKept: true });
  const shown = () => screen.queryAllByRole('heading').map(({ props }) => props.children as string);
  const read = () => fireEvent.press(screen.getByText('Got it'));
  const notices = [
    { title: 'Overtaken' },
    payment('First'),
    payment('Second'),
    payment('First'),
    { title: 'Restricted' },
  ];
  for (const notice of notices) act(() => showInfoDialog(notice));
  for (const title of ['First', 'Second', 'Restricted']) {
    expect(shown()).toEqual([title]);
    read();
  }
  expect(shown()).toEqual([]);

  act(() => showInfoDialog(payment('Third')));
  act(() => void store.dispatch(clearToken()));
  expect(shown()).toEqual([]);
});

test('a later notice replaces the one shown, and one press closes it', () => {
  act(() => showInfoDialog({ title: 'Restricted', content: 'Old', timer: '2026-01-02 03:04:05' }));
  expect(screen.getByText('2026-01-02 03:04:05')).toBeOnTheScreen();
  act(() => showInfoDialog({ content: 'New', timer: '' }));
  expect(screen.queryByText(/Restricted|Old|2026/)).toBeNull();

  fireEvent.press(screen.getByText('Got it'));
  expect(screen.queryByText('New')).toBeNull();
});
