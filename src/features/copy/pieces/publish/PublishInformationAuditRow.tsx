import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import type { PublishAudit } from './publishAudit';

interface PublishInformationAuditRowProps {
  audit: PublishAudit;
  onPress: () => void;
}

/** Announces a review at the foot of a card, and leads to what it says. */
export function PublishInformationAuditRow({ audit, onPress }: PublishInformationAuditRowProps) {
  const { t } = useTranslation('followTrade');
  const colour = audit.status === 'rejected' ? 'text-error-500' : 'text-text-500';
  return (
    <Pressable
      role="button"
      onPress={onPress}
      className="min-h-10 flex-row items-center justify-between gap-2 border-t border-border-50 px-3 active:opacity-70"
    >
      <Text className={cn('shrink text-xs', colour)}>{t(audit.labelKey)}</Text>
      <Icon name="Arrow-Right" size={14} className={cn(colour, 'rtl:-scale-x-100')} />
    </Pressable>
  );
}
