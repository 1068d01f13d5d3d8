/*
 * Loads the passkeys and shows a card for each, with sheets to add and rename and a dialog to
 * delete. One `reload` is shared by the retry button, by `usePasskeyChanges` after an addition or
 * deletion, and by the rename sheet, so the cards follow the server's list. The single
 * `SecurityVerification` at the end is driven through the hook's ref and must stay mounted,
 * because adding, resetting and deleting all begin there.
 */
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { ActionsheetSuccess } from '@/components/dialogs/ActionsheetSuccess';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { useLoaded } from '@/components/lists/useLoaded';
import { Page } from '@/components/page/Page';
import { SecurityVerification } from '@/components/security/SecurityVerification';
import { Icon } from '@/components/theme/Icon';
import { Loading } from '@/components/widgets/Loading';
import { getPassKeyList, type PasskeyCredential } from '@/core/api/securityApi';

import { AddAccesskey } from './AddAccesskey';
import { ChangekeyName } from './ChangekeyName';
import { PasskeyCard } from './PasskeyCard';
import { usePasskeyChanges } from './usePasskeyChanges';

/** The passkeys with which the member can sign in. */
export default function AccessKeyList() {
  const { t } = useTranslation('securityCenter', { keyPrefix: 'accesskey' });
  const { data: passkeys, status, reload } = useLoaded([], getPassKeyList);
  // `question` is spread into the deletion dialog as it is; what is left in `changes` holds the
  // actions and the registering flag that the cards and the adding sheet share.
  const { verification, question, ...changes } = usePasskeyChanges(reload);
  const [isAdding, setAdding] = useState(false);
  // Both the rename sheet's open flag and the source of its id, so clearing it closes the sheet
  // and drops the passkey together.
  const [renamed, setRenamed] = useState<PasskeyCredential>();
  // Handed on to the verification as its `onClose`, so the sheet goes when the verification closes
  // and does not wait for the registration.
  const closeAdding = () => setAdding(false);

  function renderPasskeys() {
    if (status === 'loading') return <Loading />;
    // Undefined means that no list arrived, while an empty array is a real answer; this has to be
    // tested before `length` is read.
    if (passkeys === undefined) return <LoadFailedView onRetry={reload} />;
    if (!passkeys.length) return <NoDataView />;
    return passkeys.map((passkey) => (
      <PasskeyCard
        key={passkey.id}
        passkey={passkey}
        isRegistering={changes.isRegistering}
        onReset={changes.resetPasskey}
        onRename={() => setRenamed(passkey)}
        onDelete={() => changes.handleDeleteClick(passkey)}
      />
    ));
  }

  return (
    <Page
      title={t('title')}
      showRight
      rightSlot={
        <Pressable
          role="button"
          hitSlop={12}
          onPress={() => setAdding(true)}
          className="flex-row items-center gap-1 active:opacity-70"
        >
          <Icon name="copyAdd" size={16} className="text-text-900" />
          <Text className="text-xs text-text-900">{t('addPasskey')}</Text>
        </Pressable>
      }
    >
      <View className="grow pb-4">{renderPasskeys()}</View>
      <AddAccesskey
        isOpen={isAdding}
        onClose={closeAdding}
        isRegistering={changes.isRegistering}
        onAdd={() => changes.addPasskey(closeAdding)}
      />
      <ChangekeyName
        isOpen={renamed !== undefined}
        onClose={() => setRenamed(undefined)}
        getPasskeyList={reload}
        itemId={renamed?.id}
      />
      <SecurityVerification ref={verification} />
      <ActionsheetSuccess
        {...question}
        title={t('deleteConfirmTitle')}
        label={t('deleteConfirmMessage')}
      />
    </Page>
  );
}
