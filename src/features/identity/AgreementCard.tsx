import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import { AgreementDocument } from '@/shared/agreements/AgreementDocument';

import { KYC_STATUS_LOOKS, type KycStatus } from './kycStatus';

interface AgreementCardProps {
  title: string;
  /** Where the document's file lies. */
  url: string;
  /** Of its step. */
  status: KycStatus;
}

/** An agreement of a step, which opens to be read until it is signed. */
export function AgreementCard({ title, url, status }: AgreementCardProps) {
  const { t } = useTranslation('kyc');
  const [isExpanded, setExpanded] = useState(false);
  const { glyph, className, agreement } = KYC_STATUS_LOOKS[status] ?? KYC_STATUS_LOOKS['0'];
  const canOpen = status !== '9' && !!url;
  return (
    <Card size="sm">
      <Pressable
        role="button"
        aria-expanded={canOpen ? isExpanded : undefined}
        disabled={!canOpen}
        onPress={() => setExpanded(!isExpanded)}
        className="gap-2 active:opacity-70"
      >
        <View className="flex-row items-center gap-1">
          <Icon name={glyph} size={18} className={className} />
          <Text className={cn('flex-1 text-sm font-medium', className)}>{t(agreement)}</Text>
          {canOpen && (
            <Icon
              name={isExpanded ? 'Arrow-up' : 'Arrow-down'}
              size={20}
              className="text-text-500"
            />
          )}
        </View>
        <Text numberOfLines={1} className="text-sm text-text-900">
          {title}
        </Text>
      </Pressable>
      {canOpen && isExpanded && (
        <AgreementDocument url={url} label={title} className="mt-3 h-[420px]" />
      )}
    </Card>
  );
}
