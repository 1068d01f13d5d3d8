import type { ReactNode, Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';
import { ScopedTheme } from 'uniwind';

import ground from '@/assets/images/copy/poster.png';
import { QrCode } from '@/components/media/QrCode';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import { RiskGrade } from '@/components/widgets/RiskGrade';
import type { SignalShareData } from '@/core/api/followSignalsApi';
import type { Id } from '@/core/api/shapes';
import { formatDate } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { formatCurrency, signValue } from '@/core/format/number';

import { periodName, type PosterPeriod } from './periods';

/** The figures that a poster can have beside the return rate. */
export type Indicator = 'totalProfitLoss' | 'maxDrawdown' | 'netValue' | 'riskLevel';

interface ShareContentProps {
  /** For drawing the poster as a picture. */
  ref?: Ref<View>;
  name: string;
  nickname: string;
  /** Missing while those of the period are not known. */
  figures?: SignalShareData;
  currency: string;
  indicators: readonly Indicator[];
  period: PosterPeriod;
  memberId: Id;
  /** Missing where there is no address to share. */
  link?: string;
}

const UNKNOWN = '-';

/** What members show others of a product. It is dark in both colour modes. */
export function ShareContent({
  ref,
  name,
  nickname,
  figures,
  currency,
  indicators,
  period,
  memberId,
  link,
}: ShareContentProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'shareContent' });
  const values: Record<Indicator, (figures: SignalShareData) => ReactNode> = {
    totalProfitLoss: ({ total_profit }) => formatCurrency(total_profit || '0.00'),
    maxDrawdown: ({ max_drawdown }) => signValue(max_drawdown),
    netValue: ({ balance_equity }) => formatCurrency(balance_equity || '0.00'),
    riskLevel: ({ risk_level }) => <RiskGrade value={Number(risk_level) || 0} />,
  };

  return (
    <ScopedTheme theme="dark">
      <View ref={ref} collapsable={false} className="overflow-hidden rounded-lg bg-primary-0">
        <View className="gap-3 px-6 pt-10 pb-3.5">
          <View className="absolute inset-0">
            <Image source={ground} resizeMode="stretch" className="size-full" />
          </View>
          <View className="gap-0.5">
            <Text className="text-sm text-text-label-white">{name || '_'}</Text>
            <Text className="text-xs text-text-label-white">{nickname || '_'}</Text>
          </View>
          <View>
            <Text className="text-xs text-text-label-gray">{t('labels.yieldRate')}</Text>
            {figures ? (
              <ProfitRate
                value={figures.earning_rate}
                showPlusSign
                baseColor="text-text-label-white"
                className="text-[28px] font-bold"
              />
            ) : (
              <Text className="text-[28px] font-bold text-text-label-white">{UNKNOWN}</Text>
            )}
          </View>
          <View className="flex-row flex-wrap gap-x-9 gap-y-2">
            {indicators.map((indicator) => {
              const value = figures ? values[indicator](figures) : UNKNOWN;
              return (
                <View key={indicator} className="gap-0.5">
                  <Text className="text-xs text-text-label-gray">
                    {t(`labels.${indicator}`, { currency })}
                  </Text>
                  {typeof value === 'string' ? (
                    <Text className="text-base text-text-label-white">{value}</Text>
                  ) : (
                    value
                  )}
                </View>
              );
            })}
          </View>
          <Text className="text-xs text-text-label-gray">
            {t('dataFormat', {
              period: t(`timePeriods.${periodName(period.days)}`),
              startDate: figuresInOrder(formatDate(period.start_time, 'YYYY-MM-DD')),
              endTime: formatDate(period.end_time, 'HH:mm'),
            })}
          </Text>
        </View>
        <View className="flex-row items-center justify-between gap-3 border-t border-border-200 px-6 py-4.5">
          <View className="shrink gap-1">
            <Text className="text-xs text-text-label-gray">{t('labels.invitationCode')}</Text>
            <Text className="text-2xl font-bold text-text-label-white">{memberId}</Text>
          </View>
          <View className="size-26 overflow-hidden rounded-lg border-2 border-text-label-gray">
            {link && <QrCode text={link} label={link} size={100} />}
          </View>
        </View>
      </View>
    </ScopedTheme>
  );
}
