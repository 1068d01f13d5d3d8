import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';

import type { PasswordRule } from './passwordRules';

interface PasswordChecklistProps {
  rules: readonly PasswordRule[];
  password: string;
  /** False leaves the marks neutral. */
  isChecked: boolean;
  neutralMark: 'gou' | 'cha';
  /** Frames the list and sets a bar above it that fills with the rules kept. */
  showStrength: boolean;
}

export function PasswordChecklist({
  rules,
  password,
  isChecked,
  neutralMark,
  showStrength,
}: PasswordChecklistProps) {
  const { t } = useTranslation(['register', 'login']);
  const kept = rules.filter(({ regex }) => password !== '' && regex.test(password));
  return (
    <>
      {showStrength && (
        <View aria-hidden className="mt-3 flex-row gap-1">
          {[1, 2, 3].map((part) => (
            <View
              key={part}
              className={cn(
                'h-1 flex-1 rounded-full',
                kept.length >= part ? 'bg-success-500' : 'bg-border-100',
              )}
            />
          ))}
        </View>
      )}
      <View className={cn('mt-2 gap-2', showStrength && 'rounded-md bg-primary-50 px-4 py-3')}>
        {rules.map((rule) => {
          const isKept = kept.includes(rule);
          const color = isKept ? 'text-success-500' : 'text-error-500';
          const mark = isKept ? 'gou' : 'cha';
          return (
            <View
              key={rule.id}
              accessible
              tabIndex={-1}
              role="checkbox"
              aria-checked={isKept}
              className="flex-row items-center gap-2"
            >
              <Icon
                name={isChecked ? mark : neutralMark}
                size={16}
                className={isChecked ? color : 'text-text-400'}
              />
              <Text className={cn('shrink text-sm', isChecked ? color : 'text-text-500')}>
                {t(rule.label)}
              </Text>
            </View>
          );
        })}
      </View>
    </>
  );
}
