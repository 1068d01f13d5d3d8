import { useTranslation } from 'react-i18next';

import { InfoList } from '@/components/lists/InfoList';
import type { PagedListResult } from '@/components/lists/usePagedList';
import { Button, ButtonText } from '@/components/ui/Button';
import type { ReferredClient } from '@/core/api/memberReferralApi';
import { asSent } from '@/core/format/money';
import { orDash } from '@/core/format/orDash';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { clientLines } from './clientTexts';
import { NOTHING } from './figures';
import { RecordTable } from './RecordTable';

interface ClientListProps {
  list: PagedListResult<ReferredClient, unknown>;
}

export function ClientList({ list }: ClientListProps) {
  const { t } = useTranslation('myClient');
  const { navigate } = useAppNavigation();
  return (
    <RecordTable
      list={list}
      endThreshold={0.1}
      columns={[
        {
          title: t('clientName'),
          text: ({ realname }) => realname || NOTHING,
          className: 'flex-3',
        },
        { title: t('memberId'), text: ({ id }) => orDash`${id}`, className: 'flex-3' },
        {
          title: t('totalCommission'),
          text: ({ sale_commission }) => asSent(sale_commission || 0),
          className: 'flex-4',
        },
      ]}
      details={(client) => (
        <>
          <InfoList data={clientLines(client, t)} />
          <Button
            variant="link"
            className="mt-2 -mb-1 h-9 self-end"
            onPress={() =>
              navigate('clientInfo', { id: client.id, createTime: client.create_time ?? '' })
            }
          >
            <ButtonText className="text-info-500">{t('viewDetails')}</ButtonText>
          </Button>
        </>
      )}
    />
  );
}
