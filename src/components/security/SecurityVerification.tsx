/*
 * Draws whatever the verification store says is going on, and hands presses back to it. The owner
 * starts through the ref's show, which goes straight to the store. Each change of the store's
 * state then renders again, and its view picks the sheet for choosing a way, the sheet for codes,
 * the main device popup or the refusal sheet. Missing factors and notices are read from the same
 * state, apart from view.
 */
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  useSyncExternalStore,
  type Ref,
} from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { ActionsheetSuccess, type AlertDialogRef } from '@/components/dialogs/ActionsheetSuccess';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Icon } from '@/components/theme/Icon';
import { NavigationService } from '@/core/navigation/NavigationService';
import { Toast } from '@/core/toast';
import { createVerification } from '@/store/security/verification';
import type { VerificationOptions } from '@/store/security/verificationState';

import { CodeSteps } from './CodeSteps';
import { useMainDeviceAllow } from './MainDeviceAllow';
import { NoBindNotice } from './NoBindNotice';
import { RefusalSheet } from './RefusalSheet';
import { VerificationChoice } from './VerificationChoice';
import { nameToBind } from './verificationTexts';

export interface SecurityVerificationRef {
  show: (options: VerificationOptions) => void;
  close: () => void;
}

/** Has the member prove a sensitive operation, and gives its caller the key for the protected request. */
export function SecurityVerification({ ref }: { ref?: Ref<SecurityVerificationRef> }) {
  const { t } = useTranslation('securityCenter');
  // The function is passed, not called, so React makes one store at the first render and keeps it.
  // Two mounted instances therefore share no progress.
  const [verification] = useState(createVerification);
  const state = useSyncExternalStore(verification.subscribe, verification.getState);
  const { view, factors, missing, mainDevice } = state;
  const bindPrompt = useRef<AlertDialogRef>(null);
  const { openVerifyPopup, closeVerifyPopup } = useMainDeviceAllow();

  // The store's functions are handed out as they are, so they have to work without their object as
  // "this".
  useImperativeHandle(ref, () => ({ show: verification.show, close: verification.close }), [
    verification,
  ]);
  // The store stays the same between renders, so this cleanup waits for the unmount, when nobody
  // is left to finish the verification.
  useEffect(() => () => verification.abandon(), [verification]);

  // With two missing types this reads prefix, first name, separator, second name. With none it is
  // the bare prefix, which the closed prompt doesn't show.
  const bindText =
    t('securityVerification.bindPrompt.prefix') +
    (missing ?? [])
      .map((type) => t(nameToBind(type)))
      .join(t('securityVerification.bindPrompt.separator'));
  // An effect event reads the current text without being a dependency, so a change of language
  // doesn't ask again. Only a new value of missing does.
  const askToBind = useEffectEvent(() => {
    // It stays closed for whoever signs in, since they cannot bind anything yet.
    if (!bindPrompt.current?.open()) Toast.error(bindText);
  });
  useEffect(() => {
    if (missing) askToBind();
  }, [missing]);

  const isWaiting = view === 'waiting';
  // The popup is open just as long as the view is "waiting". Leaving that view or unmounting
  // closes it through the cleanup, and a new mainDevice closes it and opens it again with the new
  // data. The store's showChoice goes along as the callback.
  useEffect(() => {
    if (!isWaiting) return;
    openVerifyPopup(mainDevice ?? {}, verification.showChoice);
    return closeVerifyPopup;
  }, [isWaiting, mainDevice, verification, openVerifyPopup, closeVerifyPopup]);

  const title = t('securityVerification.title');
  // The title of the codes view becomes a way back only if there is a quicker way to return to.
  // Otherwise the choice would hold nothing but codes.
  const hasChoice = factors?.offers.passkey || factors?.offers.mainDevice;
  // When the view goes from "codes" to "waiting", the sheet's child already switches to the
  // choice, but the user doesn't see it: SheetPanel freezes its content as soon as isOpen is
  // false.
  return (
    <>
      <CustomActionsheet
        isOpen={view === 'choice' || view === 'codes'}
        onClose={verification.close}
        title={
          view === 'codes' && hasChoice ? (
            <Pressable
              role="button"
              hitSlop={10}
              onPress={verification.showChoice}
              className="flex-row items-center justify-center gap-2 active:opacity-70"
            >
              <Icon name="back" size={16} className="text-text-900 rtl:-scale-x-100" />
              <Text className="text-lg font-semibold text-text-900">{title}</Text>
            </Pressable>
          ) : (
            title
          )
        }
        snapPoints={[80]}
        keyboardVerticalOffset={60}
      >
        {view === 'codes' ? (
          <CodeSteps verification={verification} state={state} />
        ) : (
          <VerificationChoice verification={verification} offers={factors?.offers} />
        )}
      </CustomActionsheet>
      <RefusalSheet verification={verification} isOpen={view === 'refused'} />
      <NoBindNotice notice={state.notice} onClose={verification.dismissNotice} />
      <ActionsheetSuccess
        ref={bindPrompt}
        title={t('securityVerification.alert.title')}
        label={bindText}
        leftButtonText={t('securityVerification.alert.cancel')}
        rightButtonText={t('securityVerification.alert.goToBind')}
        onCancel={verification.abandon}
        onConfirm={() => {
          // The verification ends before the navigation starts, and goBack comes before navigate
          // so that it acts on the present screen, not on the security center.
          verification.close();
          NavigationService.goBack();
          NavigationService.navigate('securityCenter');
        }}
      />
    </>
  );
}
