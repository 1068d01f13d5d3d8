import type {
  NewPasskey,
  PasskeyCreationOptions,
  PasskeyRequestOptions,
  PasskeySignature,
} from './passkeys.types';

export type { NewPasskey, PasskeyCreationOptions, PasskeyRequestOptions, PasskeySignature };

export const PASSKEY_KIND = 2;

export const isPasskeySupported = async (): Promise<boolean> =>
  typeof PublicKeyCredential === 'function';

/** Whether the browser itself translates between the server's texts and bytes. */
export const isSupportedOS = (): boolean =>
  typeof PublicKeyCredential.parseCreationOptionsFromJSON === 'function';

/** A browser says "not allowed" when the user turns its question away or lets it run out. */
async function answer<T>(question: Promise<Credential | null>): Promise<T> {
  try {
    return ((await question) as PublicKeyCredential).toJSON() as T;
  } catch (failure) {
    if (failure instanceof DOMException && failure.name === 'NotAllowedError') {
      throw new Error('The user cancelled');
    }
    throw failure;
  }
}

export const registerPasskey = (options: PasskeyCreationOptions): Promise<NewPasskey> =>
  answer(
    navigator.credentials.create({
      publicKey: PublicKeyCredential.parseCreationOptionsFromJSON(options),
    }),
  );

export const authenticateWithPasskey = ({
  data,
}: {
  data: PasskeyRequestOptions;
}): Promise<PasskeySignature> =>
  answer(
    navigator.credentials.get({
      publicKey: PublicKeyCredential.parseRequestOptionsFromJSON(data),
    }),
  );
