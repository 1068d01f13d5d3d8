import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';
import type { CommissionRule } from '@/core/api/ibRebateRulesApi';
import { readAmount } from '@/core/format/amount';

import { useRebateUnit } from './useRebateUnit';

interface RuleCardProps {
  rule: CommissionRule;
  /** Of the agent. */
  nickname: string;
  onEdit: () => void;
}

/** What the broker and an agent earn by one rule. */
export function RuleCard({ rule, nickname, onEdit }: RuleCardProps) {
  const { t } = useTranslation('ibCustomer');
  const unit = useRebateUnit()(rule);
  const extra = readAmount(rule.extra_commission_value)?.gt(0) && {
    label: t('editCommission.extraRewardCommission', { nickname }),
    value: rule.extra_commission_value,
  };
  const rebates = [
    { label: t('commissionSet.myCommission'), value: rule.ib_value },
    {
      label: t('editCommission.subordinateAgentCommission', { nickname }),
      value: rule.member_value,
    },
    ...(extra ? [extra] : []),
  ];
  return (
    <Card size="sm" className="gap-3">
      <View className="flex-row items-center justify-between gap-3 border-b border-border-50 pb-2">
        <Text className="min-w-0 shrink text-sm font-semibold text-text-900">{rule.title}</Text>
        <Button variant="link" className="h-9 px-0" onPress={onEdit}>
          <ButtonText className="text-sm text-info-500">{t('commissionSet.edit')}</ButtonText>
        </Button>
      </View>
      <View className="gap-1">
        <Text className="text-xs text-text-600">{t('commissionSet.tradeType')}</Text>
        <Text className="text-sm text-text-900">{rule.symbol_title.join(', ')}</Text>
      </View>
      {rebates.map(({ label, value }) => (
        <View key={label} className="flex-row items-end justify-between gap-3">
          <View className="min-w-0 shrink gap-1">
            <Text className="text-xs text-text-600">{label}</Text>
            <Text className="text-base font-semibold text-text-950">{value}</Text>
          </View>
          <Text className="shrink-0 text-xs text-text-600">{unit}</Text>
        </View>
      ))}
    </Card>
  );
}
