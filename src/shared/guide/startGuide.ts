import { storage } from '@/platform/storage';
import { store } from '@/store';
import { setShowKycGuide } from '@/store/slice/AuthSlice';

/** Read by the screens that explain themselves at the first visit. */
const FIRST_VISIT_FLAGS = {
  isFistLogin: 'true',
  isFirstTradeLogin: 'true',
  isFirstShowKlineDilog: 'true',
  isFirstFollowTradeTipsDilog: 'true',
};

/** Has the guide for newcomers shown on a phone where nobody has completed it. */
export async function startGuide(): Promise<void> {
  if (await storage.getItem('guideCompleted')) return;
  store.dispatch(setShowKycGuide(true));
  await storage.setItems(FIRST_VISIT_FLAGS);
}
