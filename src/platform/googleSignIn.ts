import type { GoogleSignIn } from './googleSignIn.types';

/** Only a build that Google knows can offer its sign-in. */
export const hasGoogleSignIn = Boolean(process.env.EXPO_PUBLIC_GOOGLE_URL_SCHEME);

/** Undefined in a build that is not registered with Google. */
export const loadGoogleSignIn = async (): Promise<GoogleSignIn | undefined> =>
  process.env.EXPO_PUBLIC_GOOGLE_URL_SCHEME
    ? (await import('@react-native-google-signin/google-signin')).GoogleSignin
    : undefined;
