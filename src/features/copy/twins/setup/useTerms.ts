import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { tellRefusal } from '@/core/http/client';
import type { CopySetupSignal } from '@/core/navigation/routeParams';
import { Toast } from '@/core/toast';
import { holdLogin } from '@/store/session';

import type { TwinProduct } from '../product';

import type { CopyForm } from './copyForm';
import { priceOf, termsOf } from './terms';

interface TermsOptions {
  /** The signal as the page before knows it, which may have been open for long. */
  handedOn: CopySetupSignal;
  /** Whether a copy that runs is changed. */
  isEdit: boolean;
  /** Whether the form buys something. */
  isPaid: boolean;
  /** Leads back to the prices. */
  onChanged: () => void;
}

/** What the signal costs by now. */
export function useTerms(
  { api }: TwinProduct,
  { handedOn, isEdit, isPaid, onChanged }: TermsOptions,
) {
  const { t } = useTranslation('originDetail', { keyPrefix: 'subscription' });
  const { signal_id, fee_type } = handedOn;
  const load = async () => {
    const { data } = await api.getQelCopyDetail({ signal_id });
    // A copy stays paid for as it began, whatever its signal has changed to.
    return { data: data && { ...termsOf(data), ...(isEdit && { fee_type }) } };
  };
  const terms = useLoaded(isPaid ? [signal_id] : null, load);
  const signal = { ...handedOn, ...terms.data };
  return {
    signal,
    /**
     * Whether the price is the one that the member has agreed to: the server takes whatever it is at that
     * moment. If not, or if nobody can say, they are told.
     */
    async stillCosts(price: string | undefined, form: CopyForm): Promise<boolean> {
      const isTheirs = holdLogin();
      try {
        const { data } = await load();
        // Whoever else is signed in by then buys nothing.
        if (!isTheirs()) return false;
        if (priceOf(data ?? signal, form) === price) return true;
        await terms.refresh();
        onChanged();
        Toast.error(t('priceChanged'));
      } catch (failure) {
        tellRefusal(failure);
      }
      return false;
    },
  };
}
