import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import { SendCodeLink } from './SendCodeLink';

interface VerificationSectionProps {
  iconName: IconName;
  title: string;
  description?: string;
  /** Asks the server for a code. False means that nothing was sent. */
  onSendCode?: () => Promise<unknown>;
  className?: string;
  /** Stands in place of the send control. */
  rightSlot?: ReactNode;
}

/** The row from which the user asks for a verification code. */
export function VerificationSection({
  iconName,
  title,
  description,
  onSendCode,
  className,
  rightSlot,
}: VerificationSectionProps) {
  const { t } = useTranslation('securityCenter');
  const texts = {
    send: t('common.sendCode'),
    sending: t('common.sending'),
    failed: t('sendCodeError'),
  };
  return (
    <View className={cn('flex-row items-center gap-3 rounded-lg bg-background-50 p-3', className)}>
      <Icon name={iconName} className="text-text-900" />
      <View className="flex-1">
        <Text className="text-base text-text-900">{title}</Text>
        {!!description && <Text className="text-sm text-text-700">{description}</Text>}
      </View>
      {rightSlot ?? <SendCodeLink onSendCode={onSendCode} texts={texts} />}
    </View>
  );
}
