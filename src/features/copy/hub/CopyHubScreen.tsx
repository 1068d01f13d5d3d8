import { Fragment, useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { Page } from '@/components/page/Page';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import { useAppNavigation, useAppRoute } from '@/core/navigation/useAppNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectFollowEnabled } from '@/store/slice/AppReviewConfigSlice';
import { selectFollowSettings } from '@/store/slice/FollowSettingSlice';

import { getTradeMode, getTradeModes } from '../pieces/vocabulary';

import { CopyTradingModeDescription } from './CopyTradingModeDescription';
import { HUB_PRODUCTS } from './products';

/** Gathers all that members can copy, a tab for each product that is switched on. */
export default function FollowTradePage() {
  const { t } = useTranslation('followTrade');
  const { t: search } = useTranslation('pamm', { keyPrefix: 'searchPage' });
  const { params } = useAppRoute('followTradePage');
  // A tab that is switched off meanwhile is chosen again as soon as it is back.
  const [{ visit, chosen }, setChoice] = useState({
    visit: params,
    chosen: getTradeMode(params.type).value,
  });
  // Whoever is sent here once more is sent to a product once more.
  if (visit !== params) {
    setChoice({ visit: params, chosen: params.type ? getTradeMode(params.type).value : chosen });
  }
  const [isHelpOpen, setHelpOpen] = useState(false);

  const isInFront = useScreenFocus();
  const { fetchCountryBusinessPermission, ...permissions } = useCountryBusinessPermission();
  useEffect(() => {
    if (isInFront) void fetchCountryBusinessPermission();
  }, [isInFront, fetchCountryBusinessPermission]);

  const { navigate, resetAndNavigate } = useAppNavigation();
  const isOpen = useAppSelector(selectFollowEnabled);
  useEffect(() => {
    if (!isOpen) resetAndNavigate('homeTabs');
  }, [isOpen, resetAndNavigate]);

  const settings = useAppSelector(selectFollowSettings);
  const tabs = getTradeModes().flatMap(({ value, label }) => {
    const product = HUB_PRODUCTS[value];
    return !settings || settings[product.setting] ? [{ key: value, title: label, ...product }] : [];
  });
  const active = Math.max(
    tabs.findIndex(({ key }) => key === chosen),
    0,
  );
  // Without any tab the first product shows.
  const shown = tabs[active] ?? { key: 'QEL', ...HUB_PRODUCTS.QEL };
  const isAllowed = permissions[shown.permission];
  if (!isOpen) return null;

  return (
    <Page
      title={t('myFollowTrade')}
      goHomeBack
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
      showRight
      rightSlot={
        <>
          <GlyphButton
            glyph="search-line"
            label={search('placeholder')}
            onPress={() => navigate('searchPage', { type: shown.search, tradeAllowed: isAllowed })}
          />
          <GlyphButton
            glyph="wenh"
            label={t('titles.copyTradingModeDescription')}
            onPress={() => setHelpOpen(true)}
          />
        </>
      }
    >
      {!isAllowed && shown.warning && <TradeRegionWarning type={shown.warning} />}
      <ScrollableTabBar
        tabs={tabs}
        activeTab={active}
        onTabChange={(index) => setChoice({ visit, chosen: tabs[index]!.key })}
        isShowDivider={false}
        isShowComponent={false}
        className="bg-background-0"
      />
      <Fragment key={shown.key}>{shown.content(isAllowed)}</Fragment>
      <CopyTradingModeDescription isOpen={isHelpOpen} onClose={() => setHelpOpen(false)} />
    </Page>
  );
}
