import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { FlatList, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { useCountryBusinessPermission } from '@/components/hooks/useCountryBusinessPermission';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { Page } from '@/components/page/Page';
import { Icon, type IconName } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';
import { CurrencyIcon } from '@/components/widgets/CurrencyIcon';
import { Loading } from '@/components/widgets/Loading';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { PayChannel } from '@/core/api/fundingApi';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { ChannelLogo } from '@/shared/funding/DepositTypeSelect';
import { isBankTransfer, useDepositChannels } from '@/shared/funding/useDepositChannels';

import { Tips } from './Tips';

/** The ways to deposit, by the currency that the member pays in. */
export default function DepositChannelScreen() {
  const { t } = useTranslation('deposit');
  const { confirmDeposit, localBankDeposit } = useAppNavigation();
  const { bottom } = useSafeAreaInsets();
  const { depositAllowed, fetchCountryBusinessPermission } = useCountryBusinessPermission();
  usePageLifecycle(() => void fetchCountryBusinessPermission());
  const { options, status, reload } = useDepositChannels();
  const [activeTab, setActiveTab] = useState(0);

  const currencies = [...new Set(options.map(({ currency }) => currency).filter(Boolean))];
  const tabs = [
    { key: 'all', title: t('depositChannel.tabs.all') },
    ...currencies.map((currency) => ({ key: currency, title: currency })),
  ];
  const shown = currencies[activeTab - 1];

  return (
    <Page
      title={t('depositChannel.title')}
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      {!depositAllowed && <TradeRegionWarning type="deposit" />}
      {options.length > 0 && (
        <ScrollableTabBar
          tabs={tabs}
          activeTab={activeTab}
          onTabChange={setActiveTab}
          className="bg-background-0"
        />
      )}
      <FlatList
        data={options.filter(({ currency }) => !shown || currency === shown)}
        keyExtractor={({ value }) => value}
        contentContainerClassName="grow gap-3 p-3"
        contentContainerStyle={{ paddingBottom: bottom + 12 }}
        ListHeaderComponent={<Tips title={t('depositChannel.tips.title')} />}
        ListEmptyComponent={
          status === 'failed' ? (
            <LoadFailedView onRetry={reload} />
          ) : status === 'idle' ? (
            <NoDataView />
          ) : (
            <Loading />
          )
        }
        renderItem={({ item }) => (
          <ChannelCard
            channel={item}
            onPress={() =>
              (isBankTransfer(item) ? localBankDeposit : confirmDeposit)({ id: item.id })
            }
          />
        )}
      />
    </Page>
  );
}

const Fact = ({ glyph, label, value }: { glyph: IconName; label: string; value?: string }) => (
  <View className="flex-row items-center gap-2">
    <Icon name={glyph} size={16} className="text-text-500" />
    <Text className="text-xs text-text-500">{label}</Text>
    <Text className="flex-1 text-end text-xs text-text-900">{value}</Text>
  </View>
);

function ChannelCard({ channel, onPress }: { channel: PayChannel; onPress: () => void }) {
  const { t } = useTranslation('deposit');
  const { name, thumb_img, time, fee, min_pay, max_pay, currency } = channel;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      className="gap-2.5 rounded-xl bg-background-0 p-3 active:opacity-80"
    >
      <View className="flex-row items-center gap-2">
        <ChannelLogo uri={thumb_img} height={30} />
        <Text className="flex-1 text-sm font-semibold text-text-950">{name}</Text>
      </View>
      <Fact glyph="deposit_time" label={t('depositChannel.labels.arrivalTime')} value={time} />
      {!!fee && (
        <Fact glyph="deposit_je" label={t('depositChannel.labels.serviceFee')} value={fee} />
      )}
      <Fact
        glyph="deposit_rj"
        label={t('depositChannel.labels.depositRange')}
        value={`${min_pay || 0} - ${max_pay || 0} USD`}
      />
      {!!currency && (
        <>
          <Divider />
          <View className="flex-row items-center gap-2">
            <CurrencyIcon currency={currency} />
            <Text className="text-xs font-medium text-text-900">{currency}</Text>
          </View>
        </>
      )}
    </Pressable>
  );
}
