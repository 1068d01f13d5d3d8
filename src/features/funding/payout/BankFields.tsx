import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { boxClass, Field, TextField } from '@/components/forms/Field';
import { Textarea } from '@/components/forms/Textarea';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import type { BankFormState } from './useBankForm';

/** What a bank has to know of an account. */
export function BankFields({ form }: { form: BankFormState }) {
  const { t } = useTranslation('depositType', { keyPrefix: 'addBankCard' });
  const { kind, isView, name, field } = form;
  const isWire = kind === 'WIT';
  return (
    <>
      <TextField title={t('form.cardholderName')} {...field('realname')} />
      {name && !isView ? (
        <Note>
          <Text className="text-xs text-text-500">
            {t('errors.realnameOrderMismatch', { name })}
          </Text>
        </Note>
      ) : null}
      <TextField
        title={t('form.bankName')}
        placeholder={t('placeholders.bankName')}
        {...field('bankName')}
      />
      <TextField
        title={isWire ? t('form.wireCardNumber') : t('form.cardNumber')}
        placeholder={isWire ? t('placeholders.bankAccount') : t('placeholders.cardNumber')}
        // An IBAN has letters.
        keyboardType="numbers-and-punctuation"
        autoCapitalize="characters"
        style={{ direction: 'ltr' }}
        {...field('cardNumber')}
      />
      {!isView && (
        <Note>
          <View className="flex-row items-start gap-2 rounded-lg bg-background-50 px-3 py-2">
            <Icon name="kyc_none" size={14} height={16} className="text-info-500" />
            <Text className="flex-1 text-xs leading-4 text-text-700">
              {t('form.cardNumberTip')}
            </Text>
          </View>
        </Note>
      )}
      <TextField
        title={t('form.swiftCode')}
        placeholder={t('placeholders.swiftCode')}
        autoCapitalize="characters"
        style={{ direction: 'ltr' }}
        {...field('swiftCode')}
      />
      {isWire && (
        <>
          <LongField
            title={t('form.bankAddress')}
            placeholder={t('placeholders.bankAddress')}
            {...field('bankAddress')}
          />
          <LongField
            title={t('form.remarks')}
            placeholder={t('placeholders.remarks')}
            {...field('remarks')}
          />
        </>
      )}
    </>
  );
}

interface LongFieldProps extends ReturnType<BankFormState['field']> {
  title: string;
  placeholder: string;
}

const LongField = ({ title, error, isLocked, boxClassName, ...rest }: LongFieldProps) => (
  <Field title={title} error={error}>
    <Textarea
      aria-label={title}
      editable={!isLocked}
      className={cn(boxClass(error), boxClassName)}
      {...rest}
    />
  </Field>
);

/** Belongs to the field above it. */
const Note = ({ children }: { children: ReactNode }) => (
  <View className="-mt-3.5 mb-5">{children}</View>
);
