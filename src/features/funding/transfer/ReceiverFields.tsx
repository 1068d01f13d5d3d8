import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { TextField } from '@/components/forms/Field';
import { Spinner } from '@/components/ui/Spinner';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { StatusBadge } from '@/components/widgets/StatusBadge';

import type { TransferFormState } from './useTransferForm';

/** Which account of which other member gets the money. */
export function ReceiverFields({ form }: { form: TransferFormState }) {
  const { t } = useTranslation(['transfer', 'common']);
  const { receiver, refusal, isLooking } = form.receiver;
  return (
    <>
      <TextField
        title={t('transfer.form.toAccount')}
        placeholder={t('transfer.placeholders.enterAccount')}
        {...form.receiverField('toaccount')}
      />
      <TextField
        title={t('transfer.form.toEmail')}
        placeholder={t('transfer.placeholders.enterEmail')}
        keyboardType="email-address"
        {...form.receiverField('toemail')}
      />
      {isLooking && (
        <View className="items-start pb-3">
          <Spinner size={20} />
        </View>
      )}
      {receiver && (
        <View className="mb-3 flex-row flex-wrap items-center gap-2 rounded-lg bg-background-50 px-3 py-2">
          <StatusBadge
            tone="info"
            text={receiver.type === 'wallet' ? t('common:account.types.wallet') : receiver.type}
          />
          <Text className="text-sm font-medium text-text-900">{receiver.loginid}</Text>
          <Text className="text-xs text-text-600">
            {[receiver.server_name, receiver.currency].filter(Boolean).join(' · ')}
          </Text>
        </View>
      )}
      {refusal ? (
        <View className="-mt-4 mb-3">
          <ErrorMessage error={refusal} />
        </View>
      ) : null}
    </>
  );
}
