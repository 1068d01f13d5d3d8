import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { TradeRegionWarning } from '@/components/dialogs/TradeRegionWarning';
import { Footer } from '@/components/page/Footer';
import { KeyboardWrapper } from '@/components/page/KeyboardWrapper';
import { Page } from '@/components/page/Page';
import { DebounceButton } from '@/components/widgets/DebounceButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import type { DepositForm } from './useDepositForm';

interface DepositPageProps {
  title: string;
  form: DepositForm;
  canPay: boolean;
  children: ReactNode;
}

/** The frame of both deposit forms, with the button that pays. */
export function DepositPage({ title, form, canPay, children }: DepositPageProps) {
  const { t } = useTranslation(['deposit', 'common']);
  const { goToArchive } = useAppNavigation();
  return (
    <Page title={title} isScrollView={false} contentPadX={false} contentPadTop={false}>
      {!form.depositAllowed && <TradeRegionWarning type="deposit" />}
      <View className="flex-1">
        <KeyboardWrapper>
          <View className="px-3 py-4">{children}</View>
        </KeyboardWrapper>
      </View>
      <Footer>
        <DebounceButton
          text={t('confirmDeposit.buttons.payNow')}
          disabled={!canPay}
          loading={form.isBusy}
          onPress={form.pay}
        />
      </Footer>
      <ActionsheetSuccess
        isOpen={form.isOverLimit}
        title={t('confirmDeposit.dialogs.exceedLimit.title')}
        label={t('confirmDeposit.dialogs.exceedLimit.message')}
        rightButtonText={t('confirmDeposit.dialogs.exceedLimit.buttonText')}
        onCancel={form.closeLimit}
        onConfirm={() => {
          form.closeLimit();
          goToArchive();
        }}
      />
    </Page>
  );
}
