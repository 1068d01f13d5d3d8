/** An address as reports may show it. A text that is none has only the text itself. */
export interface SafeAddress {
  host: string;
  path: string;
  queryKeys: string[];
  /** Without the values of its query. */
  url: string;
}

const REDACTED = '<redacted>';
const LONGEST_TEXT = 500;
const SECRET_VALUES =
  /([?&](?:token|login|clientId|merchantId|balance|amount|password|fund_password)=)[^&\s]*/gi;

function parse(text: string): URL | undefined {
  // "Error: failed" would be an address of the scheme "Error".
  if (!/^\s*[a-z][a-z\d+.-]*:\/\//i.test(text)) return undefined;
  try {
    const url = new URL(text);
    return url.host ? url : undefined;
  } catch {
    return undefined;
  }
}

/** Reads an address, which may have been encoded to be part of another. */
function readAddress(text: string): URL | undefined {
  const url = parse(text);
  if (url) return url;
  try {
    return parse(decodeURIComponent(text));
  } catch {
    return undefined;
  }
}

const withoutSecretValues = (text: string): string =>
  text.replace(SECRET_VALUES, `$1${REDACTED}`).slice(0, LONGEST_TEXT);

export function describeUrl(text: string): SafeAddress {
  const address = readAddress(text);
  if (!address) return { host: '', path: '', queryKeys: [], url: withoutSecretValues(text) };
  const { protocol, host, pathname: path, searchParams } = address;
  const queryKeys = [...searchParams.keys()];
  const query = queryKeys.map((key) => `${key}=${REDACTED}`).join('&');
  return { host, path, queryKeys, url: `${protocol}//${host}${path}${query && `?${query}`}` };
}

export const sanitizeUrl = (text: string): string => describeUrl(text).url;

/** The address of the page that another one holds in its frame. */
export function getNestedUrl(pageUrl: string): string {
  const query = readAddress(pageUrl)?.searchParams;
  return [...(query?.getAll('url') ?? []), ...(query?.getAll('src') ?? [])].find(Boolean) ?? '';
}
