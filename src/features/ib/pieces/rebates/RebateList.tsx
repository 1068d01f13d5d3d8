import type { ComponentProps } from 'react';

import { PagedList } from '@/components/lists/PagedList';
import { useOpening } from '@/components/sheets/useOpening';
import type { CommissionLog } from '@/core/api/ibReportsApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { TradeOrderSheet } from '../TradeOrderSheet';

import { RebateCard } from './RebateCard';
import { RebateSheet } from './RebateSheet';
import type { RebateSource } from './sources';

interface RebateListProps extends Pick<
  ComponentProps<typeof PagedList<CommissionLog>>,
  'list' | 'header'
> {
  source: RebateSource;
  /** What each card says between the receiver and the amount. */
  middleOf: (rebate: CommissionLog) => ComponentProps<typeof RebateCard>['middle'];
  /** False where the receiver's own rebates are on screen already. */
  leadsToReceiver?: boolean;
}

/** Rebates one by one, each opening in full and leading to its trade and its receiver. */
export function RebateList({ source, middleOf, leadsToReceiver = true, ...list }: RebateListProps) {
  const { navigate } = useAppNavigation();
  const details = useOpening<CommissionLog>();
  const trade = useOpening<CommissionLog>();
  return (
    <>
      <PagedList
        {...list}
        contentClassName="p-3"
        renderItem={(rebate) => (
          <RebateCard
            rebate={rebate}
            middle={middleOf(rebate)}
            onPress={() => details.open(rebate)}
            onTicketPress={source === '0' ? () => trade.open(rebate) : undefined}
            onReceiverPress={
              leadsToReceiver
                ? () =>
                    navigate('commissionDetails', {
                      member_id: rebate.member_id,
                      activeFilter: source,
                    })
                : undefined
            }
          />
        )}
      />
      {details.subject && (
        <RebateSheet
          key={`details ${details.key}`}
          isOpen={details.isOpen}
          onClose={details.close}
          rebate={details.subject}
          source={source}
          leadsToReceiver={leadsToReceiver}
        />
      )}
      {trade.subject && (
        <TradeOrderSheet
          key={`trade ${trade.key}`}
          isOpen={trade.isOpen}
          onClose={trade.close}
          ticket={trade.subject.ticket}
          server={trade.subject.server_id}
        />
      )}
    </>
  );
}
