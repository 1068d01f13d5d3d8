import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { boxClass } from '@/components/forms/Field';
import { PasswordInput } from '@/components/forms/PasswordInput';
import { DEFAULT_PASSWORD_RULES } from '@/components/forms/passwordRules';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { ErrorMessage } from '@/components/widgets/ErrorMessage';
import { Toast } from '@/core/toast';

import type { AccountSheetProps } from './accountSheets';
import { EmailCodeBlock } from './EmailCodeBlock';
import { letRead } from './letRead';
import { PASSWORD_CHANGES } from './passwordChanges';
import { reloadAccounts } from './useAccountLists';

/** Changes a password of an account, confirmed by a code from the member's e-mail. */
export function PasswordSheet({
  kind,
  account,
  isOpen,
  onClose,
  sheets,
}: AccountSheetProps<'readonlyPassword' | 'tradingPassword' | 'syncPassword'>) {
  const { t } = useTranslation('accountManage');
  const { title, tip, label, success, codeType, isOwn, send } = PASSWORD_CHANGES[kind];

  const { values, errors, field, set, isBusy, submit } = useForm({
    initial: { code: '', password: '' },
    check: ({ code, password }) => ({
      code: code ? undefined : t('pleaseInputVerificationCode'),
      password: password.trim() ? undefined : t('pleaseInputNewPassword'),
    }),
    async submit(change) {
      await send(account, change);
      Toast.success(t(success));
      reloadAccounts(isOwn ? 'platform' : 'external');
      await letRead();
    },
    onDone() {
      if (!isOpen) return;
      sheets.close(kind);
      sheets.open({ kind: 'list' });
    },
  });
  const { error, ...password } = field('password');
  const isAllowed =
    !isOwn || DEFAULT_PASSWORD_RULES.every(({ regex }) => regex.test(values.password));

  return (
    <FormSheet
      isOpen={isOpen}
      onClose={onClose}
      title={t(title)}
      subtitle={`${t('accountNick')} ID:${account.loginid}`}
      keyboardVerticalOffset={isOwn ? 245 : 240}
    >
      <SheetForm
        submitText={t('confirm')}
        isBusy={isBusy}
        isDisabled={!isAllowed}
        onSubmit={submit}
      >
        {tip && <Text className="mb-4 text-xs text-text-700">{t(tip)}</Text>}
        <EmailCodeBlock codeType={codeType} onCode={(code) => set({ code })} error={errors.code} />
        <View className="mb-5">
          {label && <Text className="mb-2 text-sm font-medium text-text-950">{t(label)}</Text>}
          <PasswordInput
            {...password}
            aria-label={t(label ?? 'pleaseInputPwd')}
            placeholder={t('pleaseInputPwd')}
            className={boxClass(error)}
            autoComplete={isOwn ? 'new-password' : 'current-password'}
            showRules
            showValidation={isOwn}
            onSubmitEditing={isAllowed ? submit : undefined}
          />
          <ErrorMessage error={error?.text} />
        </View>
      </SheetForm>
    </FormSheet>
  );
}
