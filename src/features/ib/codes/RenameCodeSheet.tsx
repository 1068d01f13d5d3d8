import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { ClearButton } from '@/components/forms/ClearButton';
import { Field } from '@/components/forms/Field';
import { FilteredField } from '@/components/forms/FilteredField';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { useColors } from '@/components/theme/ColorMode';
import { Input } from '@/components/ui/Input';
import { InfoMessage } from '@/components/widgets/InfoMessage';
import { changeMyCode, getInviteList, type InviteCode } from '@/core/api/ibInvitesApi';
import { withColon } from '@/core/format/withColon';
import { useRecordChange } from '@/shared/changes/useRecordChange';

import { filterCode, isInviteCode } from './codeRules';
import { codeId, keepName } from './useLinkStates';

async function isOwnCode(code: string): Promise<boolean> {
  const query = { page: 1, page_size: 10, keyword: code, start_time: '', end_time: '' };
  const { data } = await getInviteList(query);
  return Boolean(data.list?.some((own) => own.code === code));
}

interface RenameCodeSheetProps {
  isOpen: boolean;
  onClose: () => void;
  code: InviteCode;
  onRenamed: () => void;
}

/** Gives an invitation code another name. */
export function RenameCodeSheet({ isOpen, onClose, code, onRenamed }: RenameCodeSheetProps) {
  const { t } = useTranslation('ibCustomer', { keyPrefix: 'inviteNew' });
  const { t: tAll } = useTranslation('ibCustomer');
  const colors = useColors();
  const { isChanging, change: send } = useRecordChange('inviteCode');
  const hint = t('codeFormatHint');
  const { field, isBusy, submit, showError, set } = useForm({
    initial: { newCode: '' },
    check: ({ newCode }) => ({ newCode: isInviteCode(newCode) ? undefined : hint }),
    isResting: isChanging(codeId(code)),
    submit: ({ newCode }) =>
      send(codeId(code), {
        about: [t('editCodeTitle'), code.code],
        send: () => changeMyCode({ code: code.code, newCode }),
        isMade: () => isOwnCode(newCode),
        unanswered: tAll('noAnswer'),
        onDone() {
          keepName(code, newCode);
          onRenamed();
        },
      }),
    onDone: onClose,
  });
  const { error, value } = field('newCode');
  function change(newCode: string, isWrong: boolean): void {
    set({ newCode });
    if (isWrong) showError('newCode', hint);
  }
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t('editCodeTitle')} useBorder={false}>
      <SheetForm submitText={t('submit')} isBusy={isBusy} onSubmit={submit}>
        <Text className="mb-3 text-sm text-text-900">
          {withColon(t('inviteGroup'))} {code.tag}
        </Text>
        <InfoMessage message={t('codeModificationWarning')} />
        <Field title={t('inviteCode')} error={error} fieldClassName="mt-4">
          <Input>
            <FilteredField
              aria-label={t('inviteCode')}
              placeholder={t('enterPlaceholder')}
              placeholderTextColor={colors.text400}
              autoCapitalize="none"
              autoCorrect={false}
              filter={filterCode}
              value={value}
              onChangeText={(newCode) => change(newCode, !isInviteCode(newCode))}
            />
            {value !== '' && <ClearButton onPress={() => change('', Boolean(error))} />}
          </Input>
          {!error && <Text className="mt-1 text-xs text-text-600">{hint}</Text>}
        </Field>
      </SheetForm>
    </FormSheet>
  );
}
