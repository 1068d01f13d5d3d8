import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useAppActive } from '@/core/hooks/useAppActive';
import { useLatest } from '@/core/hooks/useLatest';
import { failureMessage } from '@/core/http/envelope';
import { Toast } from '@/core/toast';
import {
  getSupportedMimeTypes,
  type FileTypeGroup,
  type UploadType,
} from '@/core/upload/fileTypes';
import { FileRefusal, prepareFile, type UploadedFileItem } from '@/core/upload/prepareFile';
import { uploadFile, type UploadReply } from '@/core/upload/uploadFile';
import { pickDocument, pickPicture, type PickedFile } from '@/platform/filePicker';

/** Milliseconds after which an open picker counts as lost. Its file is still taken. */
const PICK_TIMEOUT = 30_000;

export interface UploadOptions {
  selectedFiles: readonly UploadedFileItem[];
  onFilesChange?: (files: UploadedFileItem[]) => void;
  fileTypes: readonly FileTypeGroup[];
  /** In megabytes, after the compression of a picture. */
  maxSize: number;
  /** False adds the picked files to the list and sends nothing. */
  autoUpload: boolean;
  uploadUrl: string;
  uploadTypes: readonly UploadType[];
  disabled: boolean;
  onUploadSuccess?: (file: UploadedFileItem, reply: UploadReply) => void;
  /** Gets the server's refusal or the error. */
  onUploadError?: (file: UploadedFileItem, failure: unknown) => void;
  onUploadStatusChange?: (isBusy: boolean) => void;
}

/** Picks a file, makes it ready and sends it; tells the user of whatever goes wrong on the way. */
export function useFileUpload(options: UploadOptions) {
  const { t } = useTranslation();
  const [phase, setPhase] = useState<'idle' | 'picking' | 'uploading'>('idle');
  const pickTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // The owner's list may change while a file is on its way.
  const latest = useLatest(options);

  const finish = () => {
    setPhase('idle');
    latest.current.onUploadStatusChange?.(false);
  };

  useAppActive(() => {
    if (phase === 'picking') finish();
  });
  useEffect(() => () => clearTimeout(pickTimer.current), []);

  const add = (item: UploadedFileItem) =>
    latest.current.onFilesChange?.([...latest.current.selectedFiles, item]);

  const upload = async (item: UploadedFileItem) => {
    try {
      const reply = await uploadFile(item.file, latest.current.uploadUrl);
      const stored = { ...item, file_path: reply.data.file_path };
      latest.current.onUploadSuccess?.(stored, reply);
      add(stored);
      Toast.success(t('uploadSuccess'));
    } catch (failure) {
      latest.current.onUploadError?.(item, failure);
      Toast.error(failureMessage(failure) ?? t('uploadFailed'));
    }
  };

  const take = async (file: PickedFile) => {
    setPhase('uploading');
    latest.current.onUploadStatusChange?.(true);
    try {
      const item = await prepareFile(file, latest.current);
      if (latest.current.autoUpload) await upload(item);
      else add(item);
    } catch (failure) {
      const isRefused = failure instanceof FileRefusal;
      Toast.error(isRefused ? failure.message : t('fileProcessFailed') || '文件处理失败');
    }
    finish();
  };

  const pick = async (openPicker: () => Promise<PickedFile | null>) => {
    if (options.disabled || phase !== 'idle') return;
    setPhase('picking');
    const timer = setTimeout(() => {
      finish();
      Toast.error(t('filePickTimeout') || '文件选择超时，请重试');
    }, PICK_TIMEOUT);
    pickTimer.current = timer;
    try {
      // A picker that was given up must not stop the timer of the next.
      const file = await openPicker().finally(() => clearTimeout(timer));
      if (file) await take(file);
      else setPhase('idle');
    } catch {
      Toast.error(t('filePickFailed'));
      finish();
    }
  };

  return {
    phase,
    pickPicture: () => pick(pickPicture),
    pickDocument: () =>
      pick(() => pickDocument(getSupportedMimeTypes(options.fileTypes, options.uploadTypes))),
  };
}
