import type { KycField } from '@/core/api/identityApi';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

/** The files of a field as the uploader lists them. */
export const buildSelectedFilesFromPaths = (
  paths: readonly string[],
  { title, field, type }: KycField,
): UploadedFileItem[] =>
  paths.map((path, index) => {
    const name = title || `${field}_${index}`;
    // Addresses of pictures can lack an ending.
    const mimeType = type === 'image' && !/\.pdf$/i.test(path) ? 'image/*' : '';
    return {
      ...{ id: index, name, size: '', type: mimeType, uri: path, file_path: path },
      file: { uri: path, name, size: 0, mimeType },
    };
  });
