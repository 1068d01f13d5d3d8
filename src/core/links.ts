import { ENV_CONFIG, getBaseURL, withHttpsProtocol } from './environment';

const VIEWER_PATH = '/pdfs/web/viewer.html?file=';

let readBestDomain: () => string | null = () => null;

/** The store holds the chosen API domain; it hands over the way to read it at the start. */
export const connectBestDomain = (read: () => string | null): void => {
  readBestDomain = read;
};

/** The address of the chosen API domain; the environment's own until one is chosen. */
export const getBestDomain = (): string =>
  withHttpsProtocol(readBestDomain() || ENV_CONFIG.API_DOMAIN);

/** The page on the server that shows a PDF file. */
export const buildAgreementViewerUrl = (file?: string | null): string =>
  getBaseURL(readBestDomain()) + VIEWER_PATH + encodeURIComponent(file ?? '');

export function appendUrlParam(
  url: string | null | undefined,
  value: string | null | undefined,
  name = 'url',
): string {
  if (!url || !value) return url ?? '';
  return `${url}${url.includes('?') ? '&' : '?'}${name}=${encodeURIComponent(value)}`;
}
