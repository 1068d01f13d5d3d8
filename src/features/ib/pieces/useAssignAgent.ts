import { useTranslation } from 'react-i18next';

import { applyIb, getMyMembersAll, type IbCustomer } from '@/core/api/ibCustomersApi';
import type { Id } from '@/core/api/shapes';
import { useSyncedState } from '@/core/hooks/useSyncedState';
import { announce } from '@/shared/changes/announce';
import { tellFailure } from '@/shared/changes/tellFailure';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

/** A customer as the broker's list has them. */
export async function findCustomer(memberId: Id): Promise<IbCustomer | undefined> {
  const filter = { search_id: String(memberId), page: 1, page_size: 10 };
  const { data } = await getMyMembersAll(filter, { isBackground: true });
  return data.list?.find(({ member_id }) => String(member_id) === String(memberId));
}

/** Rejected, or never asked for. */
const canBecomeBroker = ({ ib_status }: IbCustomer): boolean =>
  ib_status === null || ib_status === -1;

/**
 * Asks for a customer to become a broker. A refusal can mean that this has been asked already, here or
 * on another screen, and a lost answer that it was done all the same.
 */
async function makeAgent(member_id: Id): Promise<void> {
  try {
    await applyIb({ member_id, user_type: 'agent' });
  } catch (failure) {
    // When that can't be found out, the first failure is what the member hears of.
    const customer = await findCustomer(member_id).catch(() => undefined);
    if (!customer || canBecomeBroker(customer)) throw failure;
  }
}

/** Asks for customers to become brokers: one request at a time for each. */
export function useAssignAgent() {
  const { t } = useTranslation('ibCustomer');
  const ownId = useAppSelector(selectUserId);
  /** By member. What is sent lies over the list, which need not be loaded again. */
  const [steps, setSteps, newest] = useSyncedState<Readonly<Record<string, 'sending' | 'sent'>>>(
    {},
  );
  const setStep = (memberId: Id, step?: 'sending' | 'sent') =>
    setSteps(({ [String(memberId)]: _, ...others }) =>
      step ? { ...others, [String(memberId)]: step } : others,
    );

  return {
    /** Only those whom the broker has brought can be assigned, and only once. */
    canAssign(customer: IbCustomer): boolean {
      const { member_id, user_type, parent_id, parentId } = customer;
      return (
        user_type === 'direct' &&
        canBecomeBroker(customer) &&
        String(parent_id ?? parentId) === String(ownId) &&
        steps[String(member_id)] !== 'sent'
      );
    },
    isAssigning: (memberId: Id): boolean => steps[String(memberId)] === 'sending',
    async assign(member_id: Id): Promise<void> {
      if (newest.current[String(member_id)]) return;
      setStep(member_id, 'sending');
      try {
        await announce(makeAgent(member_id), t('actions.allocation'));
        setStep(member_id, 'sent');
      } catch (failure) {
        setStep(member_id);
        tellFailure(failure, { reason: t('actions.allocationfailed'), unanswered: t('noAnswer') });
      }
    },
  };
}
