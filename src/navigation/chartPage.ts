import chartPage from '@/assets/html/kline/index.html';
import { documents } from '@/platform/documents';
import type { Documents } from '@/platform/documents.types';
import { shippedFile } from '@/platform/shippedFile';
import { store } from '@/store';
import { setError, setHtmlUri, startLoading } from '@/store/slice/HtmlAssetSlice';

const OWN_COPY = /^kline-.*\.html$/;
const ANY_COPY = /^kline(-[\w-]+)?\.html$/;

/** Copies the page into the documents folder, where web views may read it, and removes older copies. */
export async function installChartPage(
  folder: Documents,
  source: { uri: string; hash: string | null },
): Promise<string> {
  const version = source.hash?.replace(/[^\w-]/g, '') || Date.now();
  const name = `kline-${version}.html`;
  const uri = await folder.copyIn(source.uri, name);
  for (const file of listOrNothing(folder)) {
    if (file.name === name || !OWN_COPY.test(file.name)) continue;
    try {
      folder.remove(file.name);
    } catch {
      // It is tried again at the next start.
    }
  }
  return uri;
}

function listOrNothing(folder: Documents) {
  try {
    return folder.list();
  } catch {
    return [];
  }
}

/** The newest copy that an earlier start left. */
export const newestChartPage = (folder: Documents): string | undefined =>
  listOrNothing(folder)
    .filter(({ name }) => ANY_COPY.test(name))
    .sort((a, b) => b.modifiedAt - a.modifiedAt)[0]?.uri;

export async function loadHtmlAsset(): Promise<void> {
  store.dispatch(startLoading());
  const uri = await shippedFile(chartPage)
    .then((source) => (documents ? installChartPage(documents, source) : source.uri))
    .catch(() => documents && newestChartPage(documents));
  store.dispatch(uri ? setHtmlUri(uri) : setError('HTML资源加载失败'));
}
