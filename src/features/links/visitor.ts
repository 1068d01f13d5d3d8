import { store } from '@/store';
import { selectFollowEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

/** Of this moment: a link is judged when it is handled, not when it arrived. */
export const isLoggedIn = (): boolean => selectIsLoggedIn(store.getState());

/** Whether the remote switches let this version show copy trading at all. */
export const isFollowOpen = (): boolean => selectFollowEnabled(store.getState());
