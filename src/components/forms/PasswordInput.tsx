import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { View, type TextInput, type TextInputProps } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import { Input } from '@/components/ui/Input';

import { FilteredField } from './FilteredField';
import { PasswordChecklist } from './PasswordChecklist';
import { filterPassword } from './passwordFilter';
import { DEFAULT_PASSWORD_RULES, PROPOSAL_RULES, type PasswordRule } from './passwordRules';

export interface PasswordInputRef {
  focus: () => void;
  /** Masks the password and leaves the rules unmarked until the next input. */
  resetValidation: () => void;
}

interface PasswordInputProps extends Pick<
  TextInputProps,
  | 'value'
  | 'onChangeText'
  | 'onBlur'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'maxLength'
  | 'autoComplete'
  | 'keyboardType'
  | 'returnKeyType'
  | 'aria-label'
> {
  ref?: Ref<PasswordInputRef>;
  showRules?: boolean;
  customRules?: readonly PasswordRule[];
  /** Adds the strength bar to the rules. */
  showValidation?: boolean;
  /** Marks the rules before anything was typed. */
  showError?: boolean;
  /** Crosses the rules out, in a neutral colour, as long as the field is empty. */
  crossesWhileEmpty?: boolean;
  /** Keeps Chinese and full-width characters out. Emoji never come in. */
  replaceChinese?: boolean;
  disabled?: boolean;
  className?: string;
}

/** A password field with an eye and, where a password is chosen, the rules for it. */
export function PasswordInput({
  ref,
  value = '',
  onChangeText,
  placeholder,
  showRules = false,
  customRules = DEFAULT_PASSWORD_RULES,
  showValidation = false,
  showError = false,
  crossesWhileEmpty = false,
  replaceChinese = true,
  disabled = false,
  className,
  ...field
}: PasswordInputProps) {
  const { t } = useTranslation(['register', 'common']);
  const input = useRef<TextInput>(null);
  const [isShown, setShown] = useState(false);
  const [isTouched, setTouched] = useState(false);

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    resetValidation() {
      setShown(false);
      setTouched(false);
    },
  }));

  const change = (text: string) => {
    if (text) setTouched(true);
    onChangeText?.(text);
  };

  return (
    <View>
      <Input isDisabled={disabled} className={cn('pe-0', className)}>
        <FilteredField
          ref={input}
          value={value}
          filter={(typed) => filterPassword(typed, replaceChinese)}
          onChangeText={change}
          secureTextEntry={!isShown}
          placeholder={placeholder || t('passwordPlaceholder')}
          autoComplete={showRules ? 'new-password' : 'current-password'}
          passwordRules={customRules === DEFAULT_PASSWORD_RULES ? PROPOSAL_RULES : undefined}
          autoCapitalize="none"
          autoCorrect={false}
          // With another keyboard, iPhones turn the quotes and dashes of a password that is shown into
          // typographic ones, which nobody can type once it is hidden.
          keyboardType="ascii-capable"
          {...field}
        />
        <ChoicePressable
          role="switch"
          aria-checked={isShown}
          aria-label={t('common:showPassword')}
          disabled={disabled}
          onPress={() => setShown(!isShown)}
          className="h-full justify-center px-3"
        >
          <Icon name={isShown ? 'eye' : 'eye_bi'} size={20} className="text-text-500" />
        </ChoicePressable>
      </Input>
      {showRules && (
        <PasswordChecklist
          rules={customRules}
          password={value}
          isChecked={crossesWhileEmpty ? value !== '' : isTouched || showError}
          neutralMark={crossesWhileEmpty ? 'cha' : 'gou'}
          showStrength={showValidation}
        />
      )}
    </View>
  );
}
