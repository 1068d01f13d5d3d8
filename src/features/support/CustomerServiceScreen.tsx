/*
 * Stacks the ways to reach the support: the member's managers, an e-mail address and two groups of
 * hotlines. The manager section loads its own data and draws nothing when there is nobody to show,
 * while the address and the hotlines come from the contact settings. A hotline shows a formatted
 * text but dials its own separate number, which is also its key and so must be unique within its
 * group.
 */
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Page } from '@/components/page/Page';

import { ContactEmail } from './ContactEmail';
import { ContactHeading } from './ContactHeading';
import { ContactManager } from './ContactManager';
import { ContactPhone } from './ContactPhone';
import { getCustomerServicePhoneText, SUPPORT_EMAIL, SUPPORT_HOTLINES } from './contactSettings';

/**
 * Goes on the pressable hotline itself, so the padding around the number reacts to a press too.
 */
const CARD = 'rounded-lg bg-background-0 p-3';

/** How members and visitors reach the broker. */
export default function CustomerServiceScreen() {
  const { t } = useTranslation('customerService');
  return (
    <Page title={t('title')} safeAreaEdges={['top', 'bottom']} className="gap-5 pb-4">
      <ContactManager />
      <View className="gap-2">
        <ContactHeading>{t('sendUsEmail')}</ContactHeading>
        <ContactEmail address={SUPPORT_EMAIL} copiedText={t('copySuccess')} className={CARD} />
      </View>
      <View className="gap-2">
        <ContactHeading>{t('callUs')}</ContactHeading>
        {(['globalTollFree', 'localTollFree'] as const).map((group) => (
          <View key={group} className="gap-2 pb-2">
            <Text className="text-sm text-text-700">{t(group)}</Text>
            {SUPPORT_HOTLINES[group].map(({ country, text, dialled }) => (
              <ContactPhone
                key={dialled}
                country={country}
                text={getCustomerServicePhoneText(text)}
                dialled={dialled}
                className={CARD}
              />
            ))}
          </View>
        ))}
      </View>
    </Page>
  );
}
