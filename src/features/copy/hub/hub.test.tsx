import { act, fireEvent, screen } from '@testing-library/react-native';

import { NavigationService } from '@/core/navigation/NavigationService';
import type { FollowSettings } from '@/core/types';
import { store } from '@/store';
import { setFollowSettings } from '@/store/slice/FollowSettingSlice';
import { openScreens } from '@/testing/openScreens';
import { runSandbox, signIn } from '@/testing/sandbox';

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
