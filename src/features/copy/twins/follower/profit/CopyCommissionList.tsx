import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { useReturn } from '@/components/hooks/useReturn';
import { InfoList } from '@/components/lists/InfoList';
import { useSearchedList } from '@/components/lists/useSearchedList';
import { cn } from '@/components/ui/cn';
import { AvatarImage } from '@/components/widgets/AvatarImage';
import { Card } from '@/components/widgets/Card';
import { ProfitRate } from '@/components/widgets/ProfitRate';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { CopyCommissionRecord } from '@/core/api/followCopiesApi';
import { readAmount } from '@/core/format/amount';
import { timestampToFullDateTime } from '@/core/format/date';
import { formatCurrency } from '@/core/format/number';
import { withColon } from '@/core/format/withColon';

import { DetailedList } from '../../../pieces/DetailedList';
import { Figures } from '../../../pieces/Figures';
import { type TwinText, useTwinText } from '../../texts';
import type { LogProps } from '../logs/OrderLogList';
import { useCopyFilters } from '../useCopyFilters';

import { accountText, readFee } from './fees';

/** The fees that the member's copies cost, and what was paid back. */
export function CopyCommissionList({ product, totals }: LogProps) {
  const t = useTwinText(product, 'copies');
  const filters = useCopyFilters(product);
  const [text, setText] = useState('');
  const list = useSearchedList({
    query: filters.query,
    search: text.trim(),
    load: async ({ search, ...query }, { page, pageSize }) => {
      const { data } = await product.api.getCopyCommissions({
        ...query,
        keyword: search,
        page,
        page_size: pageSize,
      });
      const { list: rows, summary } = data;
      return { rows, hasMore: rows.length === pageSize, summary };
    },
  });
  useReturn(list.refresh);
  const { summary } = list.newestPage ?? {};

  return (
    <DetailedList
      list={totals.pulledWith(list)}
      contentClassName="gap-3 p-3"
      header={
        <View className="gap-3">
          <View className="flex-row items-center gap-3">
            <View className="flex-1">
              <SearchField
                text={text}
                placeholder={t('myCopyList.searchSignalPlaceholder')}
                onChange={setText}
                onSearch={list.ask}
                hasButton
              />
            </View>
            {filters.accountSelect}
          </View>
          {list.firstPage && (
            <Card>
              <InfoList
                data={[
                  {
                    title: t('followEarnings.totalSubscriptionFee'),
                    value: `-${formatCurrency(summary?.sub_fee || 0)} USD`,
                  },
                  {
                    title: t('followEarnings.subscriptionFeeRefund'),
                    value: `+${formatCurrency(summary?.return_sub_fee || 0)} USD`,
                  },
                  {
                    title: t('followEarnings.subscriptionFee'),
                    value: `-${formatCurrency(summary?.get_sub_fee || 0)} USD`,
                  },
                ]}
              />
            </Card>
          )}
        </View>
      }
      renderItem={(record, open) => (
        <Pressable role="button" onPress={open} className="active:opacity-70">
          <Card>
            <Commission record={record} t={t} missing={product.copies.missingFee} />
          </Card>
        </Pressable>
      )}
      sheetTitle={t('commissionDetails.title')}
      details={(record) => <Commission record={record} t={t} missing="-" />}
    />
  );
}

interface CommissionProps {
  record: CopyCommissionRecord;
  t: TwinText['copies'];
  /** Stands for what the record lacks. */
  missing: string;
}

function Commission({ record, t, missing }: CommissionProps) {
  const fee = readFee(record);
  const isCharge = readAmount(fee.amount)?.greaterThan(0);
  const time = Number(record.calculate_time);
  return (
    <View className="gap-2">
      <View className="flex-row items-center gap-1.5">
        <AvatarImage uri={record.signal_profile_photo} width={16} height={16} />
        <Text numberOfLines={1} className="flex-1 text-sm font-semibold text-text-950">
          {record.signal_name || missing}
        </Text>
        <Text className="text-xs text-text-500">{t('followEarnings.amount')}</Text>
      </View>
      <View className="flex-row items-center justify-between gap-2">
        <View className="shrink flex-row flex-wrap items-center gap-1.5">
          <StatusBadge text={fee.text ? t(`followEarnings.${fee.text}`) : '-'} tone="neutral" />
          <Text className="shrink text-xs text-text-700">
            {`${withColon(t('followEarnings.profitSharingId'))} ${record.id || missing}`}
          </Text>
        </View>
        {fee.isRefund ? (
          <ProfitRate value={fee.amount} showPlusSign showPercentage={false} />
        ) : (
          <Text className={cn('shrink-0', isCharge ? 'text-red-500' : 'text-text-900')}>
            {`${isCharge ? '-' : ''}${fee.amount} USD`}
          </Text>
        )}
      </View>
      <Figures
        figures={[
          { label: t('followEarnings.copyAccount'), value: accountText(record) },
          {
            label: t('followEarnings.commissionTime'),
            value: time ? timestampToFullDateTime(time) : missing,
          },
        ]}
      />
    </View>
  );
}
