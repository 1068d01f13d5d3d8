import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { GlyphButton } from '@/components/widgets/GlyphButton';
import { getPammClose } from '@/core/api/pammManagerApi';
import { appEvents } from '@/core/events';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { tellFailure } from '@/shared/changes/tellFailure';
import { useSettling } from '@/shared/changes/useSettling';
import { useSubmission } from '@/shared/changes/useSubmission';

import { isPublishInformationUnderReview } from '../../pieces/publish/publishAudit';

import { CloseDialog } from './CloseDialog';
import type { ProductInfoProps } from './ProductInfo';
import { findProduct, getPammPublishDetailActionState, isClosed } from './products';

/** Changes what a product says of itself, or closes it. */
export function ProductActions({ product, config }: ProductInfoProps) {
  const { t } = useTranslation('pamm');
  const { t: common } = useTranslation();
  const { navigate } = useAppNavigation();
  const [isOpen, setOpen] = useState(false);
  const settle = useSettling();
  const closing = useSubmission();
  const { uuid } = product;
  const { modifyDisabled, closeDisabled } = getPammPublishDetailActionState(product);

  const close = () =>
    closing.submit({
      async send() {
        const change = getPammClose({ uuid });
        await settle(change, async () => {
          const found = await findProduct((one) => one.uuid === uuid);
          return found !== undefined && isClosed(found);
        }).finally(() => {
          setOpen(false);
          appEvents.emit('PammPublish:refresh');
        });
        return t('releasePammDetail.closeDialog.messages.closeSuccess');
      },
      onFailure: (failure) =>
        tellFailure(failure, {
          unanswered: common('toast.lookBeforeRetry', { place: t('releasePamm.title') }),
        }),
    });

  return (
    <>
      {!isPublishInformationUnderReview(product) && (
        <GlyphButton
          glyph="qel-edit"
          label={t('editPamm.title')}
          isDisabled={modifyDisabled}
          onPress={() =>
            navigate('editPamm', {
              uuid,
              data: product,
              pamm_edit_rate: config?.pamm_edit_rate,
            })
          }
        />
      )}
      <GlyphButton
        glyph="fileaccount"
        label={t('releasePammDetail.closeDialog.title')}
        isDisabled={closeDisabled || closing.isBusy}
        onPress={() => setOpen(true)}
      />
      <CloseDialog
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        isClosing={closing.isBusy}
        onConfirm={close}
      />
    </>
  );
}
