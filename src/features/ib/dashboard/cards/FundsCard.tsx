import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { getIndexData } from '@/core/api/agentDashboardApi';

import type { Days } from '../../pieces/dateRules';
import { figureText, whole } from '../figures';
import { boundsOf, todayStart } from '../period';

import { FigureCard } from './FigureCard';
import { LevelSelect } from './selects';
import { StatPanel } from './StatPanel';

/** What customers have paid in and out. */
export function FundsCard({ days }: { days: Days }) {
  const { t } = useTranslation('panelIb');
  const [level, setLevel] = useState('1');
  const source = useLoaded(
    [days, level],
    ([days, level]) =>
      getIndexData({
        type: 'fund',
        data_level: Number(level),
        today_start_time: todayStart(),
        ...boundsOf(days, null),
      }),
    { keepsData: true },
  );
  const { data } = source;
  const info = useOpening<{ title: string; text: string }>();
  const firsts = [
    {
      title: t('firstDepositTooltipTitle'),
      text: t('firstDepositTooltip'),
      figure: figureText(data?.first_deposit),
    },
    {
      title: t('firstDepositCustomerTooltipTitle'),
      text: t('firstDepositCustomerTooltip'),
      figure: figureText(data?.first_deposit_members, whole),
    },
  ];
  const panel = (name: 'netDeposit' | 'totalWithdraw', field: 'surplus' | 'withdraw') => (
    <StatPanel
      name={`${t(name)} (USD)`}
      total={data?.[`total_${field}`]}
      today={data?.[`today_${field}`]}
      yesterday={data?.[`yesterday_${field}`]}
      className="min-w-32 flex-1"
    />
  );
  return (
    <FigureCard source={source} controls={<LevelSelect value={level} onChange={setLevel} />}>
      <StatPanel
        isFirst
        name={`${t('totalDeposit')} (USD)`}
        total={data?.total_deposit}
        today={data?.today_deposit}
        yesterday={data?.yesterday_deposit}
        right={
          <View className="gap-1.5">
            {firsts.map(({ title, text, figure }) => (
              <View key={title} className="flex-row items-center">
                <Text className="text-xs text-text-600">{title}</Text>
                <GlyphButton
                  glyph="kyc_none"
                  size={14}
                  label={title}
                  onPress={() => info.open({ title, text })}
                  className="-my-2.5 size-7"
                />
                <Text className="text-xs text-text-900">{figure}</Text>
              </View>
            ))}
          </View>
        }
      />
      <View className="flex-row flex-wrap gap-3">
        {panel('netDeposit', 'surplus')}
        {panel('totalWithdraw', 'withdraw')}
      </View>
      <CustomActionsheet isOpen={info.isOpen} onClose={info.close} title={info.subject?.title}>
        <Text className="py-5 text-sm text-text-700">{info.subject?.text}</Text>
      </CustomActionsheet>
    </FigureCard>
  );
}
