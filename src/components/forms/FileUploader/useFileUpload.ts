import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { startAwakeTimer, type AwakeTimer } from '@/core/awakeTimer';
import { useAppActive } from '@/core/hooks/useAppActive';
import { useLatest } from '@/core/hooks/useLatest';
import { failureMessage } from '@/core/http/envelope';
import { useObservable } from '@/core/observable';
import { Toast } from '@/core/toast';
import {
  getSupportedMimeTypes,
  type FileTypeGroup,
  type UploadType,
} from '@/core/upload/fileTypes';
import { FileRefusal, prepareFile, type UploadedFileItem } from '@/core/upload/prepareFile';
import { uploadFile, type UploadReply } from '@/core/upload/uploadFile';
import { pickDocument, pickPicture, type PickedFile } from '@/platform/filePicker';
import { copyPicked, removeCopy } from '@/platform/pickedCopies';
import { holdLogin } from '@/store/session';

import { createUploadSlot, type FailedFile, type UploadSlot, type UploadState } from './uploadSlot';

/** Seconds after which an open picker counts as lost. Its file is still taken. */
const LONGEST_PICK = 30;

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
  /** Where a form keeps how far the upload is while the member is elsewhere. */
  slot?: UploadSlot;
  onUploadSuccess?: (file: UploadedFileItem, reply: UploadReply) => void;
  /** Gets the server's refusal or the error. */
  onUploadError?: (file: UploadedFileItem, failure: unknown) => void;
  onUploadStatusChange?: (isBusy: boolean) => void;
}

/** Picks a file, makes it ready and sends it. One that fails on the way stays until it is settled. */
export function useFileUpload(options: UploadOptions) {
  const { t } = useTranslation();
  const [ownSlot] = useState(createUploadSlot);
  const slot = options.slot ?? ownSlot;
  const { phase, failed } = useObservable(slot);
  const pickTimer = useRef<AwakeTimer>(undefined);
  // The owner's list may change while a file is on its way.
  const latest = useLatest(options);

  const setPhase = (phase: UploadState['phase']) => slot.set({ ...slot.get(), phase });
  const stopPicking = () => {
    if (slot.get().phase === 'picking') setPhase('idle');
  };
  useAppActive(stopPicking);
  const leave = useEffectEvent(stopPicking);
  useEffect(
    () => () => {
      pickTimer.current?.stop();
      leave();
    },
    [],
  );

  const upload = async (item: UploadedFileItem): Promise<UploadedFileItem> => {
    try {
      const reply = await uploadFile(item.file, latest.current.uploadUrl);
      const stored = { ...item, file_path: reply.data.file_path };
      latest.current.onUploadSuccess?.(stored, reply);
      return stored;
    } catch (failure) {
      latest.current.onUploadError?.(item, failure);
      throw new Error(failureMessage(failure) ?? t('uploadFailed'), { cause: failure });
    }
  };

  const explain = (failure: unknown): never => {
    throw failure instanceof FileRefusal ? failure : new Error(t('fileProcessFailed'));
  };

  const attach = async (file: PickedFile, isTheirs: () => boolean): Promise<void> => {
    const { autoUpload } = latest.current;
    const prepared = await prepareFile(file, latest.current).catch(explain);
    const item = autoUpload ? await upload(prepared) : prepared;
    // Many are identity papers.
    if (autoUpload) [file, prepared].forEach(({ uri }) => removeCopy(uri));
    latest.current.onFilesChange?.([...latest.current.selectedFiles, item]);
    if (autoUpload && isTheirs()) Toast.success(t('uploadSuccess'));
  };

  const take = async (picked: PickedFile): Promise<void> => {
    const isTheirs = holdLogin();
    slot.set({ phase: 'uploading' });
    latest.current.onUploadStatusChange?.(true);
    // Another try goes on with the copy.
    let file = picked;
    let failed: FailedFile | undefined;
    try {
      file = await copyPicked(picked).catch(explain);
      await attach(file, isTheirs);
    } catch (failure) {
      const { message: reason } = failure as Error;
      failed = { file, reason, isRefused: failure instanceof FileRefusal };
      // Whoever has scrolled on would send the form without it.
      if (isTheirs()) Toast.error(t('uploadFailed'));
    }
    slot.set({ phase: 'idle', failed });
    latest.current.onUploadStatusChange?.(false);
  };

  const pick = async (openPicker: () => Promise<PickedFile | null>) => {
    if (options.disabled || phase !== 'idle') return;
    setPhase('picking');
    const timer = startAwakeTimer(LONGEST_PICK, () => {
      stopPicking();
      Toast.error(t('filePickTimeout'));
    });
    pickTimer.current = timer;
    try {
      // A picker that was given up must not stop the timer of the next.
      const file = await openPicker().finally(timer.stop);
      if (file) await take(file);
      else stopPicking();
    } catch {
      Toast.error(t('filePickFailed'));
      stopPicking();
    }
  };

  return {
    phase,
    failed,
    retry: () => {
      if (failed && phase === 'idle') void take(failed.file);
    },
    giveUp: () => slot.set({ phase }),
    pickPicture: () => pick(pickPicture),
    pickDocument: () =>
      pick(() => pickDocument(getSupportedMimeTypes(options.fileTypes, options.uploadTypes))),
  };
}
