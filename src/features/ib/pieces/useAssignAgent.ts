import { useTranslation } from 'react-i18next';

import { applyIb, getMyMembersAll, type IbCustomer } from '@/core/api/ibCustomersApi';
import type { Id } from '@/core/api/shapes';
import { useRecordChange } from '@/shared/changes/useRecordChange';
import { useAppSelector } from '@/store/hooks';
import { selectUserId } from '@/store/slice/AuthSlice';

import { createSavedValues, loadRecords } from './savedValues';

/** A customer as the broker's list has them. */
export async function findCustomer(memberId: Id): Promise<IbCustomer | undefined> {
  const filter = { search_id: String(memberId), page: 1, page_size: 10 };
  const customers = await loadRecords(
    async () => (await getMyMembersAll(filter, { isBackground: true })).data.list,
  );
  return customers.find(({ member_id }) => String(member_id) === String(memberId));
}

/** Rejected, or never asked for. */
const canBecomeBroker = ({ ib_status }: IbCustomer): boolean =>
  ib_status === null || Number(ib_status) === -1;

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

/** Who has been asked for since the lists were. */
const useSavedRequests = createSavedValues<Pick<IbCustomer, 'member_id'>, true>(
  ({ member_id }) => member_id,
);

/** Asks for customers to become brokers: one request at a time for each. */
export function useAssignAgent() {
  const { t } = useTranslation('ibCustomer');
  const ownId = useAppSelector(selectUserId);
  const { isChanging, change } = useRecordChange('agent');
  const { savedFor, save } = useSavedRequests();

  return {
    /** Only those whom the broker has brought can be assigned, and only once. */
    canAssign(customer: IbCustomer): boolean {
      const { user_type, parent_id, parentId } = customer;
      return (
        user_type === 'direct' &&
        canBecomeBroker(customer) &&
        String(parent_id ?? parentId) === String(ownId) &&
        !savedFor(customer)
      );
    },
    isAssigning: isChanging,
    assign: (member_id: Id): void =>
      void change(member_id, {
        about: [t('actions.assignAgent'), member_id],
        send: () => makeAgent(member_id),
        doneText: t('actions.allocation'),
        reason: t('actions.allocationfailed'),
        unanswered: t('noAnswer'),
        onDone: () => save({ member_id }, true),
      }),
  };
}
