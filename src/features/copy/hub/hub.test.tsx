import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { NavigationService } from '@/core/navigation/NavigationService';
import type { FollowSettings } from '@/core/types';
import { store } from '@/store';
import { setFollowSettings } from '@/store/slice/FollowSettingSlice';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import CrossSignalScreen from '../cross/SignalDetailScreen';
import PammDetailScreen from '../pamm/detail/PammDetailScreen';
import SmartSignalScreen from '../smart/detail/SignalDetailScreen';
import StandardSignalScreen from '../standard/SignalDetailScreen';

import FollowTradePage from './CopyHubScreen';

runSandbox('perTest');

const turn = (pamm_follow_open: 0 | 1) =>
  act(
    async () =>
      void store.dispatch(
        setFollowSettings({
          qel_follow_open: 1,
          pamm_follow_open,
          follow_open: 1,
          cross_follow_open: 1,
        } as unknown as FollowSettings),
      ),
  );

test('a product that is switched off loses its tab, and is chosen again once it is back', async () => {
  await signIn('trader');
  await turn(1);
  openScreens({ followTradePage: FollowTradePage }, { type: 'QEL' });
  const tab = () => screen.queryByRole('tab', { name: 'PAMM' });
  fireEvent.press(tab()!);
  expect(tab()).toBeSelected();
  await turn(0);
  expect(tab()).toBeNull();
  expect(screen.getByRole('tab', { name: 'Vuziz Eruz' })).toBeSelected();
  await turn(1);
  expect(tab()).toBeSelected();
});

test('the open page turns to the product that one is sent to', async () => {
  await signIn('trader');
  openScreens({ followTradePage: FollowTradePage }, { type: 'QEL' });
  act(() => NavigationService.goToFollowTradePage('PAMM'));
  expect(screen.getByRole('tab', { name: 'PAMM' })).toBeSelected();
});

test.each([
  ['smart_copy_enabled', 'QEL'],
  ['pamm_copy_enabled', 'PAMM'],
  ['standard_copy_enabled', 'OriginPlatform'],
  ['external_copy_enabled', 'SpanPlatform'],
])('a country that refuses %s alone is offered no copy of %s', async (line, product) => {
  const reply = { code: 200, data: { [line]: 0 } };
  sandbox.faults.set('/api/member/country_business_permission', { reply });
  await signIn('trader');
  openScreens(
    {
      followTradePage: FollowTradePage,
      signalDetail: SmartSignalScreen,
      pammDetail: PammDetailScreen,
      originPlatformSignalDetails: StandardSignalScreen,
      spanPlatformSignalDetails: CrossSignalScreen,
    },
    { type: product },
  );
  const expectRefusal = (name: RegExp) =>
    waitFor(() => expect(screen.getAllByText(name)[0]).toBeDisabled());
  await expectRefusal(/^(Copy|Follow|Subscribe)$/);
  // A busy machine takes a while to load the first page, which is no part of the wait.
  await act(async () => fireEvent.press(screen.getAllByText('Return Rate')[0]!));
  await expectRefusal(/^(Follow|Subscribe) Now$/);
});
