import { i18n } from '@/core/i18n';
import { loadGoogleSignIn } from '@/platform/googleSignIn';
import type { GoogleIdentity } from '@/platform/googleSignIn.types';
import { store } from '@/store';
import { fetchConfig, selectConfig } from '@/store/slice/ConfigSlice';

/** For the app's developers, who alone can mend it. */
const MISCONFIGURED = 'Google 登录配置错误，请联系开发者';

/** By these Google knows the app. The request at the start may have had no answer. */
async function getClientIds() {
  if (!selectConfig(store.getState())) await store.dispatch(fetchConfig());
  const config = selectConfig(store.getState());
  if (!config) throw new Error(i18n.t('login:toasts.loginFailed'));
  const { webClientId, iosClientId } = config;
  return { webClientId, iosClientId };
}

/** Undefined when the user backs out. Rejects with what to tell them. */
export async function chooseGoogleIdentity(): Promise<GoogleIdentity | undefined> {
  const google = await loadGoogleSignIn();
  if (!google) throw new Error(i18n.t('login:toasts.loginFailed'));
  const hasServices = await google
    .hasPlayServices({ showPlayServicesUpdateDialog: false })
    .catch(() => false);
  if (!hasServices) throw new Error(i18n.t('login:toasts.googleSignInNotAvailable'));

  const clientIds = await getClientIds();
  try {
    google.configure(clientIds);
    // Android would go on with the account that was chosen last, whoever holds the phone now.
    await google.signOut().catch(() => {});
    const answer = await google.signIn();
    return answer.type === 'success' ? answer : undefined;
  } catch (failure) {
    const isMisconfigured = /clientID|GoogleService-Info\.plist/.test(String(failure));
    throw new Error(isMisconfigured ? MISCONFIGURED : i18n.t('login:toasts.loginFailed'));
  }
}

/** Drops the token from the phone's cache once the server has checked it. */
export async function forgetGoogleToken({ data }: GoogleIdentity): Promise<void> {
  const google = await loadGoogleSignIn();
  if (data.idToken) await google?.clearCachedAccessToken(data.idToken);
}
