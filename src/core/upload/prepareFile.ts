import type { PickedFile } from '@/platform/filePicker';
import { encodeJpeg } from '@/platform/imageResize';

import { i18n } from '../i18n';
import { Toast } from '../toast';

import { isHeic, isPicture, toJpegName, validateFileType, type FileTypeGroup } from './fileTypes';

/** A file of this device with all that its upload needs. */
export interface LocalFile {
  uri: string;
  name: string;
  /** In bytes; 0 when unknown. */
  size: number;
  /** In lower case; empty when unknown. */
  mimeType: string;
  width?: number;
}

export interface UploadedFileItem {
  id: number;
  name: string;
  /** As text, such as "1.5 KB". */
  size: string;
  /** The MIME type, or empty. */
  type: string;
  file: LocalFile;
  /** The address on this device. */
  uri: string;
  /** The address on the server, once the file is stored there. */
  file_path?: string;
}

/** Why a file is not taken; the message is for the user. */
export class FileRefusal extends Error {}

const MAX_PICTURE_WIDTH = 1920;
const JPEG_QUALITY = 0.85;
const SIZE_UNITS = ['Bytes', 'KB', 'MB', 'GB'];

export function formatFileSize(bytes: number): string {
  if (bytes === 0) return '0 Bytes';
  const unit = Math.floor(Math.log(bytes) / Math.log(1024));
  return `${Number((bytes / 1024 ** unit).toFixed(2))} ${SIZE_UNITS[unit]}`;
}

/** What a file is called at its address. */
export function nameFromUri(uri: string): string {
  const [path = ''] = uri.split('?');
  const segment = path.slice(path.lastIndexOf('/') + 1);
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

const describe = ({ uri, name, size, mimeType, width }: PickedFile): LocalFile => ({
  uri,
  name: name || nameFromUri(uri) || `file_${Date.now()}`,
  size: size ?? 0,
  mimeType: mimeType?.toLowerCase() ?? '',
  width,
});

/**
 * Pictures go to the server as JPEG. One of unknown width is brought to the greatest width,
 * even if it was smaller.
 */
async function compressImage(file: LocalFile): Promise<LocalFile> {
  const { width = 0 } = file;
  const newWidth = width > 0 && width <= MAX_PICTURE_WIDTH ? undefined : MAX_PICTURE_WIDTH;
  try {
    const jpeg = await encodeJpeg(file.uri, JPEG_QUALITY, newWidth);
    return {
      uri: jpeg.uri,
      name: toJpegName(file.name),
      size: jpeg.size ?? file.size,
      mimeType: 'image/jpeg',
      width: jpeg.width,
    };
  } catch (failure) {
    if (isHeic(file)) throw failure;
    Toast.show({ message: i18n.t('imageCompressFailed') });
    return file;
  }
}

interface Limits {
  fileTypes: readonly FileTypeGroup[];
  /** In megabytes, after the compression of a picture. */
  maxSize: number;
}

/** Makes a picked file ready for its upload, or refuses it. */
export async function prepareFile(
  picked: PickedFile,
  { fileTypes, maxSize }: Limits,
): Promise<UploadedFileItem> {
  let file = describe(picked);
  if (!validateFileType(file, fileTypes)) {
    const formats = fileTypes.map(({ label }) => label).join(', ');
    throw new FileRefusal(i18n.t('onlySupportFormats', { formats }));
  }
  if (isPicture(file)) file = await compressImage(file);
  const { name, size, mimeType, uri } = file;
  if (size > maxSize * 1024 * 1024) {
    throw new FileRefusal(i18n.t('fileTooLarge', { name, max: maxSize }));
  }
  return {
    id: Date.now() + Math.random(),
    name,
    size: formatFileSize(size),
    type: mimeType,
    file,
    uri,
  };
}
