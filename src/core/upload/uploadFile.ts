import axios, { AxiosError, isAxiosError } from 'axios';

import { toFormValue } from '@/platform/formFile';
import { storage } from '@/platform/storage';

import { getPersistedDeviceId } from '../deviceId';
import { getAppRequestHeaders } from '../environment';
import { isEnvelope, type ApiEnvelope } from '../http/envelope';
import { sendingTime } from '../http/sendingTime';
import { i18n } from '../i18n';
import { getBestDomain } from '../links';

import type { LocalFile } from './prepareFile';

export type UploadReply = ApiEnvelope<{ file_path: string }>;

const TIMEOUT = 60_000;
const LONGEST_TIMEOUT = 600_000;
/** For a file of which the phone doesn't know the size. */
const USUAL_SIZE = 1024 * 1024;

const timeoutFor = ({ size }: LocalFile): number =>
  Math.min(TIMEOUT + sendingTime(size || USUAL_SIZE), LONGEST_TIMEOUT);

const readStored = (key: string) => storage.getItem(key).catch(() => null);

async function getHeaders(): Promise<Record<string, string>> {
  const [token, deviceId, language] = await Promise.all([
    readStored('access_token'),
    getPersistedDeviceId(),
    readStored('lang'),
  ]);
  return {
    ...getAppRequestHeaders(),
    ...(token && { Authorization: `Bearer ${token}` }),
    ...(deviceId && { 'device-id': deviceId }),
    // In which the server says why it refuses a file.
    'Accept-Language': language || 'en',
  };
}

function explain(failure: unknown): unknown {
  if (!isAxiosError(failure)) return failure;
  const { code, response } = failure;
  if (response) return new Error(i18n.t('toast.systemBusy'));
  const isTimeout = code === AxiosError.ECONNABORTED || code === AxiosError.ETIMEDOUT;
  return new Error(i18n.t(isTimeout ? 'toast.requestTimeout' : 'toast.networkError'));
}

/**
 * Stores a file on the server. Resolves with the envelope when its code is 200; otherwise rejects
 * with the envelope or an error, either with a message for the user. It goes past the client of the
 * other requests, which would repeat it, and whose headers are for JSON.
 */
export async function uploadFile(file: LocalFile, path: string): Promise<UploadReply> {
  const { uri, name, mimeType } = file;
  const form = new FormData();
  const type = mimeType || 'application/octet-stream';
  form.append('file', await toFormValue({ uri, name, type }));
  const url = `${getBestDomain().replace(/\/$/, '')}/${path.replace(/^\//, '')}`;
  const headers = await getHeaders();

  const { data } = await axios
    .post<UploadReply>(url, form, { headers, timeout: timeoutFor(file) })
    .catch((failure: unknown) => Promise.reject(explain(failure)));
  if (!isEnvelope(data) || data.code !== 200) throw data;
  // Nobody could find a file that has no address.
  if (!data.data?.file_path) throw new Error(i18n.t('uploadFailed'));
  return data;
}
