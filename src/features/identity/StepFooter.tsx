import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Footer } from '@/components/page/Footer';
import { Button, ButtonText } from '@/components/ui/Button';
import { DebounceButton } from '@/components/widgets/DebounceButton';

import type { KycFooter } from './footer';

const TEXTS = {
  submit: 'archive.footerSubmit',
  next: 'archive.footerNext',
  verifyAgain: 'archive.verifyAgain',
} as const;

interface StepFooterProps extends KycFooter {
  onPrevious: () => void;
  onPress: () => void;
  isBusy: boolean;
  isDisabled: boolean;
  /** Stands above the buttons. */
  children?: ReactNode;
}

/** The buttons that lead from one step to the next. */
export function StepFooter({
  hasPrevious,
  button,
  onPrevious,
  onPress,
  ...props
}: StepFooterProps) {
  const { t } = useTranslation('kyc');
  return (
    <Footer className="gap-3">
      {props.children}
      <View className="flex-row gap-3">
        {hasPrevious && (
          <Button className="h-12 flex-1 bg-background-100" onPress={onPrevious}>
            <ButtonText className="text-text-900">{t('archive.footerPrev')}</ButtonText>
          </Button>
        )}
        {button && (
          <DebounceButton
            className="w-auto flex-1"
            text={t(TEXTS[button])}
            loading={props.isBusy}
            disabled={props.isDisabled}
            onPress={onPress}
          />
        )}
      </View>
    </Footer>
  );
}
