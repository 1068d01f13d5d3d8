import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ComponentProps } from 'react';

import { OverlayHost } from '@/components/ui/Overlay';
import '@/core/i18n';
import { getCurrentRouteName } from '@/core/navigation/navigationRef';

import { ActionsheetSuccess, type AlertDialogRef } from './ActionsheetSuccess';

jest.mock('@/core/navigation/navigationRef');
const route = jest.mocked(getCurrentRouteName);

const onCancel = jest.fn();
const onConfirm = jest.fn();

function place(props?: ComponentProps<typeof ActionsheetSuccess>) {
  const ref = createRef<AlertDialogRef>();
  render(
    <OverlayHost>
      <ActionsheetSuccess
        ref={ref}
        title="Stop copying?"
        onCancel={onCancel}
        onConfirm={onConfirm}
        {...props}
      />
    </OverlayHost>,
  );
  return (...args: Parameters<AlertDialogRef['open']>) => {
    let hasOpened: boolean | undefined;
    act(() => {
      hasOpened = ref.current?.open(...args);
    });
    return hasOpened;
  };
}
const isShown = () => screen.queryByText('Stop copying?') !== null;
const press = (text: string) => fireEvent.press(screen.getByText(text));

beforeEach(() => {
  jest.clearAllMocks();
  route.mockReturnValue('home');
});

test('what it was opened with goes to the button that closes it', () => {
  const open = place();
  const order = { ticket: 7 };
  expect(open(order)).toBe(true);
  press('Confirm');
  expect(onConfirm).toHaveBeenCalledWith(order);
  expect(isShown()).toBe(false);

  open(null, 'goBack');
  press('Cancel');
  expect(onCancel).toHaveBeenLastCalledWith('goBack');
  open();
  press('Cancel');
  expect(onCancel).toHaveBeenLastCalledWith('close');
  expect(isShown()).toBe(false);
});

test('a dialog that works on keeps open, with its right button at rest', () => {
  const open = place({ leftButtonCloseOnPress: false, rightButtonLoading: true });
  open();
  expect(screen.queryByText('Confirm')).toBeNull();
  press('Cancel');
  expect(onCancel).toHaveBeenCalledTimes(1);
  expect(isShown()).toBe(true);
});

test.each([
  [undefined, false],
  [false, true],
])('over the login screen, with blockOnLogin %s, it opens: %s', (blockOnLogin, opens) => {
  route.mockReturnValue('login');
  expect(place({ blockOnLogin })()).toBe(opens);
  expect(isShown()).toBe(opens);
});

test('the open state is told when it is placed and at each change', () => {
  const onVisibilityChange = jest.fn();
  const open = place({ onVisibilityChange });
  open();
  open();
  press('Confirm');
  expect(onVisibilityChange.mock.calls).toEqual([[false], [true], [false]]);
});
