import { ModernFileUploader } from '@/components/forms/FileUploader/ModernFileUploader';
import type { KycField } from '@/core/api/identityApi';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

import { holdsSeveralFiles, savedContent } from '../../stepFields';
import { asText } from '../formValues';

import type { StepInputProps } from './inputProps';

/** Pictures and documents, which the form holds by their addresses on the server. */
export function FileInput({ form, item, name, value, onChange }: StepInputProps) {
  const isList = holdsSeveralFiles(item, savedContent(form.step)[item.field]);
  const paths = Array.isArray(value) ? value : [asText(value)].filter(Boolean);

  function take(files: UploadedFileItem[]) {
    const stored = files.flatMap(({ file_path }) => file_path ?? []);
    onChange(isList ? stored : (stored[0] ?? ''));
  }

  return (
    <ModernFileUploader
      selectedFiles={buildSelectedFilesFromPaths(paths, item)}
      onFilesChange={take}
      slot={form.slotOf(name)}
      uploadTypes={item.type === 'image' ? ['image'] : undefined}
      maxCount={isList ? undefined : 1}
    />
  );
}

/** The files of a field as the uploader lists them. */
const buildSelectedFilesFromPaths = (
  paths: readonly string[],
  { title, field, type }: KycField,
): UploadedFileItem[] =>
  paths.map((path, id) => {
    const name = title || `${field}_${id}`;
    // Addresses of pictures can lack an ending.
    const mimeType = type === 'image' && !/\.pdf$/i.test(path) ? 'image/*' : '';
    const file = { uri: path, name, size: 0, mimeType };
    return { id, name, size: '', type: mimeType, file, uri: path, file_path: path };
  });
