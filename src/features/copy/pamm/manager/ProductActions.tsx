import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { GlyphButton } from '@/components/widgets/GlyphButton';
import { getPammClose } from '@/core/api/pammManagerApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useSubmission } from '@/shared/changes/useSubmission';

import { isPublishInformationUnderReview } from '../../pieces/publish/publishAudit';

import { CloseDialog } from './CloseDialog';
import type { ProductInfoProps } from './ProductInfo';
import { findProduct, getPammPublishDetailActionState, isClosed, renewProducts } from './products';

/** Changes what a product says of itself, or closes it. */
export function ProductActions({ product, config }: ProductInfoProps) {
  const { t } = useTranslation('pamm');
  const { navigate } = useAppNavigation();
  const [isOpen, setOpen] = useState(false);
  const { uuid } = product;
  const { isBusy: isClosing, send } = useSubmission('pammClosing', { subject: uuid });
  const { modifyDisabled, closeDisabled } = getPammPublishDetailActionState(product);

  async function close(): Promise<void> {
    await send(uuid, {
      about: [t('releasePammDetail.closeDialog.title'), product.strategy_name],
      send: () => getPammClose({ uuid }),
      async isMade() {
        const found = await findProduct((one) => one.uuid === uuid);
        return found !== undefined && isClosed(found);
      },
      doneText: t('releasePammDetail.closeDialog.messages.closeSuccess'),
      place: t('releasePamm.title'),
    });
    setOpen(false);
    renewProducts();
  }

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
        isDisabled={closeDisabled || isClosing}
        onPress={() => setOpen(true)}
      />
      <CloseDialog
        isOpen={isOpen}
        onClose={() => setOpen(false)}
        isClosing={isClosing}
        onConfirm={() => void close()}
      />
    </>
  );
}
