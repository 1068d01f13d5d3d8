import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { useSheetStack } from '@/components/sheets/sheetStack';
import { Button, ButtonText } from '@/components/ui/Button';
import type { AccountSheet } from '@/shared/accounts/accountSheets';
import { AccountSheetsHost } from '@/shared/accounts/AccountSheetsHost';
import { CardButtons } from '@/shared/accounts/CardButtons';
import {
  AgreementWebViewSheet,
  type AgreementWebViewSheetRef,
} from '@/shared/agreements/AgreementWebViewSheet';
import { RecentlyViewed } from '@/shared/copying/RecentlyViewed';
import { RetreatItem } from '@/shared/copying/RetreatItem';

import { Group } from '../Group';

const SIGNALS = [
  {
    uuid: 'golden-ratio',
    pamm_name: 'Golden Ratio',
    nickname: 'Henrik Lie',
    total_earning_rate: 12.3,
    performace_fee: 15,
  },
  {
    uuid: 'calm-water',
    pamm_name: 'Calm Water, and a name that needs more room than there is',
    nickname: 'Esther Blum',
  },
];

function Agreement() {
  const sheet = useRef<AgreementWebViewSheetRef>(null);
  return (
    <Group title="Agreement">
      <Button onPress={() => sheet.current?.open({ agreementUrl: '/files/agreement.pdf' })}>
        <ButtonText>Open the agreement</ButtonText>
      </Button>
      <Button variant="outline" onPress={() => sheet.current?.open({ agreementUrl: '' })}>
        <ButtonText>Open it before its address is known</ButtonText>
      </Button>
      <AgreementWebViewSheet ref={sheet} />
    </Group>
  );
}

/** No card of an account offers this yet. */
function SyncHistory() {
  const { t } = useTranslation('file');
  const sheets = useSheetStack<AccountSheet>();
  return (
    <Group title="SyncHistoryInstructions">
      <CardButtons
        buttons={[
          {
            label: t('syncHistoryLabel'),
            glyph: 'sybok',
            onPress: () => sheets.open({ kind: 'syncHistory', signal_id: 6001 }),
          },
        ]}
      />
      <AccountSheetsHost stack={sheets} />
    </Group>
  );
}

/** What signal lists and the forms for copies can show. */
export function CopyingSection() {
  return (
    <>
      <Group title="Recently viewed">
        <View className="flex-row gap-3">
          {SIGNALS.map((signal) => (
            <View key={signal.uuid} className="flex-1">
              <RecentlyViewed item={signal} />
            </View>
          ))}
        </View>
      </Group>
      {SIGNALS.map((signal) => (
        <RetreatItem key={signal.uuid} item={signal} />
      ))}
      <Agreement />
      <SyncHistory />
    </>
  );
}
