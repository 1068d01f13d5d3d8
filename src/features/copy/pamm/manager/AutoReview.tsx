import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { getPammAutoConfig } from '@/core/api/pammManagerApi';

import { ExplainedTitle } from '../../pieces/publish/ExplainedTitle';

/** Tells on demand when applications are decided without the manager. */
export function AutoReview() {
  const { t } = useTranslation('pamm', { keyPrefix: 'publishReview.autoAudit' });
  const { data } = useLoaded([], getPammAutoConfig);
  return (
    <ExplainedTitle
      title={t('title')}
      points={[
        {
          label: t('subscribeTimeout.title'),
          text: t('subscribeTimeout.description', { hours: data?.auto_apply || '-' }),
        },
        {
          label: t('redemptionTimeout.title'),
          text: t('redemptionTimeout.description', { hours: data?.auto_redeem || '-' }),
        },
      ]}
    />
  );
}
