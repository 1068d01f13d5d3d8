import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { formatDateTimer } from '@/core/format/date';

import { KYC_STATUS_LOOKS } from './kycStatus';
import type { KycTab } from './steps';

type StatusCardProps = Pick<KycTab, 'kyc_replay' | 'kyc_create_time'> & {
  status: KycTab['kycStatus'];
};

/** How the step in front stands: why it was rejected, or when it was approved. */
export function StatusCard({ status, kyc_replay, kyc_create_time }: StatusCardProps) {
  const { t } = useTranslation('kyc');
  const { glyph, className, title } = KYC_STATUS_LOOKS[status] ?? KYC_STATUS_LOOKS['0'];
  const isApproved = status === '9' && !!kyc_create_time;
  return (
    <Card className="gap-1.5">
      <View className="flex-row items-center gap-2">
        <Icon name={glyph} size={20} className={className} />
        <Text className={cn('shrink text-sm font-medium', className)}>{t(title)}</Text>
      </View>
      {status === '-1' && !!kyc_replay && (
        <Text className="text-sm text-text-900">{kyc_replay}</Text>
      )}
      {isApproved && (
        <Text className="text-sm text-success-500">{formatDateTimer(kyc_create_time)}</Text>
      )}
    </Card>
  );
}
