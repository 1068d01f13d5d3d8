/*
 * Lets the member add a text and files to a work order from a sheet. The shared hook holds both
 * values, runs the check and sends the reply, and this component passes on the addresses of the
 * files rather than the files themselves.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { boxClass, Field } from '@/components/forms/Field';
import { ModernFileUploader } from '@/components/forms/FileUploader/ModernFileUploader';
import { Textarea } from '@/components/forms/Textarea';
import { FormSection } from '@/components/page/FormSection';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { replyToWorkOrder } from '@/core/api/workOrderApi';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

import { addressesOf } from './newWorkOrder';
import { useWorkOrderSheet, type WorkOrderSheetProps } from './useWorkOrderSheet';

/** Writes to the support once more. */
export function WorkOrderReplySheet(props: WorkOrderSheetProps) {
  const { t } = useTranslation('workOrderCenter', { keyPrefix: 'replySheet' });
  // Disables the submit button while the uploader reports a running upload, because the reply is
  // built from the addresses of the files. It is kept out of the form values, as it is not part of
  // the reply.
  const [isUploading, setUploading] = useState(false);
  const { sheet, values, set, field, isBusy, submit } = useWorkOrderSheet(props, {
    initial: { content: '', files: [] as UploadedFileItem[] },
    // Text of nothing but spaces trims to '' and gets the message, while ' hi ' gives undefined
    // and passes. The trimming serves only this check, so send gets the content with its spaces.
    check: ({ content }) => ({ content: content.trim() ? undefined : t('contentRequired') }),
    send: ({ content, files }) =>
      replyToWorkOrder({ id: props.id, content, image_list: addressesOf(files) }),
    success: t('success'),
    reason: t('failed'),
  });
  // The error goes to the Field and to boxClass, and the Textarea gets the remaining props.
  const { error, ...content } = field('content');

  return (
    <FormSheet {...sheet} title={t('title')} subtitle={t('subtitle')}>
      <SheetForm
        submitText={t('submit')}
        isBusy={isBusy}
        isKeyboardDragged
        isDisabled={isUploading}
        onSubmit={submit}
      >
        <Field title={t('contentLabel')} error={error}>
          <Textarea
            {...content}
            aria-label={t('contentLabel')}
            placeholder={t('contentPlaceholder')}
            className={boxClass(error)}
            style={{ height: 80 }}
          />
        </Field>
        <FormSection title={t('attachment')}>
          <ModernFileUploader
            selectedFiles={values.files}
            onFilesChange={(files) => set({ files })}
            onUploadStatusChange={setUploading}
            disabled={isBusy}
          />
        </FormSection>
      </SheetForm>
    </FormSheet>
  );
}
