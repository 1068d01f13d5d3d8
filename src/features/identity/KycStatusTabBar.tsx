import { useTranslation } from 'react-i18next';

import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { KYC_STATUS_LOOKS } from './kycStatus';
import type { KycTab } from './steps';

interface KycStatusTabBarProps {
  tabs: readonly KycTab[];
  activeTab: number;
  onTabChange: (index: number) => void;
}

/** The steps, each with the sign of how it stands. */
export function KycStatusTabBar({ tabs, activeTab, onTabChange }: KycStatusTabBarProps) {
  const { t } = useTranslation('kyc');
  return (
    <ScrollableTabBar
      className="bg-background-0"
      isShowDivider={false}
      activeTab={activeTab}
      onTabChange={onTabChange}
      tabs={tabs.map(({ id, title, kycStatus }) => {
        const look = KYC_STATUS_LOOKS[kycStatus];
        return {
          key: String(id),
          title,
          glyph: look && { name: look.glyph, className: look.className, label: t(look.title) },
        };
      })}
    />
  );
}
