import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { rowNow } from '@/components/lists/rowKeys';
import { isAwaited } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { Button, ButtonText } from '@/components/ui/Button';
import { Loading } from '@/components/widgets/Loading';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { CommissionRule } from '@/core/api/ibRebateRulesApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { AllRebatesSheet } from './AllRebatesSheet';
import { RebateSheet } from './RebateSheet';
import { RuleCard } from './RuleCard';
import { ruleId } from './ruleTexts';
import { useRules } from './useRules';

/** What an agent below the broker earns, rule by rule. */
export default function RebateRulesScreen() {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'commissionSet' });
  const { member_id, nickname = '' } = useAppRoute('commissionSet').params;
  const list = useRules(member_id);
  const { servers, hasServers, tabs, loaded, rules, search } = list;
  const one = useOpening<CommissionRule>();
  const all = useOpening();

  function content() {
    if (!servers.data && servers.status === 'loading') return <Loading />;
    if (!servers.data) return <LoadFailedView onRetry={servers.reload} />;
    if (!hasServers) return <NoDataView className="py-10" />;
    if (isAwaited(loaded)) return <Loading />;
    if (!loaded.data) return <LoadFailedView onRetry={loaded.reload} />;
    return (
      <ScrollView className="flex-1" contentContainerClassName="gap-3 p-3">
        {rules.length === 0 && <NoDataView className="py-10" />}
        {rules.map((rule) => (
          <RuleCard
            key={ruleId(rule)}
            rule={rule}
            nickname={nickname}
            onEdit={() => one.open(rule)}
          />
        ))}
      </ScrollView>
    );
  }

  return (
    <Page
      title={t('title')}
      showRight
      rightSlot={
        <Button variant="link" className="h-11 px-0" onPress={() => all.open()}>
          <ButtonText className="text-sm">{t('batchSet')}</ButtonText>
        </Button>
      }
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      {tabs.length > 0 && (
        <View className="bg-background-0 pb-2">
          <ScrollableTabBar
            tabs={tabs}
            activeTab={list.tab}
            onTabChange={list.setTab}
            isShowDivider={false}
            className="px-1"
          />
          {hasServers && (
            <View className="px-3 pt-1">
              <KeywordField
                types={[
                  {
                    key: 'rebate_rule',
                    title: t('rebateRule'),
                    placeholder: t('rebateRuleSearchPlaceholder'),
                  },
                  {
                    key: 'trade_type',
                    title: t('tradeType'),
                    placeholder: t('tradeTypeSearchPlaceholder'),
                  },
                ]}
                type={search.type}
                text={search.text}
                onChange={list.changeSearch}
                onSubmit={list.ask}
                onBlur={() => !search.text.trim() && list.ask()}
              />
            </View>
          )}
        </View>
      )}
      <View className="flex-1">{content()}</View>
      {one.subject && (
        <RebateSheet
          key={`one ${one.key}`}
          isOpen={one.isOpen}
          onClose={one.close}
          rule={rowNow({ rows: rules, idOf: ruleId }, one.subject)}
          nickname={nickname}
          onSaved={list.keep}
          onUnanswered={list.startAgain}
        />
      )}
      <AllRebatesSheet
        key={`all ${all.key}`}
        isOpen={all.isOpen}
        onClose={all.close}
        memberId={member_id}
        nickname={nickname}
        onChanged={list.startAgain}
      />
    </Page>
  );
}
