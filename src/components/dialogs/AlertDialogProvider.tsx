import { createContext, use, useEffect, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

import { containerRef } from '@/core/navigation/navigationRef';
import { NavigationService } from '@/core/navigation/NavigationService';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { ActionsheetSuccess, type AlertDialogRef } from './ActionsheetSuccess';
import { globalDialogs, type DialogHandle } from './globalDialogs';
import { LoginExpiredDialog } from './LoginExpiredDialog';
import { VpnRiskDialog } from './vpnRisk/VpnRiskDialog';
import { WithdrawLimitDialog } from './WithdrawLimitDialog';

const IsInsideContext = createContext(false);

/** What these say concerns the member alone who was signed in. */
const { account, kyc, security, withdrawLimit } = globalDialogs;
const MEMBER_DIALOGS = [account, kyc, security, withdrawLimit];

/** Places the dialogs that many screens share, once each. */
export function AlertDialogProvider({ children }: { children: ReactNode }) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  useEffect(() => {
    if (!isLoggedIn) MEMBER_DIALOGS.forEach((dialog) => dialog.close());
  }, [isLoggedIn]);
  useEffect(
    () =>
      containerRef.addListener('state', () => {
        MEMBER_DIALOGS.forEach((dialog) => dialog.closeIfLeft());
      }),
    [],
  );
  return (
    <IsInsideContext value>
      {children}
      <GateDialog
        dialog={globalDialogs.account}
        texts="accountOpening"
        onConfirm={NavigationService.depositChannel}
      />
      <GateDialog
        dialog={globalDialogs.kyc}
        texts="profileIncomplete"
        onConfirm={NavigationService.goToArchive}
        onCancel={(reason) => {
          if (reason === 'goBack') NavigationService.goBack();
        }}
      />
      <GateDialog
        dialog={globalDialogs.security}
        texts="securityAlert"
        onConfirm={() => NavigationService.navigate('securityCenter')}
      />
      <WithdrawLimitDialog />
      <LoginExpiredDialog />
      <VpnRiskDialog />
    </IsInsideContext>
  );
}

/** Gives any screen one of the shared dialogs to open; always the same object. */
export function useGlobalAlertDialog(kind: keyof typeof globalDialogs = 'account'): AlertDialogRef {
  if (!use(IsInsideContext)) {
    const hook = kind === 'account' ? 'useGlobalAlertDialog ' : '';
    throw new Error(`${hook}必须在 AlertDialogProvider 中使用`);
  }
  return globalDialogs[kind];
}

interface GateDialogProps {
  dialog: DialogHandle;
  texts: 'accountOpening' | 'profileIncomplete' | 'securityAlert';
  onConfirm: () => void;
  onCancel?: (reason: string) => void;
}

/** Says what is missing for what the user wanted to do, and leads there. */
function GateDialog({ dialog: { place }, texts, ...rest }: GateDialogProps) {
  const { t } = useTranslation();
  return (
    <ActionsheetSuccess
      ref={place}
      title={t(`alertDialog.${texts}.title`)}
      label={t(`alertDialog.${texts}.message`)}
      rightButtonText={t(`alertDialog.${texts}.buttonText`)}
      {...rest}
    />
  );
}
