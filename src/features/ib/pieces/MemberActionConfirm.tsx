import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { DialogButton } from '@/components/dialogs/DialogButton';
import {
  AlertDialog,
  AlertDialogBackdrop,
  AlertDialogBody,
  AlertDialogContent,
  AlertDialogFooter,
  AlertDialogHeader,
} from '@/components/ui/AlertDialog';
import type { Id } from '@/core/api/shapes';

interface MemberActionConfirmProps {
  isOpen: boolean;
  onClose: () => void;
  title: string;
  /** The groups that the member is to get, if there are any; without this they are to become a broker. */
  groups?: string;
  name: string;
  memberId: Id;
  onConfirm: () => void;
}

/** Asks before something is done about one member. It closes at either button. */
export function MemberActionConfirm({
  isOpen,
  onClose,
  title,
  groups,
  name,
  memberId,
  onConfirm,
}: MemberActionConfirmProps) {
  const { t } = useTranslation('ibCustomer');
  const isForGroups = groups !== undefined;
  const member = (
    <>
      <Word>{name}</Word>
      <View className="h-3.5 w-px bg-border-300" />
      <Word>{memberId}</Word>
    </>
  );
  return (
    <AlertDialog isOpen={isOpen} label={title} onClose={onClose}>
      <AlertDialogBackdrop onPress={onClose} />
      <AlertDialogContent>
        <AlertDialogHeader>
          <Text role="heading" className="text-center text-lg font-medium text-text-950">
            {title}
          </Text>
        </AlertDialogHeader>
        <AlertDialogBody>
          <View className="flex-row flex-wrap items-center justify-center gap-x-1.5 gap-y-1">
            <Word>{t('alertCustomer.content11')}</Word>
            {member}
            <Word>{t(isForGroups ? 'alertCustomer.content22' : 'alertCustomer.content33')}</Word>
            <Text className="shrink text-sm font-semibold text-primary-500">
              {isForGroups
                ? `${groups} ${t('alertCustomer.content44')}`.trim()
                : t('alertCustomer.content55')}
            </Text>
          </View>
        </AlertDialogBody>
        <AlertDialogFooter>
          <DialogButton
            isSecondary
            isStacked={false}
            isWrapped
            text={t('dialog.cancel')}
            onPress={onClose}
          />
          <DialogButton
            isStacked={false}
            isWrapped
            text={t('dialog.confirm')}
            onPress={() => {
              onClose();
              onConfirm();
            }}
          />
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  );
}

const Word = ({ children }: { children: ReactNode }) => (
  <Text className="shrink text-sm text-text-900">{children}</Text>
);
