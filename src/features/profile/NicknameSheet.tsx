/*
 * Lets the member change their nickname in a sheet with a single field. Typed text passes through
 * filterNickname, the form refuses an empty name, and a successful save closes the sheet.
 */
import { useTranslation } from 'react-i18next';

import { CountedField } from '@/components/forms/CountedField';
import { useForm } from '@/components/forms/useForm';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { updateNickname } from '@/core/api/profileApi';
import { cutText } from '@/core/format/typedText';
import { saveMember } from '@/shared/security/saveMember';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { filterNickname, NICKNAME_LENGTH } from './profileText';

interface NicknameSheetProps {
  isOpen: boolean;
  onClose: () => void;
}

export function NicknameSheet({ isOpen, onClose }: NicknameSheetProps) {
  const { t } = useTranslation('personalData');
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t('changeNicknameTitle')}>
      <NicknameForm onClose={onClose} />
    </FormSheet>
  );
}

function NicknameForm({ onClose }: Pick<NicknameSheetProps, 'onClose'>) {
  const { t } = useTranslation('personalData');
  const member = useAppSelector(selectUserInfo);
  // The stored name is cut to the length limit but not filtered, so the member first sees it as it
  // is, emoji included. tidy() cleans it when the field loses focus.
  const { values, field, set, isBusy, submit } = useForm({
    initial: { nickname: cutText(member?.nickname ?? '', NICKNAME_LENGTH) },
    // An undefined entry means that the field has no error; an empty name gets the message
    // instead.
    check: ({ nickname }) => ({ nickname: nickname ? undefined : t('nicknameRequired') }),
    submit: (params) => saveMember(updateNickname(params)),
    onDone: onClose,
  });

  /** A name from elsewhere can hold what nobody may type here. */
  function tidy(): void {
    // With "Ann 🙂nn" stored, leaving the field turns it into "Ann nn".
    const nickname = filterNickname(values.nickname);
    // Sets the value only when the filter took something away, so merely passing through the field
    // leaves the form untouched.
    if (nickname !== values.nickname) set({ nickname });
  }

  return (
    <SheetForm submitText={t('confirmChange')} isBusy={isBusy} onSubmit={submit}>
      <CountedField
        {...field('nickname')}
        title={t('nicknameLabel')}
        placeholder={t('nicknamePlaceholder')}
        maxLength={NICKNAME_LENGTH}
        filter={filterNickname}
        onBlur={tidy}
        onSubmitEditing={submit}
      />
    </SheetForm>
  );
}
