import { useRef, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { clearCountryCache } from '@/core/countries/countryService';
import { Toast } from '@/core/toast';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage, setLanguage } from '@/store/slice/LanguageSlice';

import { OptionRow } from './picker/OptionRow';
import { searchByLabel } from './picker/options';
import { PickerList } from './picker/PickerList';
import { PickerTrigger } from './picker/PickerTrigger';
import { SearchSheet, type SearchSheetRef } from './picker/SearchSheet';

/** The offered languages by their own names. */
const LANGUAGES = [
  { value: 'en', label: 'English' },
  { value: 'zhCn', label: '简体中文' },
  { value: 'vn', label: 'Tiếng Việt' },
  { value: 'zhTw', label: '繁體中文' },
  { value: 'ar', label: 'عربي' },
  { value: 'ph', label: 'Filipino' },
  { value: 'fr', label: 'Français' },
  { value: 'india', label: 'हिंदी' },
  { value: 'jp', label: '日本語' },
  { value: 'th', label: 'แบบไทย' },
  { value: 'id', label: 'Bahasa Indonesia' },
  { value: 'ug', label: 'ثيوغور تل' },
  { value: 'fa', label: 'فارس' },
  { value: 'es', label: 'Español' },
  { value: 'ru', label: 'Русский язык' },
  { value: 'pt', label: 'Português (Portugal)' },
];

interface LanguageSwitcherProps {
  /** Stands in place of the default trigger. */
  triggerComponent?: ReactNode | (() => ReactNode);
}

/** Chooses the language of the app. */
export function LanguageSwitcher({ triggerComponent }: LanguageSwitcherProps) {
  const { t } = useTranslation(['common', 'mine']);
  const dispatch = useAppDispatch();
  const current = useAppSelector(selectLanguage);
  const sheet = useRef<SearchSheetRef>(null);

  async function choose(code: string) {
    const outcome = await dispatch(setLanguage(code));
    // Browsers fetch the texts of a language when it is chosen.
    if (setLanguage.rejected.match(outcome)) return Toast.error(t('toast.networkError'));
    // Requests name the new language from now on.
    clearCountryCache();
  }

  return (
    <>
      <PickerTrigger
        custom={typeof triggerComponent === 'function' ? triggerComponent() : triggerComponent}
        label={t('mine:languages')}
        text={LANGUAGES.find(({ value }) => value === current)?.label ?? ''}
        hasChoice
        onPress={() => sheet.current?.open()}
      />
      <SearchSheet
        ref={sheet}
        title={t('mine:languages')}
        snapPoints={[85]}
        useKeyboardAvoidingView={false}
        searchPlaceholder={t('select.searchPlaceholder')}
      >
        {(text, close) => (
          <PickerList
            data={searchByLabel(LANGUAGES, text)}
            keyExtractor={({ value }) => value}
            renderItem={({ item: { value, label } }) => (
              <OptionRow
                label={label}
                isChosen={value === current}
                onPress={() => {
                  close();
                  void choose(value);
                }}
              />
            )}
            ListEmptyComponent={
              <Text className="py-10 text-center text-sm text-text-500">
                {t('noMatchingResults')}
              </Text>
            }
          />
        )}
      </SearchSheet>
    </>
  );
}
