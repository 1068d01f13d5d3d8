import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useLoaded } from '@/components/lists/useLoaded';
import { getAgreementStatuses } from '@/core/api/agreementApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

/** A tab for all agreements and one for each status; none until the server has named these. */
export function useAgreementTabs() {
  const { t } = useTranslation('contractAgreement');
  const { type } = useAppRoute('contractAgreement').params;
  const { data, status, reload } = useLoaded([], getAgreementStatuses);
  const [choice, setChoice] = useState<{ insteadOf: typeof type; key: string }>();
  const [visited, setVisited] = useState<readonly string[]>([]);

  const statuses = data?.status_enum ?? [];
  const tabs = data?.status_enum && [
    { key: '', title: t('tabs.all') },
    ...statuses.map(({ value, label }) => ({ key: value, title: label })),
  ];
  // What the route asks for later counts more than an earlier choice.
  const wanted = choice && choice.insteadOf === type ? choice.key : type;
  const active = Math.max(0, tabs?.findIndex(({ key }) => key === wanted) ?? 0);
  const activeKey = tabs?.[active]?.key;
  if (activeKey !== undefined && !visited.includes(activeKey)) setVisited([...visited, activeKey]);

  return {
    tabs,
    hasFailed: status === 'failed',
    reload,
    active,
    isVisited: (key: string) => visited.includes(key),
    setActive: (index: number) => setChoice({ insteadOf: type, key: tabs?.[index]?.key ?? '' }),
  };
}
