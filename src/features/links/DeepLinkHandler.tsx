import { useEffect, useRef } from 'react';
import { useTranslation } from 'react-i18next';

import { useObservable } from '@/core/observable';
import { storage } from '@/platform/storage';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import {
  confirmInvite,
  currentInvitation,
  dismissInvite,
  handleLoginStateChange,
  type Invitation,
} from './invitations';
import { InviteAlertDialog, type InviteAlertDialogRef } from './InviteAlertDialog';
import type { InviteKind } from './inviteKinds';
import { useIncomingLinks } from './useIncomingLinks';
import { watchConnectivity } from './watchConnectivity';

const DIALOG_DELAY = 100;

const COPY_TEXTS = {
  title: 'scheTips.titleCopy',
  labelFirst: 'scheTips.copyFirst',
  labelTwo: 'scheTips.copySecond',
  confirm: 'scheTips.copyNow',
} as const;

const TEXTS = {
  register: {
    title: 'scheTips.titleReg',
    labelFirst: 'scheTips.regFirst',
    labelTwo: 'scheTips.regSecond',
    confirm: 'scheTips.regNow',
  },
  smartCopyTrading: COPY_TEXTS,
  standardMT4MT5: COPY_TEXTS,
  spanPlatform: COPY_TEXTS,
  pamm: {
    title: 'scheTips.titleInvest',
    labelFirst: 'scheTips.investFirst',
    labelTwo: 'scheTips.investSecond',
    confirm: 'scheTips.investNow',
  },
} as const satisfies Record<InviteKind, Record<keyof typeof COPY_TEXTS, string>>;

/** Turns links into invitations, and takes a member who signs in to what they were invited to. */
export function DeepLinkHandler() {
  const { t } = useTranslation('common');
  const invitation = useObservable(currentInvitation);
  const dialog = useRef<InviteAlertDialogRef<Invitation>>(null);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const wasLoggedIn = useRef(isLoggedIn);
  useIncomingLinks(invitation);

  useEffect(() => {
    void storage.setItem('hasLaunched', 'true').catch(() => {});
    return watchConnectivity();
  }, []);

  useEffect(() => {
    if (wasLoggedIn.current === isLoggedIn) return;
    wasLoggedIn.current = isLoggedIn;
    void handleLoginStateChange(isLoggedIn);
  }, [isLoggedIn]);

  useEffect(() => {
    if (!invitation) return;
    const timer = setTimeout(() => dialog.current?.open(invitation), DIALOG_DELAY);
    return () => clearTimeout(timer);
  }, [invitation]);

  if (!invitation) return null;
  const texts = TEXTS[invitation.kind];
  return (
    <InviteAlertDialog
      key={invitation.kind}
      ref={dialog}
      title={t(texts.title)}
      labelFirst={t(texts.labelFirst)}
      labelTwo={t(texts.labelTwo)}
      leftButtonText={t(texts.confirm)}
      rightButtonText={t('scheTips.comNext')}
      onConfirm={(payload) => void confirmInvite(payload)}
      onCancel={dismissInvite}
    />
  );
}
