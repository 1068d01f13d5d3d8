import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';

import { appEvents } from '@/core/events';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

/** Its four steps, and the congratulation at the end. */
export const GUIDE_PAGE = {
  IDENTITY: '1',
  FUND_PASSWORD: '2',
  ACCOUNT: '3',
  DEPOSIT: '4',
  END: '5',
} as const;
export type GuidePage = (typeof GUIDE_PAGE)[keyof typeof GUIDE_PAGE];

/**
 * The guide for newcomers, as the calling screen takes part in it. A parameter of the screen says
 * which page it shows.
 */
export function useGuide(screen: 'home' | 'securityCenter') {
  const { setParams } = useNavigation<NavigationProp<ParamListBase>>();
  const { navigate } = useAppNavigation();
  const { pageIndex } = useAppRoute(screen).params;
  const isLoggedIn = useAppSelector(selectIsLoggedIn);

  function close(): void {
    setParams({ pageIndex: undefined });
    appEvents.emit('guide:closeAccountSheet');
  }

  return {
    /** Only members are guided. */
    page: isLoggedIn ? pageIndex : undefined,
    start: () => setParams({ pageIndex: GUIDE_PAGE.IDENTITY }),
    close,
    go(page: GuidePage): void {
      // A screen that is left on a page could not be sent to the same one again.
      close();
      if (page === GUIDE_PAGE.FUND_PASSWORD) navigate('securityCenter', { pageIndex: page });
      else navigate('homeTabs', { screen: 'home', params: { pageIndex: page } });
      if (page === GUIDE_PAGE.ACCOUNT) appEvents.emit('guide:openAccountSheet');
    },
  };
}
