import dayjs from 'dayjs';

/** A name that every phone and computer can keep. */
export const getDownloadCenterSafeFileName = (
  name: string | null | undefined,
  fallback = 'download',
): string => (name ?? '').trim().replace(/[\\/:*?"<>|]/g, '_') || fallback.trim() || 'download';

/** Adds a name to those of an archive, with a number where it is taken. */
export function getUniqueFileName(name: string, used: Set<string>): string {
  const dot = name.lastIndexOf('.');
  const stem = dot > 0 ? name.slice(0, dot) : name;
  let unique = name;
  for (let count = 1; used.has(unique); count++) {
    unique = `${stem} (${count})${name.slice(stem.length)}`;
  }
  used.add(unique);
  return unique;
}

export const getBatchZipName = (): string =>
  `download_center_${dayjs().format('YYYYMMDD_HHmmss')}.zip`;

export const getDownloadCenterUniqueFileUri = (
  folder: string,
  name: string,
  time = Date.now(),
): string => `${folder}${time}_${name}`;

/** What Android and Apple call each kind of file. */
const TYPES = new Map<string | undefined, readonly [mimeType: string, uti: string]>([
  ['csv', ['text/csv', 'public.comma-separated-values-text']],
  ['xls', ['application/vnd.ms-excel', 'com.microsoft.excel.xls']],
  [
    'xlsx',
    [
      'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet',
      'org.openxmlformats.spreadsheetml.sheet',
    ],
  ],
  ['zip', ['application/zip', 'public.zip-archive']],
  ['pdf', ['application/pdf', 'com.adobe.pdf']],
  ['png', ['image/png', 'public.png']],
  ['jpg', ['image/jpeg', 'public.jpeg']],
  ['jpeg', ['image/jpeg', 'public.jpeg']],
  ['gif', ['image/gif', 'com.compuserve.gif']],
  ['webp', ['image/webp', 'org.webmproject.webp']],
  ['svg', ['image/svg+xml', 'public.svg-image']],
  ['mp4', ['video/mp4', 'public.mpeg-4']],
]);
const UNKNOWN_TYPE = ['application/octet-stream', 'public.data'] as const;

export function getDownloadCenterFileShareOptions(name: string): { mimeType: string; uti: string } {
  const extension = /\.([^.]*)$/.exec(name)?.[1]?.toLowerCase();
  const [mimeType, uti] = TYPES.get(extension) ?? UNKNOWN_TYPE;
  return { mimeType, uti };
}
