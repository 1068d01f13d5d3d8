/** Not with the API's client: the address leads to another host, which shall not see the login. */
export async function fetchDownloadCenterFileBytes(address: string): Promise<Uint8Array> {
  const response = await fetch(address);
  if (!response.ok) throw new Error(`download request failed with status ${response.status}`);
  return new Uint8Array(await response.arrayBuffer());
}

/** Fails for a text with half a character, where a `TextEncoder` would put another in its place. */
export function encodeUtf8(text: string): Uint8Array {
  const bytes = encodeURIComponent(text).replace(/%(..)/g, (_, hex: string) =>
    String.fromCharCode(parseInt(hex, 16)),
  );
  return Uint8Array.from(bytes, (byte) => byte.charCodeAt(0));
}

/** Few enough to be arguments of one call, and a multiple of 3, so that the texts can be joined. */
const GROUP = 12 * 1024;

export function bytesToBase64(bytes: Uint8Array): string {
  let text = '';
  for (let start = 0; start < bytes.length; start += GROUP) {
    text += btoa(String.fromCharCode(...bytes.subarray(start, start + GROUP)));
  }
  return text;
}

export const base64ToBytes = (base64: string): Uint8Array =>
  Uint8Array.from(atob(base64), (byte) => byte.charCodeAt(0));
