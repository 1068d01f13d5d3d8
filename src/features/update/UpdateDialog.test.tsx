import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';

import { OverlayHost } from '@/components/ui/Overlay';
import '@/core/i18n';
import * as appControl from '@/platform/appControl';
import { openOutside } from '@/platform/links';
import { storage } from '@/platform/storage';

import { UpdateDialog, type UpdateDialogRef } from './UpdateDialog';

jest.mock('@/platform/appControl');
jest.mock('@/platform/links');
jest.mocked(openOutside).mockResolvedValue();

const version = { ver: '3.0.0', url: 'https://store.example/app' };

function open(isForceUpdate: boolean) {
  const ref = createRef<UpdateDialogRef>();
  render(
    <OverlayHost>
      <UpdateDialog ref={ref} versionInfo={version} isForceUpdate={isForceUpdate} />
    </OverlayHost>,
  );
  act(() => ref.current?.open());
}

test('"Cancel" puts the offer off, or mutes the version when the box is ticked', async () => {
  open(false);
  fireEvent.press(screen.getByText('Cancel'));
  await waitFor(async () => expect(await storage.getItem('app_update_remind_later')).toBeTruthy());
  expect(screen.queryByText('New Version Available')).toBeNull();
  screen.unmount();

  open(false);
  fireEvent.press(screen.getByText("Don't remind me again"));
  fireEvent.press(screen.getByText('Cancel'));
  await waitFor(async () =>
    expect(await storage.getItem('app_update_dont_remind_version')).toBe('3.0.0'),
  );
});

test('a forced update leaves only the store or the way out', () => {
  open(true);
  expect(screen.queryByText("Don't remind me again")).toBeNull();
  fireEvent.press(screen.getByText('Update'));
  expect(openOutside).toHaveBeenCalledWith('https://store.example/app');
  fireEvent.press(screen.getByText('Close'));
  expect(appControl.quitApp).toHaveBeenCalled();
  expect(screen.getByText('New Version Available')).toBeTruthy();
});

test('a phone on which no app may end itself leaves only the store', () => {
  Object.assign(appControl, { quitApp: undefined });
  open(true);
  expect(screen.getByText('Update')).toBeTruthy();
  expect(screen.queryByText('Close')).toBeNull();
});
