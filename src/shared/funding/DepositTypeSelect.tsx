/*
 * Draws the picker of deposit channels from the state its parent passes in, and reports a choice
 * through `pick`. A failed load leaves just a retry button; a running one disables the list and
 * shows a spinner in the closed box. The logo is used in the rows and in the box, and each one
 * remembers for itself whether its image failed.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Text } from 'react-native';

import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';

import { ChoiceBox } from './ChoiceBox';
import type { DepositChannels } from './useDepositChannels';

/**
 * With the ratio of 4 this makes 96 wide, within the limit of 120; a height above 30 would run
 * into it.
 */
const LOGO_HEIGHT = 24;

/** Four times as wide as high; nothing for a channel without a logo, or with one that can't be had. */
export function ChannelLogo({ uri, height = LOGO_HEIGHT }: { uri?: string; height?: number }) {
  // Keeps the address that failed instead of a flag, so a new `uri` no longer matches and its logo
  // gets a try of its own.
  const [missing, setMissing] = useState<string>();
  if (!uri || uri === missing) return null;
  return (
    <Image
      source={{ uri }}
      resizeMode="contain"
      onError={() => setMissing(uri)}
      className="max-w-[120px]"
      style={{ height, aspectRatio: 4 }}
    />
  );
}

interface DepositTypeSelectProps {
  channels: DepositChannels;
  title: string;
  disabled?: boolean;
}

/** The way to deposit. */
export function DepositTypeSelect({ channels, title, disabled }: DepositTypeSelectProps) {
  const { t } = useTranslation('withdraw');
  const { options, chosen, status, pick, reload } = channels;
  // Comes after the hook, which has to run on every render.
  if (status === 'failed') return <RetryButton onPress={reload} />;
  return (
    <Select
      options={options}
      value={chosen?.value ?? null}
      title={title}
      snapPoints={[60]}
      disabled={disabled || status === 'loading'}
      onChange={pick}
      renderLeftSlot={({ thumb_img }) => <ChannelLogo uri={thumb_img} />}
    >
      <ChoiceBox isLoading={status === 'loading'} disabled={disabled}>
        {chosen ? (
          <>
            <ChannelLogo uri={chosen.thumb_img} />
            <Text className="shrink text-sm text-text-900">{chosen.name}</Text>
          </>
        ) : (
          <Text className="text-sm text-text-500">{t('withdraw.accountSelect.placeholder')}</Text>
        )}
      </ChoiceBox>
    </Select>
  );
}
