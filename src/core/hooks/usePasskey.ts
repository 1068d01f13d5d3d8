import { useState } from 'react';

import { addPasskey, signInWithPasskey } from '../security/passkeys';

/** Both resolve with the server's reply, or with undefined once the user knows why there is none. */
export function usePasskey() {
  const [isLoading, setLoading] = useState(false);
  return {
    isLoading,
    /** Makes a passkey for the signed-in member; the key comes from the verification before it. */
    register: (passageKey?: string) => addPasskey(passageKey, setLoading),
    /** Signs in with a passkey. The reply holds the tokens. */
    authenticate: () => signInWithPasskey(setLoading),
  };
}
