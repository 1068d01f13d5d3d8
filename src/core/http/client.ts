import axios, {
  AxiosError,
  type AxiosRequestConfig,
  type AxiosResponse,
  type InternalAxiosRequestConfig,
} from 'axios';
import dayjs from 'dayjs';
import { Platform } from 'react-native';

import { getInstalledVersion, isPhysicalDevice } from '@/platform/device';
import { storage } from '@/platform/storage';

import { getPersistedDeviceId } from '../deviceId';
import { CREDENTIAL_DOMAIN_APIS, getAppRequestHeaders, getBaseURL } from '../environment';
import { showInfoDialog } from '../events';
import { isRecord } from '../records';
import { getToastMessages } from '../texts';
import { Toast } from '../toast';

import {
  failureMessage,
  isEnvelope,
  isLoginExpired,
  isTold,
  isUnanswered,
  type ApiEnvelope,
} from './envelope';
import { createRefusedLogin, type Login } from './refusedLogin';

export type { ApiEnvelope };

export interface RequestOptions extends AxiosRequestConfig {
  /** Whether this request may show its error message as a toast; the client's default otherwise. */
  showToast?: boolean;
  /**
   * Sent without the user's doing, or by a caller who tells of every failure itself: the user hears
   * nothing from here, not even of a lost network.
   */
  isBackground?: boolean;
  /** Signs the member out: a refusal to renew the login, with whatever code, means that it is over. */
  endsLogin?: boolean;
  /** Read by `useRequest` alone. */
  throwFullError?: boolean;
}

/** A request on its way, with the login that sent it and the marks of a repeat after a refusal. */
type SentRequest = InternalAxiosRequestConfig & RequestOptions & Marks;

interface Marks {
  _login?: Login;
  _authorizationToken?: string;
  /** If it is refused once more, it fails. */
  _isLast?: boolean;
  /** Sent to hear whether the login is refused. */
  _isQuestion?: boolean;
}

/** What the client needs from the parts of the app above it. */
export interface ClientServices {
  /** Names the login that holds now, another after each sign-in; null while nobody is signed in. */
  getLogin: () => Login;
  /** Renews the login; null when there is none to renew. */
  refreshToken: () => Promise<string | null>;
  /** Whether the stored login has run out by the phone's clock. */
  isTokenExpired: () => Promise<boolean>;
  onLoginExpired: () => void;
  /** Called for a business or status error, before its message shows. */
  onError: () => void;
  getCredentialDomain: () => string | undefined;
}

const services: ClientServices = {
  getLogin: () => 0,
  refreshToken: async () => null,
  isTokenExpired: async () => false,
  onLoginExpired: () => {},
  onError: () => {},
  getCredentialDomain: () => undefined,
};

export const connectClient = (next: Partial<ClientServices>): void => {
  Object.assign(services, next);
};

/** Codes whose screens tell the user themselves. */
const SILENT_CODES = new Set([0, 403, 404, 10088, 10089, 10096]);
/** Those of a firewall on the way, too. */
const SILENT_STATUSES = new Set([0, 403, 404]);

/** Refusals of which the user has heard nothing yet. */
const untold = new WeakSet<object>();

/** What nobody waits for is not worth a word from anybody. */
function leaveToCaller(failure: unknown, config: RequestOptions | undefined): void {
  if (isRecord(failure) && !config?.isBackground) untold.add(failure);
}

/** Tells the user once why the server refused, if the client has left that to its caller. */
export function tellRefusal(failure: unknown): void {
  if (!isRecord(failure) || !untold.delete(failure)) return;
  Toast.error(failureMessage(failure) ?? getToastMessages().SYSTEM_BUSY);
}

/** Failures of which the user has heard from here, or that are none of theirs. */
const settled = new WeakSet<object>();

function settle(failure: unknown): void {
  if (isRecord(failure)) settled.add(failure);
}

/** Whether nothing is left for the caller to tell, though the request was to show no refusal. */
export const isSettled = (failure: unknown): boolean =>
  isLoginExpired(failure) || (isRecord(failure) && settled.has(failure));

const ERROR_TOAST_DURATION = 2000;
const REFRESH_PATH = 'pub/refresh_token';
/** Milliseconds that others wait for an answer about the login. */
const QUESTION_TIMEOUT = 5000;

let currentBaseURL = '';
let errorToastDefault = true;
let loginExpiredHandled = false;

export const request = axios.create({
  timeout: 15000,
  headers: {
    'X-Requested-With': 'XMLHttpRequest',
    'Content-Type': 'application/json;charset=UTF-8',
    // Servers know the app by this text, on iPhones too. Browsers send their own and refuse another.
    ...(Platform.OS !== 'web' && { 'User-Agent': `zezove android ${getInstalledVersion() ?? ''}` }),
  },
});

export default request;

export const requestConfig = {
  setErrorToastEnabled(enabled: boolean): void {
    errorToastDefault = enabled;
  },
  getErrorToastEnabled: (): boolean => errorToastDefault,
};

export function updateBaseURL(domain?: string | null): void {
  const next = getBaseURL(domain);
  if (!next || next === currentBaseURL) return;
  currentBaseURL = next;
  request.defaults.baseURL = next;
}

/** Lets the next expired login show its dialog again. */
export const resetLoginExpiredAlertState = (): void => {
  loginExpiredHandled = false;
};

function handleLoginExpired(): void {
  if (loginExpiredHandled) return;
  loginExpiredHandled = true;
  services.onLoginExpired();
}

/** A request never passes to the next member, not even while it is made ready. */
const isFromThisLogin = ({ _login }: SentRequest): boolean => _login === services.getLogin();

request.interceptors.request.use(async (config: SentRequest) => {
  if (config._login === undefined) config._login = services.getLogin();
  const toCredentialDomain = CREDENTIAL_DOMAIN_APIS.some((path) => config.url?.includes(path));
  config.baseURL =
    (toCredentialDomain && services.getCredentialDomain()) || currentBaseURL || config.baseURL;

  const [language, storedToken, deviceId] = await Promise.all([
    storage.getItem('lang').then(
      (code) => code || 'en',
      () => null,
    ),
    config._authorizationToken ?? storage.getItem('access_token').catch(() => null),
    getPersistedDeviceId(),
  ]);
  const { headers } = config;
  if (language) headers.set('Accept-Language', language);
  headers.delete('Authorization');
  const hasLogin = config._login !== null && isFromThisLogin(config);
  if (storedToken && hasLogin) headers.set('Authorization', `Bearer ${storedToken}`);
  headers.set(getAppRequestHeaders());
  if (deviceId) headers.set('device-id', deviceId);
  headers.set('is-device', isPhysicalDevice() ? '1' : '0');
  return config;
});

request.interceptors.response.use(handleReply, (error: unknown) => {
  handleFailure(error);
  return Promise.reject(error);
});

function handleReply(reply: AxiosResponse): AxiosResponse | Promise<AxiosResponse> {
  const body: unknown = reply.data;
  const config = reply.config as SentRequest;
  const code = isEnvelope(body) ? body.code : undefined;
  if (code === 200 || config._isQuestion) return reply;
  if (code === 401) {
    if (config.url?.includes(REFRESH_PATH)) return Promise.reject(body);
    if (!config._isLast) return repeatRefused(config);
    // The server's own words would ask a member to sign in who is signed in.
    (body as ApiEnvelope).message = getToastMessages().SYSTEM_BUSY;
  }
  // Whoever has signed out or in since hears nothing of what the login before had asked for.
  if (!isFromThisLogin(config)) {
    settle(body);
    return Promise.reject(body);
  }
  if (isTold(body)) {
    settle(body);
    const { data, message } = body as ApiEnvelope;
    showAccountRestrictedDialog(data, message);
  } else {
    services.onError();
    const message = failureMessage(body);
    if (message && !SILENT_CODES.has(code ?? NaN)) showErrorMessage(message, body, config);
    else leaveToCaller(body, config);
  }
  return Promise.reject(body);
}

const findRepeat = createRefusedLogin({
  getLogin: () => services.getLogin(),
  renew: () => services.refreshToken(),
  isTokenExpired: () => services.isTokenExpired(),
  async refuses(token) {
    const question: RequestOptions & Marks = {
      isBackground: true,
      timeout: QUESTION_TIMEOUT,
      _authorizationToken: token,
      _isQuestion: true,
    };
    const { data } = await request.post<unknown>('/api/member/info', undefined, question);
    return isEnvelope(data) && data.code === 401;
  },
});

/** Sends a request again whose token was refused, unless that ends the login. */
async function repeatRefused(config: SentRequest): Promise<AxiosResponse> {
  const sent = String(config.headers.get('Authorization') ?? '').replace(/^Bearer\s*/, '');
  const repeat = isFromThisLogin(config) ? await findRepeatFor(sent, config) : undefined;
  // Whoever has signed out or in since is not told of a login that they left.
  const isOurs = isFromThisLogin(config);
  if (!repeat || !isOurs) {
    if (isOurs) handleLoginExpired();
    // `isLoginExpired` knows it by its address.
    throw config;
  }
  config._authorizationToken = repeat.token;
  config._isLast = repeat.isLast;
  return request(config);
}

/** Whoever signs out isn't held back by a login that is over, whatever the server calls that. */
async function findRepeatFor(sent: string, { endsLogin }: SentRequest) {
  try {
    return await findRepeat(sent, endsLogin);
  } catch (failure) {
    // Only a lost answer may still come. A phone too full for the new tokens has none left.
    if (!endsLogin || (axios.isAxiosError(failure) && isUnanswered(failure))) throw failure;
    return undefined;
  }
}

export function showAccountRestrictedDialog(data: unknown, message: string): void {
  if (isRecord(data)) {
    const { title, remark, operation_time } = data;
    showInfoDialog({
      title: typeof title === 'string' ? title : undefined,
      content: typeof remark === 'string' ? remark : message,
      timer:
        typeof operation_time === 'number'
          ? dayjs.unix(operation_time).format('YYYY-MM-DD HH:mm:ss')
          : undefined,
    });
  } else if (message) {
    showInfoDialog({ content: message });
  }
}

function showErrorMessage(
  message: string,
  failure: unknown,
  config: RequestOptions | undefined,
): void {
  const allowed = !config?.isBackground && (config?.showToast ?? errorToastDefault);
  if (!allowed) return;
  Toast.error(message);
  settle(failure);
}

/** Tells the user of a request that got no reply, or one with a failing status. */
function handleFailure(error: unknown): void {
  if (!axios.isAxiosError(error)) return;
  const texts = getToastMessages();
  const sent = error.config as SentRequest | undefined;
  const isOverdue = sent !== undefined && !isFromThisLogin(sent);
  const options: RequestOptions | undefined = isOverdue ? { isBackground: true } : sent;
  if (isOverdue) settle(error);
  const say = (text: string) => {
    if (!options?.isBackground) {
      Toast.error(text, ERROR_TOAST_DURATION);
      settle(error);
    }
    error.message = text;
  };
  if (error.code === AxiosError.ECONNABORTED || error.code === AxiosError.ETIMEDOUT) {
    say(texts.SYSTEM_BUSY);
  } else if (!error.response) {
    if (error.request && error.code !== AxiosError.ERR_CANCELED) say(texts.NETWORK_ERROR);
  } else {
    services.onError();
    const { status, data } = error.response;
    const message = failureMessage(data);
    error.message = message ?? texts.SYSTEM_BUSY;
    if (status >= 500 && status <= 599) {
      say(texts.SERVER_ERROR);
      if (isRecord(data)) data.message = texts.SERVER_ERROR;
    } else if (message && !SILENT_STATUSES.has(status)) {
      showErrorMessage(message, error, options);
    } else {
      leaveToCaller(error, options);
    }
  }
}

const envelope = async (reply: Promise<AxiosResponse<ApiEnvelope>>) => (await reply).data;

/**
 * Each resolves with the envelope when its code is 200 and rejects in every other case. What its data
 * is, nobody knows yet: `ask` gives it a form.
 */
export const post = (url: string, data?: unknown, options?: RequestOptions) =>
  envelope(request.post(url, data, options));

export const put = (url: string, data?: unknown, options?: RequestOptions) =>
  envelope(request.put(url, data, options));

export const get = (url: string, params?: object, options?: RequestOptions) =>
  envelope(request.get(url, { ...options, params }));

export const del = (url: string, options?: RequestOptions) =>
  envelope(request.delete(url, options));
