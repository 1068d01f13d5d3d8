import { NavigationContext, NavigationRouteContext, useRoute } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, type ReactElement } from 'react';
import { Text } from 'react-native';

import { Overlay, OverlayHost } from '@/components/ui/Overlay';
import '@/core/i18n';
import { pressBack } from '@/testing/press';

import { CustomActionsheet, type CustomActionsheetRef } from './CustomActionsheet';
import { PortalActionsheet, type PortalActionsheetRef } from './PortalActionsheet';
import { AppPortalProvider } from './portals';

const show = (element: ReactElement) => render(element, { wrapper: AppPortalProvider });
/** Without a layout a sheet never comes up, and closes at once. */
const layOut = () =>
  fireEvent(screen.getByLabelText('Accounts'), 'layout', {
    nativeEvent: { layout: { height: 300 } },
  });
const passTime = () => act(() => jest.advanceTimersByTime(1000));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only a dismissal tells the owner, who alone closes the sheet', async () => {
  const onClose = jest.fn();
  const sheet = (isOpen: boolean) => (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title="Accounts">
      <Text>content</Text>
    </CustomActionsheet>
  );
  show(sheet(true));
  layOut();

  await pressBack();
  expect(onClose).toHaveBeenCalledTimes(1);
  passTime();
  expect(screen.getByText('content')).toBeOnTheScreen();

  screen.rerender(sheet(false));
  passTime();
  expect(screen.queryByText('content')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('the back key belongs to a dialog, also while a sheet opens below it', async () => {
  const asked: string[] = [];
  const screens = (isOpen: boolean) => (
    <OverlayHost>
      <Overlay isOpen label="Guide" onRequestClose={() => asked.push('dialog')}>
        <Text>step</Text>
      </Overlay>
      <CustomActionsheet isOpen={isOpen} onClose={() => asked.push('sheet')} />
    </OverlayHost>
  );
  show(screens(false));
  screen.rerender(screens(true));
  await pressBack();
  expect(asked).toEqual(['dialog']);
});

test('a sheet opened from a sheet lies above it and gives way to it', async () => {
  const outer = createRef<CustomActionsheetRef>();
  const inner = createRef<CustomActionsheetRef>();
  show(
    <>
      <Text>screen</Text>
      <CustomActionsheet ref={outer}>
        <Text>outer</Text>
        <CustomActionsheet ref={inner}>
          <Text>inner</Text>
        </CustomActionsheet>
      </CustomActionsheet>
    </>,
  );
  const readable = () => screen.getAllByText(/./).map((text) => text.props.children);

  act(() => {
    outer.current?.toggle();
    outer.current?.toggle();
  });
  expect(readable()).toEqual(['screen']);

  act(() => outer.current?.open());
  act(() => inner.current?.open());
  expect(readable()).toEqual(['inner']);
  await pressBack();
  expect(readable()).toEqual(['outer']);
  await pressBack();
  expect(readable()).toEqual(['screen']);
});

test('a leaving sheet shows what it showed, out of reach, and tells when it has gone', async () => {
  const ref = createRef<PortalActionsheetRef>();
  const onClose = jest.fn();
  const sheet = (text: string) => (
    <PortalActionsheet ref={ref} onClose={onClose} title="Accounts">
      <Text>{text}</Text>
    </PortalActionsheet>
  );
  show(sheet('chosen'));
  act(() => ref.current?.open());
  layOut();
  passTime();

  act(() => ref.current?.close());
  screen.rerender(sheet('cleared'));
  expect(screen.getByText('chosen', { includeHiddenElements: true })).toBeOnTheScreen();
  expect(screen.queryByText('chosen')).toBeNull();
  expect(onClose).not.toHaveBeenCalled();

  // Opened again on its way down, it comes back up.
  act(() => ref.current?.open());
  passTime();
  expect(screen.getByText('cleared')).toBeOnTheScreen();
  expect(onClose).not.toHaveBeenCalled();

  await pressBack();
  passTime();
  expect(screen.queryByText('cleared')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('a sheet belongs to its screen: it finds its route, and waits while another screen is in front', async () => {
  const onClose = jest.fn();
  const focusListeners = new Set<() => void>();
  let isFocused = true;
  const navigation = {
    isFocused: () => isFocused,
    addListener(_: string, listener: () => void) {
      focusListeners.add(listener);
      return () => focusListeners.delete(listener);
    },
  };
  const setFocused = (next: boolean) =>
    act(() => {
      isFocused = next;
      focusListeners.forEach((listener) => listener());
    });
  const RouteName = () => <Text>{useRoute().name}</Text>;
  show(
    <NavigationContext value={navigation as never}>
      <NavigationRouteContext value={{ key: 'trade-1', name: 'trade' }}>
        <CustomActionsheet isOpen onClose={onClose}>
          <RouteName />
        </CustomActionsheet>
      </NavigationRouteContext>
    </NavigationContext>,
  );
  expect(screen.getByText('trade')).toBeOnTheScreen();

  setFocused(false);
  expect(screen.queryByText('trade')).toBeNull();
  await pressBack();
  expect(onClose).not.toHaveBeenCalled();
  setFocused(true);
  expect(screen.getByText('trade')).toBeOnTheScreen();
});
