/*
 * Turns one passkey record into a `RecordCard`: two badges for its kind and brand, two times, and
 * three buttons that call back to the owner. It holds no state and makes no requests. While a
 * passkey is being made the reset button is disabled, since resetting starts a registration too;
 * renaming and deleting stay possible.
 */
import { useTranslation } from 'react-i18next';

import { Button, ButtonText } from '@/components/ui/Button';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import type { PasskeyCredential } from '@/core/api/securityApi';
import { formatDate } from '@/core/format/date';

import { RecordCard } from '../records/RecordCard';

const TIME = 'YYYY-MM-DD HH:mm:ss';

interface PasskeyCardProps {
  passkey: PasskeyCredential;
  /** A passkey is being made, which only one can be at a time. */
  isRegistering: boolean;
  onReset: () => void;
  onRename: () => void;
  onDelete: () => void;
}

export function PasskeyCard({
  passkey,
  isRegistering,
  onReset,
  onRename,
  onDelete,
}: PasskeyCardProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  // Converted first because the flag can come as text or as a number: '1' and 1 both give true,
  // while 0 or a missing value gives false.
  const isCloud = Number(passkey.is_cloud) === 1;
  // There are two labels for the brand, so whatever is not 1, such as 2, gets the Google one.
  const isApple = Number(passkey.brand) === 1;
  return (
    <RecordCard
      title={passkey.name}
      status={
        <>
          <StatusBadge tone="info" text={t(isCloud ? 'crossDevice' : 'localDevice')} />
          <StatusBadge tone="neutral" text={t(isApple ? 'brandApple' : 'brandGoogle')} />
        </>
      }
      facts={[
        { title: t('addedAt'), value: formatDate(passkey.create_time, TIME) },
        { title: t('lastUsedAt'), value: formatDate(passkey.last_time, TIME) },
      ]}
      actions={
        <>
          <Button variant="outline" className="h-9 px-3" disabled={isRegistering} onPress={onReset}>
            <ButtonText className="text-xs">{t('resetPasskey')}</ButtonText>
          </Button>
          <Button variant="outline" className="h-9 px-3" onPress={onRename}>
            <ButtonText className="text-xs">{t('rename')}</ButtonText>
          </Button>
          <Button variant="outline" className="h-9 border-error-500 px-3" onPress={onDelete}>
            <ButtonText className="text-xs text-error-500">{t('delete')}</ButtonText>
          </Button>
        </>
      }
    />
  );
}
