import { useRef } from 'react';
import { View } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Input, InputField } from '@/components/ui/Input';

import { ClearButton } from './ClearButton';
import { TypeMenu } from './TypeMenu';

export interface KeywordType<Key extends string = string> {
  key: Key;
  title: string;
  placeholder: string;
}

interface KeywordFieldProps<Key extends string> {
  types: readonly KeywordType<Key>[];
  type: Key;
  text: string;
  onChange: (type: Key, text: string) => void;
  /** Leaves the text when another type is chosen; else that starts with an empty one. */
  keepsText?: boolean;
  /** Called by the keyboard's search key. */
  onSubmit?: () => void;
  /** Called when the member leaves the field. */
  onBlur?: () => void;
}

/** A search field that begins with what is searched: numbers, names, addresses. */
export function KeywordField<Key extends string>(props: KeywordFieldProps<Key>) {
  const { types, type, text, onChange, keepsText = false, onSubmit, onBlur } = props;
  const colors = useColors();
  const box = useRef<View>(null);
  const current = types.find(({ key }) => key === type);
  return (
    <View ref={box}>
      <Input className="ps-0">
        <TypeMenu
          types={types}
          type={type}
          anchor={box}
          onChoose={(next) => onChange(next, keepsText ? text : '')}
          className="border-e border-border-100"
        />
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
          enterKeyHint={onSubmit && 'search'}
          onChangeText={(next) => onChange(type, next)}
          onSubmitEditing={onSubmit}
          onBlur={onBlur}
        />
        {text !== '' && <ClearButton onPress={() => onChange(type, '')} />}
      </Input>
    </View>
  );
}
