/** Who the member is for Google. It goes to the server as it stands. */
export interface GoogleIdentity {
  type: 'success';
  data: { idToken: string | null; user: { email: string } };
}

export interface GoogleSignIn {
  hasPlayServices(options: { showPlayServicesUpdateDialog: boolean }): Promise<boolean>;
  configure(clients: { webClientId?: string; iosClientId?: string }): void;
  signOut(): Promise<unknown>;
  signIn(): Promise<GoogleIdentity | { type: 'cancelled' }>;
  clearCachedAccessToken(token: string): Promise<unknown>;
}
