import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

/** The text of each kind, and the service's name in the sentence that stands in for a missing text. */
const KINDS = {
  trade: ['regionWarning.tradeService', '交易'],
  smartFollow: ['regionWarning.smartFollowService', '智能跟单'],
  pamm: ['regionWarning.pammService', 'PAMM'],
  standardFollow: ['regionWarning.standardFollowService', '标准跟单'],
  crossFollow: ['regionWarning.crossFollowService', '跨平台跟单'],
  deposit: ['regionWarning.depositService', '入金'],
  withdraw: ['regionWarning.withdrawService', '出金'],
  transfer: ['regionWarning.transferService', '转账'],
} as const;

interface TradeRegionWarningProps {
  type?: keyof typeof KINDS;
  roundedTop?: boolean;
}

/** Tells why a service cannot be used in the member's country. */
export function TradeRegionWarning({
  type = 'trade',
  roundedTop = false,
}: TradeRegionWarningProps) {
  const { t } = useTranslation();
  const [key, service] = KINDS[type];
  return (
    <View
      className={cn(
        'flex-row items-start gap-2 bg-warning-0 px-3 py-2',
        roundedTop && 'rounded-t-lg',
      )}
    >
      <Icon name="tan" size={14} height={16} className="text-warning-500" />
      <Text className="flex-1 text-xs leading-4 text-text-900">
        {t(key, {
          defaultValue: `检测到您位于跟单社区受限制地区。出于合规原因，暂无法在该地区进行${service}服务。`,
        })}
      </Text>
    </View>
  );
}
