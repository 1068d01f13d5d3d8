import { createObservable, type Observable } from '@/core/observable';
import type { PickedFile } from '@/platform/filePicker';

/** A file that was chosen and could not be attached. */
export interface FailedFile {
  file: PickedFile;
  /** For the user. */
  reason: string;
  /** Another try with this file would end alike. */
  isRefused: boolean;
}

export interface UploadState {
  phase: 'idle' | 'picking' | 'uploading';
  /** Stays until the file is tried again, replaced or given up. */
  failed?: FailedFile;
}

/** How far a field is with its next file. A form that can be left and opened again keeps it. */
export type UploadSlot = Observable<UploadState>;

export const createUploadSlot = (): UploadSlot => createObservable<UploadState>({ phase: 'idle' });
