/*
 * Connects the uploader to a form that holds server addresses, not files: the stored addresses
 * become the uploader's selection, and its changes come back through take as addresses.
 */
import { ModernFileUploader } from '@/components/forms/FileUploader/ModernFileUploader';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

import { asText } from './formValues';
import type { StepInputProps } from './stepInput';
import { takesSeveralFiles } from './stepValues';
import { buildSelectedFilesFromPaths } from './storedFiles';

/** Pictures and documents, which the form holds by their addresses on the server. */
export function FileField({ form, item, name, value, onChange }: StepInputProps) {
  const isList = takesSeveralFiles(item);
  // An empty text becomes an empty list, not a list with one empty path.
  const paths = Array.isArray(value) ? value : [asText(value)].filter(Boolean);

  function take(files: UploadedFileItem[]) {
    // Files without a server address yet are dropped here.
    const stored = files.flatMap(({ file_path }) => file_path ?? []);
    const next = isList ? stored : (stored[0] ?? '');
    onChange(next);
    // Removing a file goes from one path to none, so it changes the value but reports no arrival.
    if (stored.length > paths.length) form.uploads.arrived(name, next);
  }

  return (
    <ModernFileUploader
      selectedFiles={buildSelectedFilesFromPaths(paths, item)}
      onFilesChange={take}
      onUploadStatusChange={(isRunning) => form.uploads.setRunning(name, isRunning)}
      uploadTypes={item.type === 'image' ? ['image'] : undefined}
      maxCount={isList ? undefined : 1}
    />
  );
}
