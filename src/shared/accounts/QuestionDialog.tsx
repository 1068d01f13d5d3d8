import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { DialogButton } from '@/components/dialogs/DialogButton';
import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import {
  AlertDialog,
  AlertDialogBackdrop,
  AlertDialogBody,
  AlertDialogContent,
  AlertDialogFooter,
  AlertDialogHeader,
} from '@/components/ui/AlertDialog';

interface QuestionDialogProps {
  isOpen: boolean;
  title: string;
  text: string;
  confirmText: string;
  tone?: 'plain' | 'danger';
  /** The action runs, and the dialog waits for it. */
  isBusy?: boolean;
  onConfirm: () => void;
  /** For Cancel and the back key. */
  onClose: () => void;
}

/** Asks before something is done with an account. */
export function QuestionDialog(props: QuestionDialogProps) {
  const { isOpen, title, text, confirmText, tone = 'plain', isBusy = false } = props;
  const { t } = useTranslation();
  const isInFront = useScreenFocus();
  const close = () => {
    if (!isBusy) props.onClose();
  };
  return (
    <AlertDialog isOpen={isOpen && isInFront} onClose={close}>
      <AlertDialogBackdrop />
      <AlertDialogContent>
        <AlertDialogHeader>
          <Text role="heading" className="text-center text-lg font-semibold text-text-900">
            {title}
          </Text>
        </AlertDialogHeader>
        <AlertDialogBody>
          <Text className="text-center text-sm text-text-700">{text}</Text>
        </AlertDialogBody>
        <AlertDialogFooter>
          <DialogButton
            isSecondary
            isStacked={false}
            isWrapped={false}
            text={t('cancel')}
            onPress={close}
          />
          <DialogButton
            isStacked={false}
            isWrapped={false}
            isLoading={isBusy}
            text={confirmText}
            className={tone === 'danger' ? 'bg-error-500' : undefined}
            onPress={props.onConfirm}
          />
        </AlertDialogFooter>
      </AlertDialogContent>
    </AlertDialog>
  );
}
