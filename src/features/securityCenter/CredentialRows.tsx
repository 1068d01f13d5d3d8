import { useTranslation } from 'react-i18next';

import { List } from '@/components/lists/List';
import { ListItem } from '@/components/lists/ListItem';
import { hasAuthenticator, hasFundPassword } from '@/core/memberStatus';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { Toast } from '@/core/toast';
import type { UserInfo } from '@/core/types';
import { Placed } from '@/shared/guide/Placed';
import type { ProtectedScene } from '@/shared/security/passageHeaders';

import { canChangeEmail, hasPasskey } from './credentials';

interface CredentialRowsProps {
  member: UserInfo;
  changeEmail: () => void;
  /** Verifies the member for a change and opens its sheet. */
  verify: (scene: ProtectedScene) => void;
  /** Hears where the row of the fund password is in the window. */
  onFundPasswordPlaced: (top: number) => void;
}

/** What the member signs in with, pays with and proves themselves with. */
export function CredentialRows({
  member,
  changeEmail,
  verify,
  onFundPasswordPlaced,
}: CredentialRowsProps) {
  const { t } = useTranslation('securityCenter');
  const { navigate } = useAppNavigation();
  const mayChangeEmail = canChangeEmail(member);
  const isBound = hasAuthenticator(member);
  return (
    <List>
      <ListItem
        leftText={t('main.email')}
        rightText={member.email && t('main.edit')}
        rightTextClassName={mayChangeEmail ? 'text-info-500' : 'text-text-500'}
        useRightIcon={Boolean(member.email)}
        onPress={() =>
          mayChangeEmail ? changeEmail() : Toast.error(t('emailConfirm.maxEmailLimit'))
        }
      />
      <ListItem
        leftText={t('main.loginPassword')}
        rightText={t('main.edit')}
        rightTextClassName="text-info-500"
        onPress={() => verify('new_update_pwd')}
      />
      <Placed onPlaced={onFundPasswordPlaced}>
        <ListItem
          leftText={t('main.fundPassword')}
          rightText={hasFundPassword(member) ? t('main.edit') : t('main.sets')}
          rightTextClassName="text-info-500"
          onPress={() => verify('update_fund_pwd')}
        />
      </Placed>
      <ListItem
        leftText={t('main.passkey')}
        footer={t('main.passkeyFooter')}
        rightText={hasPasskey(member) ? t('main.manage') : t('main.bind')}
        rightTextClassName={hasPasskey(member) ? 'text-text-900' : 'text-info-500'}
        onPress={() => navigate('accesskey')}
      />
      <ListItem
        leftText={t('main.authenticatorApp')}
        footer={t('main.authenticatorFooter')}
        rightText={isBound ? t('main.bound') : t('main.bind')}
        rightTextClassName={isBound ? 'text-text-500' : 'text-info-500'}
        useRightIcon={!isBound}
        showBorder={false}
        onPress={isBound ? undefined : () => navigate('googleAuthenticator')}
      />
    </List>
  );
}
