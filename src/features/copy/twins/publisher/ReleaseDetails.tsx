import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import type { PublishedSignalRecord } from '@/core/api/followPublisherApi';
import { formatCurrency } from '@/core/format/number';
import type { Numeric } from '@/core/trading/types';

import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

import { dollars } from './figures';

interface ReleaseDetailsProps {
  product: TwinProduct;
  release: PublishedSignalRecord;
  /** The signal itself stands above what is said of it. */
  children: ReactNode;
}

const shareText = (rate: Numeric | undefined, amount?: Numeric): string =>
  `${rate ?? '-'}% | ${dollars(amount)}`;

/** What a signal of the member costs, and who earns on it. */
export function ReleaseDetails({ product, release, children }: ReleaseDetailsProps) {
  const t = useTwinText(product, 'releases');
  const { periodTexts: periods, levelText, rateText, timeText } = product.releases;
  const isSubscribed = !product.releases.isShared(release);
  const inviters = release.invite_config;
  const income = [
    { title: t('labels.distributedAmount'), value: `${formatCurrency(release.get_sub_fee)}USD` },
    { title: t('labels.frozenAmount'), value: `${formatCurrency(release.freeze_sub_fee)}USD` },
    ...(product.releases.tellsRefunds
      ? [{ title: t('labels.refundAmount'), value: `${formatCurrency(release.return_sub_fee)}USD` }]
      : []),
    {
      title: t('labels.signalType'),
      value: t(
        Number(release.is_overt ?? 1) === 0 ? 'labels.privateDomain' : 'labels.publicDomain',
      ),
    },
  ];

  return (
    <View className="gap-4">
      {children}
      <InfoList
        data={[
          ...(isSubscribed ? income : []),
          { title: t('labels.publishTime'), value: timeText(release.create_time) },
          { title: t('labels.cancelTime'), value: timeText(release.close_time) },
        ]}
      />
      {isSubscribed && (
        <Block title={t('labels.subscriptionFee')}>
          <View className="flex-row flex-wrap gap-y-3">
            <Price price={release.fee} period={t(`${periods}.month`)} />
            <Price price={release.season_fee} period={t(`${periods}.quarter`)} />
            <Price price={release.half_year_fee} period={t(`${periods}.halfYear`)} />
            <Price price={release.year_fee} period={t(`${periods}.year`)} />
          </View>
        </Block>
      )}
      <Block title={t('labels.shareEarnings')}>
        <InfoList
          data={[
            {
              title: t('labels.level1'),
              value: shareText(release.share1_value, release.share1_amount),
            },
            {
              title: t('labels.level2'),
              value: shareText(release.share2_value, release.share2_amount),
            },
          ]}
        />
      </Block>
      {inviters.length > 0 && (
        <Block title={t('labels.inviteEarnings')}>
          <InfoList
            data={inviters.map(({ level, value, amount }) => ({
              title: levelText(level),
              value: shareText(rateText(value), amount),
            }))}
          />
        </Block>
      )}
    </View>
  );
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View className="gap-3 border-t border-border-50 pt-3">
    <Text role="heading" className="text-sm font-semibold text-text-950">
      {title}
    </Text>
    {children}
  </View>
);

const Price = ({ price, period }: { price?: Numeric; period: string }) => (
  <Text className="w-1/2 text-xs text-text-900">{`${price ?? '-'} USD/${period}`}</Text>
);
