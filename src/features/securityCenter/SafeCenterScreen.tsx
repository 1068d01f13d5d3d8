import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { Page } from '@/components/page/Page';
import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { hasFundPassword } from '@/core/memberStatus';
import { KycGuideModal } from '@/shared/guide/KycGuideModal';
import { Placed } from '@/shared/guide/Placed';
import type { ProtectedScene } from '@/shared/security/passageHeaders';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { ChangeFundPassword } from './ChangeFundPassword';
import { ChangePassword } from './ChangePassword';

/** A change that the member has been verified for. */
interface Change {
  scene: ProtectedScene;
  passage_key?: string;
}

/** What protects the account, and the way to change each part of it. */
export default function SafeCenterScreen() {
  const { t } = useTranslation('securityCenter');
  const member = useAppSelector(selectUserInfo);
  const verification = useRef<SecurityVerificationRef>(null);
  const [change, setChange] = useState<Change>();
  const [fundPasswordTop, setFundPasswordTop] = useState(0);
  usePageLifecycle(() => void forceUpdateUserInfo());

  const verify = (scene: ProtectedScene) =>
    verification.current?.show({
      securityCode: scene,
      onSuccess: (passage_key) => setChange({ scene, passage_key }),
    });
  const sheet = (scene: ProtectedScene) => ({
    isOpen: change?.scene === scene,
    passage_key: change?.passage_key,
    onClose: () => setChange(undefined),
  });

  return (
    <Page title={t('main.title')}>
      <List>
        <ListItem
          leftText={t('main.loginPassword')}
          rightText={t('main.edit')}
          rightTextClassName="text-info-500"
          onPress={() => verify('new_update_pwd')}
        />
        <Placed onPlaced={setFundPasswordTop}>
          <ListItem
            leftText={t('main.fundPassword')}
            rightText={hasFundPassword(member) ? t('main.edit') : t('main.sets')}
            rightTextClassName="text-info-500"
            showBorder={false}
            onPress={() => verify('update_fund_pwd')}
          />
        </Placed>
      </List>
      <SecurityVerification ref={verification} />
      <ChangePassword {...sheet('new_update_pwd')} />
      <ChangeFundPassword {...sheet('update_fund_pwd')} />
      <KycGuideModal currentStep={2} contentTopOffset={fundPasswordTop} />
    </Page>
  );
}
