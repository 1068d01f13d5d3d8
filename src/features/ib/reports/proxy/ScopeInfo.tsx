import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { useOpening } from '@/components/sheets/useOpening';
import { Icon } from '@/components/theme/Icon';
import { withColon } from '@/core/format/withColon';

/** Offers to say what the figures of the report count. */
export function ScopeInfo() {
  const { t } = useTranslation('ibReport');
  const { isOpen, open, close } = useOpening();
  const texts = [
    [withColon(t('directFilter.statTimezone')), 'UTC+3'],
    [t('proxyReport.scopeInfo.scopeTitle'), t('proxyReport.scopeInfo.scopeDescription')],
    [t('proxyReport.scopeInfo.timeBasisTitle'), t('proxyReport.scopeInfo.timeBasisDescription')],
  ];
  return (
    <>
      <Pressable
        role="button"
        onPress={() => open()}
        hitSlop={6}
        className="mb-3 min-h-8 flex-row items-center gap-2 rounded bg-background-0 px-3 py-1.5 active:opacity-70"
      >
        <Icon name="kyc_tips" size={14} className="text-text-600" />
        <Text className="shrink text-xs text-text-700">{t('proxyReport.scopeInfo.trigger')}</Text>
      </Pressable>
      <CustomActionsheet
        isOpen={isOpen}
        onClose={close}
        title={t('proxyReport.scopeInfo.trigger')}
        useBorder={false}
      >
        <View className="gap-4 pb-4">
          {texts.map(([heading, text]) => (
            <View key={heading} className="gap-1">
              <Text className="text-sm font-medium text-text-900">{heading}</Text>
              <Text className="text-sm text-text-700">{text}</Text>
            </View>
          ))}
        </View>
      </CustomActionsheet>
    </>
  );
}
