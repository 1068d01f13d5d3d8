import axios from 'axios';

import { startAwakeTimer } from '@/core/awakeTimer';

/** Seconds without a byte after which a line counts as dead. Android itself would wait for ever. */
const LONGEST_SILENCE = 60;

/**
 * Not with the API's client: the address leads to another host, which shall not see the login. Nor with
 * `fetch`, which on Android takes a file that breaks off for a whole one.
 */
export async function fetchDownloadCenterFileBytes(address: string): Promise<Uint8Array> {
  const line = new AbortController();
  const silence = startAwakeTimer(LONGEST_SILENCE, () => line.abort());
  try {
    const { data } = await axios.get<ArrayBuffer>(address, {
      responseType: 'arraybuffer',
      signal: line.signal,
      onDownloadProgress: silence.restart,
    });
    return new Uint8Array(data);
  } finally {
    silence.stop();
  }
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
