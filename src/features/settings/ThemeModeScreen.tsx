import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { MySwitch } from '@/components/forms/MySwitch';
import { Page } from '@/components/page/Page';
import { useColorMode } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';

const MODES = ['light', 'dark'] as const;

/** Light or dark, or whatever the phone shows. */
export default function ThemeMode() {
  const { t } = useTranslation('settings');
  const { colorMode, chooseColorMode, followsSystem, setFollowsSystem } = useColorMode();
  return (
    <Page title={t('options.themeMode')}>
      <Card size="sm" className="mb-3 gap-2">
        <View className="flex-row items-center justify-between gap-3">
          <Text className="shrink text-sm text-text-900">{t('theme.followSystem')}</Text>
          <MySwitch
            aria-label={t('theme.followSystem')}
            value={followsSystem}
            onValueChange={setFollowsSystem}
          />
        </View>
        <Text className="text-xs text-text-600">{t('theme.followSystemDesc')}</Text>
      </Card>
      <View role="radiogroup" aria-label={t('options.themeMode')}>
        <Card size="sm" className={cn('py-0', followsSystem && 'opacity-60')}>
          {MODES.map((mode, index) => (
            <ChoicePressable
              key={mode}
              role="radio"
              aria-checked={colorMode === mode}
              disabled={followsSystem}
              onPress={() => chooseColorMode(mode)}
              className={cn(
                'h-13 flex-row items-center justify-between active:opacity-70',
                index > 0 && 'border-t border-border-50',
              )}
            >
              <Text className="text-sm text-text-900">{t(`theme.${mode}`)}</Text>
              {colorMode === mode && <Icon name="check" size={20} className="text-primary-600" />}
            </ChoicePressable>
          ))}
        </Card>
      </View>
    </Page>
  );
}
