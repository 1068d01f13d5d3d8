import type { GoogleSignIn } from './googleSignIn.types';

declare global {
  /** A test that sets this answers in Google's place. */
  var googleSignIn: GoogleSignIn | undefined;
}

/** Browsers show the button, as most phones do. */
export const hasGoogleSignIn = true;

/** The browser build has no Google sign-in. */
export const loadGoogleSignIn = async (): Promise<GoogleSignIn | undefined> =>
  process.env.EXPO_PUBLIC_APP_ENV === 'test' ? globalThis.googleSignIn : undefined;
