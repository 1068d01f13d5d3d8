import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { getIndexData } from '@/core/api/agentDashboardApi';
import type { Id } from '@/core/api/shapes';

import type { Days } from '../../pieces/dateRules';
import { boundsOf, todayStart } from '../period';

import { FigureCard } from './FigureCard';
import { LevelSelect, ServerSelect } from './selects';
import { StatPanel } from './StatPanel';

const KINDS = [
  { name: 'totalCommission', field: '' },
  { name: 'tradeCommission', field: 'sale_' },
  { name: 'copyCommission', field: 'follow_' },
  { name: 'pammCommission', field: 'pamm_' },
] as const;

/** What the broker has earned, in all and by kind. */
export function RebatesCard({ days }: { days: Days }) {
  const { t } = useTranslation('panelIb');
  const [level, setLevel] = useState('2');
  const [server, setServer] = useState<Id>('');
  const source = useLoaded(
    [days, level, server],
    ([days, data_level, server_id]) =>
      getIndexData({
        type: 'commission',
        server_id,
        data_level,
        today_start_time: todayStart(),
        ...boundsOf(days, ''),
      }),
    { keepsData: true },
  );
  const { data } = source;
  return (
    <FigureCard
      source={source}
      controls={
        <>
          <LevelSelect value={level} onChange={setLevel} />
          <ServerSelect value={server} onChange={setServer} choices={[days, level, server]} />
        </>
      }
    >
      {KINDS.map(({ name, field }, index) => (
        <StatPanel
          key={name}
          isFirst={index === 0}
          name={`${t(name)} (USD)`}
          total={data?.[`total_${field}commission`]}
          today={data?.[`new_${field}commission`]}
          yesterday={data?.[`yesterday_${field}commission`]}
        />
      ))}
    </FigureCard>
  );
}
