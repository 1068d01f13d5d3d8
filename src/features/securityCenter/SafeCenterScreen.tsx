import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Page } from '@/components/page/Page';
import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { KycGuideModal } from '@/shared/guide/KycGuideModal';
import { MemberRecord } from '@/shared/security/MemberRecord';
import type { ProtectedScene } from '@/shared/security/passageHeaders';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { AccountRows } from './AccountRows';
import { ChangeFundPassword } from './ChangeFundPassword';
import { ChangePassword } from './ChangePassword';
import { CredentialRows } from './CredentialRows';
import { EmailConfirmActionsheet } from './email/EmailConfirmActionsheet';
import { UpdateEmail } from './email/UpdateEmail';
import { useEmailChange } from './email/useEmailChange';
import { ChangePhone } from './phone/ChangePhone';
import { UpdatePhone } from './phone/UpdatePhone';
import { VerifyPhone } from './phone/VerifyPhone';

/** The open sheet. Most changes need a verification, which may have given a key. */
interface Change {
  scene: ProtectedScene | 'bind_phone' | 'verify_phone';
  passage_key?: string;
}

/** What protects the account, and the way to change each part of it. */
export default function SafeCenterScreen() {
  const { t } = useTranslation('securityCenter');
  const { isVerify = false } = useAppRoute('securityCenter').params;
  const member = useAppSelector(selectUserInfo);
  const verification = useRef<SecurityVerificationRef>(null);
  const [change, setChange] = useState<Change>();
  const [fundPasswordTop, setFundPasswordTop] = useState(0);

  const [wasVerify, setWasVerify] = useState(false);
  if (isVerify !== wasVerify) {
    setWasVerify(isVerify);
    if (isVerify) setChange({ scene: 'verify_phone' });
  }

  const verify = (scene: ProtectedScene) =>
    verification.current?.show({
      securityCode: scene,
      onSuccess: (passage_key) => setChange({ scene, passage_key }),
    });
  const { getBanTime, confirmation } = useEmailChange(verification, (passage_key) =>
    setChange({ scene: 'update_email', passage_key }),
  );
  const sheet = (scene: Change['scene']) => ({
    isOpen: change?.scene === scene,
    passage_key: change?.passage_key,
    // An answer that comes late closes the sheet that sent the request, and none that was opened since.
    onClose() {
      if (change?.scene === scene) setChange((open) => (open === change ? undefined : open));
    },
  });

  return (
    <Page title={t('main.title')}>
      <MemberRecord>
        {(member) => (
          <CredentialRows
            member={member}
            changeEmail={getBanTime}
            verify={verify}
            onFundPasswordPlaced={setFundPasswordTop}
          />
        )}
      </MemberRecord>
      <AccountRows />
      <SecurityVerification ref={verification} />
      <EmailConfirmActionsheet {...confirmation} />
      <UpdateEmail {...sheet('update_email')} />
      <ChangePassword {...sheet('new_update_pwd')} />
      <ChangeFundPassword {...sheet('update_fund_pwd')} />
      <VerifyPhone {...sheet('verify_phone')} />
      {/* No row opens these two yet. */}
      <UpdatePhone {...sheet('update_phone')} defaultTel={member?.d_code?.replace('+', '')} />
      <ChangePhone {...sheet('bind_phone')} />
      <KycGuideModal currentStep={2} contentTopOffset={fundPasswordTop} />
    </Page>
  );
}
