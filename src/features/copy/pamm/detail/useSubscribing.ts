import { useTranslation } from 'react-i18next';

import { useForm } from '@/components/forms/useForm';
import type { SheetStack } from '@/components/sheets/sheetStack';
import { getAgreementTemplate, getMyPammLopa } from '@/core/api/pammHoldingsApi';
import { isLoginExpired } from '@/core/http/envelope';
import { Toast } from '@/core/toast';

import type { PammSheet } from '../money/moneySheets';

type Subscription = Omit<Extract<PammSheet, { kind: 'subscription' }>, 'kind'>;

/** The sheet that comes next: who has not signed for the product yet does that first. */
async function findSheet(subscription: Subscription): Promise<PammSheet | undefined> {
  const { uuid } = subscription.product;
  const { data: signed } = await getMyPammLopa({ uuid });
  if (signed.lpoa_url) return { kind: 'subscription', ...subscription };
  const { data: blank } = await getAgreementTemplate();
  return blank.lpoa_url ? { kind: 'attorney', url: blank.lpoa_url, subscription } : undefined;
}

/** Leads from the page of a product to the sheet that takes the member's money. */
export function useSubscribing(sheets: SheetStack<PammSheet>, subscription?: Subscription) {
  const { t } = useTranslation('pamm');
  const { isBusy, submit } = useForm({
    initial: {},
    submit: async () => subscription && findSheet(subscription),
    onDone: (sheet) => sheet && sheets.open(sheet),
    onFailure(failure) {
      if (!isLoginExpired(failure)) Toast.error(t('pammDetail.errors.error'));
    },
  });
  return { isAsking: isBusy, subscribe: submit };
}
