import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon } from '@/components/theme/Icon';
import { Dropdown } from '@/components/ui/Dropdown';
import { Input, InputField } from '@/components/ui/Input';

import { OPTION_ROW_HEIGHT, OptionRow } from './picker/OptionRow';

export interface KeywordType<Key extends string = string> {
  key: Key;
  title: string;
  placeholder: string;
}

interface KeywordFieldProps<Key extends string> {
  types: readonly KeywordType<Key>[];
  type: Key;
  text: string;
  /** Another type starts with an empty text. */
  onChange: (type: Key, text: string) => void;
}

/** A search field that begins with what is searched: numbers, names, addresses. */
export function KeywordField<Key extends string>(props: KeywordFieldProps<Key>) {
  const { types, type, text, onChange } = props;
  const { t } = useTranslation();
  const colors = useColors();
  const box = useRef<View>(null);
  const [isOpen, setOpen] = useState(false);
  const current = types.find(({ key }) => key === type);
  return (
    <View ref={box}>
      <Input className="ps-0">
        <Pressable
          role="button"
          aria-expanded={isOpen}
          onPress={() => setOpen(true)}
          className="h-full max-w-[45%] shrink-0 flex-row items-center gap-1 border-e border-border-100 px-3 active:opacity-60"
        >
          <Text numberOfLines={1} className="shrink text-xs text-text-900">
            {current?.title}
          </Text>
          <Icon name="Arrow-down" size={14} color={colors.text500} />
        </Pressable>
        <InputField
          role="searchbox"
          aria-label={current?.placeholder}
          value={text}
          placeholder={current?.placeholder}
          placeholderTextColor={colors.text500}
          autoCorrect={false}
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
          onChangeText={(next) => onChange(type, next)}
        />
        {text !== '' && (
          <Pressable
            role="button"
            aria-label={t('clear')}
            hitSlop={14}
            onPress={() => onChange(type, '')}
          >
            <Icon name="xmark" size={16} color={colors.text500} />
          </Pressable>
        )}
      </Input>
      <Dropdown
        isOpen={isOpen}
        label={current?.title ?? ''}
        anchor={box}
        onClose={() => setOpen(false)}
        maxHeight={OPTION_ROW_HEIGHT * types.length}
      >
        {types.map(({ key, title }) => (
          <OptionRow
            key={key}
            label={title}
            isChosen={key === type}
            onPress={() => {
              setOpen(false);
              onChange(key, '');
            }}
          />
        ))}
      </Dropdown>
    </View>
  );
}
