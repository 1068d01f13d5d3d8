import { useRef, useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { clearCountryCache } from '@/core/countries/countryService';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectLanguage, setLanguage } from '@/store/slice/LanguageSlice';

import { OptionRow } from './picker/OptionRow';
import { searchByLabel } from './picker/options';
import { PickerList } from './picker/PickerList';
import { PickerSearch } from './picker/PickerSearch';
import { PickerTrigger } from './picker/PickerTrigger';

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
  const sheet = useRef<CustomActionsheetRef>(null);
  const [text, setText] = useState('');

  async function choose(code: string) {
    sheet.current?.close();
    await dispatch(setLanguage(code));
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
        onPress={() => {
          setText('');
          sheet.current?.open();
        }}
      />
      <CustomActionsheet
        ref={sheet}
        title={t('mine:languages')}
        snapPoints={[85]}
        useKeyboardAvoidingView={false}
        subtitleComponent={
          <PickerSearch
            value={text}
            placeholder={t('select.searchPlaceholder')}
            onChangeText={setText}
          />
        }
      >
        <PickerList
          data={searchByLabel(LANGUAGES, text)}
          keyExtractor={({ value }) => value}
          renderItem={({ item: { value, label } }) => (
            <OptionRow
              label={label}
              isChosen={value === current}
              onPress={() => void choose(value)}
            />
          )}
          ListEmptyComponent={
            <Text className="py-10 text-center text-sm text-text-500">
              {t('noMatchingResults')}
            </Text>
          }
        />
      </CustomActionsheet>
    </>
  );
}
