import { createUploadSlot, type UploadSlot } from '@/components/forms/FileUploader/uploadSlot';
import type { Id } from '@/core/api/shapes';
import { forgetWithLogin } from '@/core/memberData';
import { createObservable, type Observable } from '@/core/observable';

import type { FormValues } from './formValues';

/** What a member has entered for a step and not handed in yet. */
export interface Draft {
  /** Only what differs from how the form begins. */
  changes: Observable<FormValues>;
  /** How far a field is with its file. */
  slotOf: (field: string) => UploadSlot;
  isUploading: () => boolean;
  /** Waits for the files that are on their way. */
  uploaded: () => Promise<unknown>;
  discard: () => void;
}

const isUploading = (slot: UploadSlot): boolean => slot.get().phase === 'uploading';

const untilUploaded = (slot: UploadSlot): Promise<void> =>
  new Promise((resolve) => {
    const stop = slot.subscribe(() => {
      if (isUploading(slot)) return;
      stop();
      resolve();
    });
  });

function createDraft(): Draft {
  const changes = createObservable<FormValues>({});
  const slots = new Map<string, UploadSlot>();
  const running = () => [...slots.values()].filter(isUploading);
  return {
    changes,
    slotOf(field) {
      const slot = slots.get(field) ?? createUploadSlot();
      slots.set(field, slot);
      return slot;
    },
    isUploading: () => running().length > 0,
    uploaded: () => Promise.all(running().map(untilUploaded)),
    discard() {
      changes.set({});
      slots.clear();
    },
  };
}

/** By step, and in memory alone: they hold what proves who somebody is. */
const drafts = new Map<Id | undefined, Draft>();
forgetWithLogin(() => drafts.clear());

export function draftOf(stepId: Id | undefined): Draft {
  const draft = drafts.get(stepId) ?? createDraft();
  drafts.set(stepId, draft);
  return draft;
}
