import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { Icon } from '@/components/theme/Icon';
import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { Divider } from '@/components/ui/Divider';
import { Card } from '@/components/widgets/Card';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { Agreement } from '@/core/api/agreementApi';
import { orDash } from '@/core/format/orDash';

import {
  describeAddress,
  describeDevice,
  formatAgreementTime,
  getState,
  type AgreementState,
} from './agreement';

const TONES = { awaiting: 'info', signed: 'success', other: 'neutral' } as const;

interface AgreementCardProps {
  agreement: Agreement;
  isOpening: boolean;
  onPress: () => void;
}

/** An agreement with the broker in a list of them. */
export function AgreementCard({ agreement, isOpening, onPress }: AgreementCardProps) {
  const { t } = useTranslation('contractAgreement', { keyPrefix: 'list' });
  const { uuid, type_text, status_word } = agreement;
  const state = getState(agreement);
  const details = [
    { title: t('id'), value: orDash`${uuid}` },
    { title: t('type'), value: type_text },
    ...(state === 'awaiting'
      ? []
      : [
          { title: t('device'), value: describeDevice(agreement) },
          { title: t('ip'), value: describeAddress(agreement) },
        ]),
  ];
  return (
    <Card className="gap-3">
      <View className="flex-row items-center justify-between gap-3">
        <Pressable
          role="button"
          onPress={onPress}
          hitSlop={12}
          className="shrink flex-row items-center gap-1.5 active:opacity-60"
        >
          <Icon name="file" size={16} className="text-text-900" />
          <Text numberOfLines={1} className="shrink text-sm font-semibold text-text-900">
            {type_text}
          </Text>
          <Icon name="Arrow-Right" size={14} className="text-text-500 rtl:-scale-x-100" />
        </Pressable>
        <StatusBadge text={status_word} tone={TONES[state]} className="shrink-0 self-center" />
      </View>
      <InfoList data={details} gap={2} />
      <Divider className="bg-border-100" />
      <View className="min-h-8 flex-row items-center justify-between gap-3">
        <Text className="text-xs text-text-500">{formatAgreementTime(agreement)}</Text>
        <OpenButton state={state} name={type_text} isOpening={isOpening} onPress={onPress} />
      </View>
    </Card>
  );
}

interface OpenButtonProps extends Omit<AgreementCardProps, 'agreement'> {
  state: AgreementState;
  name: string | undefined;
}

function OpenButton({ state, isOpening, name = '', onPress }: OpenButtonProps) {
  const { t } = useTranslation('contractAgreement', { keyPrefix: 'list' });
  if (state === 'other') return null;
  const isToSign = state === 'awaiting';
  const text = t(isToSign ? 'sign' : 'view');
  return (
    <Button
      variant={isToSign ? 'solid' : 'outline'}
      aria-label={`${text} ${name}`}
      aria-busy={isOpening}
      disabled={isOpening}
      onPress={onPress}
      className="h-8 min-w-20 px-3"
    >
      {isOpening ? <ButtonSpinner /> : <ButtonText className="text-xs">{text}</ButtonText>}
    </Button>
  );
}
