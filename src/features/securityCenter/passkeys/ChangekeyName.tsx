import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { boxClass, Field } from '@/components/forms/Field';
import { useForm } from '@/components/forms/useForm';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { useColors } from '@/components/theme/ColorMode';
import { Input, InputField, InputSlot } from '@/components/ui/Input';
import { updatePassKeyName } from '@/core/api/securityApi';
import type { Id } from '@/core/api/shapes';
import { Toast } from '@/core/toast';
import { SheetForm } from '@/shared/accounts/SheetForm';

const NAME_LENGTH = 30;

interface ChangekeyNameProps {
  isOpen: boolean;
  onClose: () => void;
  getPasskeyList: () => void;
  /** The passkey that gets the name. */
  itemId: Id | undefined;
}

export function ChangekeyName({ isOpen, onClose, ...form }: ChangekeyNameProps) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('renameTitle')}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      <NameForm onClose={onClose} {...form} />
    </CustomActionsheet>
  );
}

function NameForm({ onClose, getPasskeyList, itemId }: Omit<ChangekeyNameProps, 'isOpen'>) {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  const colors = useColors();
  const { values, field, isBusy, submit } = useForm({
    initial: { keyName: '' },
    check: ({ keyName }) => ({ keyName: keyName.trim() ? undefined : t('keyNameRequired') }),
    async submit({ keyName }) {
      if (itemId === undefined) return;
      await updatePassKeyName({ id: itemId, name: keyName });
      // It holds, whether or not the member has waited.
      getPasskeyList();
      Toast.success(t('saveSuccess'));
    },
    onDone: onClose,
  });
  const { error, ...input } = field('keyName');
  return (
    <SheetForm submitText={t('save')} isBusy={isBusy} onSubmit={submit}>
      <Field title={t('keyNameLabel')} error={error}>
        <Input className={boxClass(error)}>
          <InputField
            {...input}
            aria-label={t('keyNameLabel')}
            placeholder={t('keyNamePlaceholder')}
            placeholderTextColor={colors.text400}
            maxLength={NAME_LENGTH}
            autoCapitalize="none"
            onSubmitEditing={submit}
          />
          <InputSlot>
            <Text className="text-xs text-text-500">
              {`${values.keyName.length}/${NAME_LENGTH}`}
            </Text>
          </InputSlot>
        </Input>
      </Field>
    </SheetForm>
  );
}
