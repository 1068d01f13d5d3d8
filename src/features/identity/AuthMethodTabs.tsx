import { useTranslation } from 'react-i18next';

import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import type { AuthMethod } from './steps';

const METHODS: readonly AuthMethod[] = ['third', 'manual'];

interface AuthMethodTabsProps {
  method: AuthMethod;
  onChange: (method: AuthMethod) => void;
}

/** Lets a rejected member choose who looks at their documents. */
export function AuthMethodTabs({ method, onChange }: AuthMethodTabsProps) {
  const { t } = useTranslation('kyc');
  const titles = { third: t('archive.thirdPartyAuth'), manual: t('archive.manualPlatformAuth') };
  return (
    <ScrollableTabBar
      tabs={METHODS.map((key) => ({ key, title: titles[key] }))}
      activeTab={METHODS.indexOf(method)}
      onTabChange={(index) => onChange(METHODS[index] ?? 'third')}
      tabWidth="equal"
      isShowDivider={false}
      activeTitleClass="text-info-500"
      activeBottomLineColor="bg-info-500"
    />
  );
}
