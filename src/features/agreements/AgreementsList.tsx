import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { usePagedList } from '@/components/lists/usePagedList';
import { getAgreements, type Agreement } from '@/core/api/agreementApi';

import { AgreementCard } from './AgreementCard';

interface AgreementsListProps {
  /** Empty for all agreements. */
  status?: string;
  /** Another number loads the list anew; the rows stay meanwhile. */
  loads: number;
  /** The agreement that the member has pressed and that is about to open. */
  opening: Agreement | undefined;
  onPress: (agreement: Agreement) => void;
}

/** The member's agreements in one status. */
export function AgreementsList({ status = '', loads, opening, onPress }: AgreementsListProps) {
  const list = usePagedList({
    query: { status, loads },
    keepsRows: true,
    idOf: ({ id, agreement_id, uuid }: Agreement) => id ?? agreement_id ?? uuid,
    async load({ status }, { page, pageSize }) {
      const { data } = await getAgreements({ page, page_size: pageSize, status });
      return { rows: data.list };
    },
  });
  return (
    <PagedList
      list={list}
      contentClassName="px-3 pt-3"
      renderItem={(agreement) => (
        <View className="pb-3">
          <AgreementCard
            agreement={agreement}
            isOpening={opening?.uuid === agreement.uuid}
            onPress={() => onPress(agreement)}
          />
        </View>
      )}
    />
  );
}
