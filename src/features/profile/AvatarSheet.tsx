/*
 * Lets the member pick a new avatar from the pictures that the server offers. The outer component
 * loads the list and owns the sheet; the inner form keeps the choice, sends it and closes the
 * sheet once it is saved.
 */
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PictureGrid } from '@/components/forms/PictureGrid';
import { RetryButton } from '@/components/forms/RetryButton';
import { useForm } from '@/components/forms/useForm';
import { useLoaded, type Loaded } from '@/components/lists/useLoaded';
import { FormSheet } from '@/components/sheets/FormSheet';
import { SheetForm } from '@/components/sheets/SheetForm';
import { Spinner } from '@/components/ui/Spinner';
import { getAvatarList, updateAvatar } from '@/core/api/profileApi';
import { saveMember } from '@/shared/security/saveMember';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

interface AvatarSheetProps {
  isOpen: boolean;
  onClose: () => void;
}

export function AvatarSheet({ isOpen, onClose }: AvatarSheetProps) {
  const { t } = useTranslation('personalData');
  // Once for the screen, so that the pictures are there when the sheet opens.
  const avatars = useLoaded([], getAvatarList);
  return (
    <FormSheet isOpen={isOpen} onClose={onClose} title={t('changeAvatarTitle')}>
      <AvatarForm avatars={avatars} onClose={onClose} />
    </FormSheet>
  );
}

interface AvatarFormProps {
  /**
   * Data may be null even when nothing is loading or failed; the grid then gets an empty list.
   */
  avatars: Loaded<string[] | null>;
  onClose: () => void;
}

function AvatarForm({ avatars, onClose }: AvatarFormProps) {
  const { t } = useTranslation('personalData');
  const member = useAppSelector(selectUserInfo);
  // Starts from the present avatar, so that picture is already marked. Without one the value is an
  // empty string.
  const { values, set, isBusy, submit } = useForm({
    initial: { avatar: member?.avatar ?? '' },
    // saveMember takes the running request, not a function. When it is refused, onDone is not
    // reached: the sheet stays open and the choice is kept for another try.
    submit: (params) => saveMember(updateAvatar(params)),
    onDone: onClose,
  });
  // The minimum height holds room for the spinner, the retry button or the grid. Just one of them
  // is drawn, by the status of the list.
  return (
    <SheetForm submitText={t('confirmChange')} isBusy={isBusy} onSubmit={submit}>
      <View className="min-h-28 justify-center pb-4">
        {avatars.status === 'loading' && <Spinner size={24} />}
        {avatars.status === 'failed' && <RetryButton onPress={avatars.reload} />}
        {avatars.status === 'idle' && (
          <PictureGrid
            addresses={avatars.data ?? []}
            chosen={values.avatar}
            onChoose={(avatar) => set({ avatar })}
          />
        )}
      </View>
    </SheetForm>
  );
}
