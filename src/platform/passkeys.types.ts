/** What the server asks the phone to make a passkey of, its bytes written as text. */
export type PasskeyCreationOptions = PublicKeyCredentialCreationOptionsJSON;

/** What the server asks the phone to sign. */
export type PasskeyRequestOptions = PublicKeyCredentialRequestOptionsJSON;

interface Credential<Response> {
  id: string;
  rawId?: string;
  type?: string;
  response: Response;
}

export type NewPasskey = Credential<{ clientDataJSON: string; attestationObject: string }>;

export type PasskeySignature = Credential<{
  clientDataJSON: string;
  authenticatorData: string;
  signature: string;
  userHandle?: string;
}>;
