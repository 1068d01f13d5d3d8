import { Platform } from 'react-native';
import { Passkey } from 'react-native-passkey';

import type {
  NewPasskey,
  PasskeyCreationOptions,
  PasskeyRequestOptions,
  PasskeySignature,
} from './passkeys.types';

export type { NewPasskey, PasskeyCreationOptions, PasskeyRequestOptions, PasskeySignature };

/** The kind of passkeys that this device makes, as the server numbers them: 1 iOS, 2 Android. */
export const PASSKEY_KIND = Platform.OS === 'ios' ? 1 : 2;

/** Every phone can hold passkeys; only the version of its system may be too old. */
export const isPasskeySupported = async (): Promise<boolean> => true;

export const isSupportedOS = (): boolean => Passkey.isSupported();

/** The library rejects with plain records, and with the system's own words for a cancellation. */
async function explained<T>(request: Promise<T>): Promise<T> {
  try {
    return await request;
  } catch (failure) {
    const { error, message } = failure as { error?: string; message?: string };
    throw new Error(error === 'UserCancelled' ? 'The user cancelled' : message);
  }
}

export const registerPasskey = (options: PasskeyCreationOptions): Promise<NewPasskey> =>
  explained(Passkey.create(options as Parameters<typeof Passkey.create>[0]));

export const authenticateWithPasskey = ({
  data,
}: {
  data: PasskeyRequestOptions;
}): Promise<PasskeySignature> => explained(Passkey.get(data as Parameters<typeof Passkey.get>[0]));
