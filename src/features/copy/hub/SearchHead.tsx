import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { SearchField } from '@/components/forms/SearchField';
import { BackButton } from '@/components/page/BackButton';
import { Button, ButtonText } from '@/components/ui/Button';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

const MAX_LENGTH = 30;

/** The field in the place of a title, between the ways back. */
export function SearchHead(
  field: Omit<ComponentProps<typeof SearchField>, 'placeholder' | 'maxLength' | 'className'>,
) {
  const { t } = useTranslation('pamm', { keyPrefix: 'searchPage' });
  const { goBack } = useAppNavigation();
  return (
    <View className="flex-row items-center bg-background-0 px-3 pb-1">
      <BackButton onPress={goBack} />
      <View className="flex-1">
        <SearchField
          placeholder={t('placeholder')}
          maxLength={MAX_LENGTH}
          className="h-9 border-0 bg-background-100"
          {...field}
        />
      </View>
      <Button variant="link" onPress={goBack} className="ps-3">
        <ButtonText>{t('cancel')}</ButtonText>
      </Button>
    </View>
  );
}
