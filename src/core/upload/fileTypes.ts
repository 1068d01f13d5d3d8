/** A kind of file that an uploader takes, by MIME type or by the end of the name. */
export interface FileTypeGroup {
  label: string;
  /** "*" stands for anything that follows. */
  mimeTypes: readonly string[];
  /** With their dot. */
  extensions: readonly string[];
}

/** What a file tells about its kind. */
interface NamedFile {
  name: string;
  mimeType: string;
}

export type UploadType = 'image' | 'pdf';

const PICTURE_ENDINGS = ['.jpg', '.jpeg', '.png', '.gif', '.bmp', '.webp', '.heic', '.heif'];
const PICTURE_ENDING = /\.(jpe?g|png|gif|bmp|webp|hei[cf])$/i;
const HEIC_ENDING = /\.hei[cf]$/i;
const HEIC_MIME_TYPE = /^image\/hei[cf]/;

export const DEFAULT_FILE_TYPES: readonly FileTypeGroup[] = [
  { label: 'Image', mimeTypes: ['image/*'], extensions: PICTURE_ENDINGS },
  { label: 'PDF', mimeTypes: ['application/pdf'], extensions: ['.pdf'] },
];

/** File pickers of some phones do not know "image/*". */
const IMAGE_MIME_TYPES = [
  'jpeg',
  'jpg',
  'png',
  'gif',
  'bmp',
  'webp',
  'heic',
  'heif',
  'heic-sequence',
  'heif-sequence',
].map((type) => `image/${type}`);

const GROUP_LABEL: Record<UploadType, string> = { image: 'Image', pdf: 'PDF' };

/** The types that the phone's file picker offers. */
export const getSupportedMimeTypes = (
  fileTypes: readonly FileTypeGroup[],
  uploadTypes: readonly UploadType[],
): string[] =>
  fileTypes
    .filter(({ label }) => uploadTypes.some((type) => GROUP_LABEL[type] === label))
    .flatMap(({ mimeTypes }) => mimeTypes)
    .flatMap((type) => (type === 'image/*' ? IMAGE_MIME_TYPES : type));

/** A file without a MIME type can pass by its name. */
export function validateFileType(
  { name, mimeType }: NamedFile,
  fileTypes: readonly FileTypeGroup[],
): boolean {
  const fits = (pattern: string) => {
    const [start = '', ...wildcard] = pattern.toLowerCase().split('*');
    if (pattern === '*/*') return true;
    return wildcard.length > 0 ? mimeType.startsWith(start) : mimeType === start;
  };
  const lowerName = name.toLowerCase();
  return fileTypes.some(
    ({ mimeTypes, extensions }) =>
      mimeTypes.some(fits) ||
      extensions.some((extension) => lowerName.endsWith(extension.toLowerCase())),
  );
}

export const isPictureName = (name: string): boolean => PICTURE_ENDING.test(name);

export const isPicture = ({ name, mimeType }: NamedFile): boolean =>
  mimeType.startsWith('image/') || isPictureName(name);

/** The phones' own format, which the server does not take. */
export const isHeic = ({ name, mimeType }: NamedFile): boolean =>
  HEIC_MIME_TYPE.test(mimeType) || HEIC_ENDING.test(name);

export const toJpegName = (name: string): string => `${name.replace(PICTURE_ENDING, '')}.jpg`;
