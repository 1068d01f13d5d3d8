import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView } from 'react-native';

import { Page } from '@/components/page/Page';
import { ReviewBand } from '@/components/widgets/ReviewBand';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import {
  getPublishAuditRejectReason,
  getPublishSignalAudit,
} from '../../pieces/publish/publishAudit';

import { DistributionTable } from './DistributionTable';
import { InvestorTable } from './InvestorTable';
import { ProductActions } from './ProductActions';
import { ProductInfo } from './ProductInfo';
import { hasActions, shouldShowPammPublishDetailRecords } from './products';

const TABS = ['subscriptionCustomers', 'distributionDetails'] as const;

/** A product as its manager sees it: who has invested, and what that brings. */
export default function ReleasePammDetail() {
  const { t } = useTranslation('pamm');
  const { t: review } = useTranslation('followTrade');
  const { data: product, config } = useAppRoute('releasePammDetail').params;
  const [activeTab, setTab] = useState(0);
  const info = { product, config };
  const listing = getPublishSignalAudit(product);
  const Table = activeTab === 0 ? InvestorTable : DistributionTable;

  return (
    <Page
      title={t('releasePammDetail.title')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
      showRight={hasActions(product)}
      rightSlot={<ProductActions {...info} />}
    >
      {listing?.status === 'rejected' && (
        <ReviewBand tone="error" title={review(listing.titleKey)}>
          {review(listing.messageKey, { reason: getPublishAuditRejectReason(listing) })}
        </ReviewBand>
      )}
      {shouldShowPammPublishDetailRecords(product) ? (
        <>
          <ScrollableTabBar
            tabs={TABS.map((key) => ({ key, title: t(`releasePammDetail.tabs.${key}`) }))}
            activeTab={activeTab}
            onTabChange={setTab}
            isShowDivider={false}
            className="bg-background-0"
          />
          <Table {...info} />
        </>
      ) : (
        <ScrollView className="flex-1" contentContainerClassName="p-3">
          <ProductInfo {...info} />
        </ScrollView>
      )}
    </Page>
  );
}
