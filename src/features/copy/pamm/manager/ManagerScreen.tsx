import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Page } from '@/components/page/Page';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { useGate } from '../../pieces/gate/useGate';

import { FeeList } from './FeeList';
import { ProductList } from './ProductList';
import { ReviewList } from './ReviewList';
import { useDecisions } from './useDecisions';
import { useProducts } from './useProducts';

const TABS = ['published', 'reviewRecord', 'profitSharingRecord'] as const;

/** The accounts that the member manages for others, what investors ask for, and what that brings. */
export default function ReleasePamm() {
  const { t } = useTranslation('pamm');
  const { navigate } = useAppNavigation();
  const gate = useGate({ permission: 'pammCopyAllowed', needs: ['identity'] });
  const products = useProducts();
  const decisions = useDecisions();
  const [activeTab, setTab] = useState(0);
  const pamm_edit_rate = products.config?.pamm_edit_rate;

  return (
    <Page
      title={t('releasePamm.title')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
      showRight
      rightSlot={
        <GlyphButton
          glyph="copyAdd"
          size={24}
          label={t('publishPAMM.title')}
          isDisabled={!gate.isAllowed}
          onPress={() => void gate.pass(() => navigate('publishPamm', { pamm_edit_rate }))}
        />
      }
    >
      {!gate.isAllowed && <TradeRegionWarning type="pamm" />}
      <ScrollableTabBar
        tabs={TABS.map((key) => ({ key, title: t(`releasePamm.tabs.${key}`) }))}
        activeTab={activeTab}
        onTabChange={setTab}
        isShowDivider={false}
        className="bg-background-0"
      />
      {activeTab === 0 && <ProductList products={products} />}
      {activeTab === 1 && <ReviewList decisions={decisions} canApprove={gate.isAllowed} />}
      {activeTab === 2 && <FeeList />}
    </Page>
  );
}
