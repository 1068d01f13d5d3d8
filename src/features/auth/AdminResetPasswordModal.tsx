import { useImperativeHandle, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';

import { AdminResetPasswordForm } from './AdminResetPasswordForm';

interface Reset {
  /** Lets the member choose a password once. */
  resetToken: string;
  onSuccess: (newPassword: string) => void;
  /** Called when the member gives up. */
  onClose: () => void;
}

export interface AdminResetPasswordModalRef {
  show: (reset: Reset) => void;
}

/** Has a member whose password an administrator reset choose one of their own. */
export function AdminResetPasswordModal({ ref }: { ref?: Ref<AdminResetPasswordModalRef> }) {
  const { t } = useTranslation('login');
  const [reset, setReset] = useState<Reset>();
  useImperativeHandle(ref, () => ({ show: setReset }), []);

  const close = () => {
    setReset(undefined);
    reset?.onClose();
  };
  return (
    <CustomActionsheet
      isOpen={reset !== undefined}
      onClose={close}
      title={t('adminResetPasswordModal.title')}
      showHeader={false}
      isShowContentPadding={false}
    >
      {reset && (
        <AdminResetPasswordForm
          resetToken={reset.resetToken}
          onClose={close}
          onSuccess={(newPassword) => {
            // By now another sheet may have taken the place of this one.
            setReset((current) => (current === reset ? undefined : current));
            reset.onSuccess(newPassword);
          }}
        />
      )}
    </CustomActionsheet>
  );
}
