import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import type { AuthMethod } from './steps';

const METHODS = [
  ['third', 'archive.thirdPartyAuth'],
  ['manual', 'archive.manualPlatformAuth'],
] as const;

interface AuthMethodTabsProps {
  method: AuthMethod;
  onChange: (method: AuthMethod) => void;
}

/** Lets a rejected member choose who looks at their documents. */
export function AuthMethodTabs({ method, onChange }: AuthMethodTabsProps) {
  const { t } = useTranslation('kyc');
  return (
    <View role="tablist" className="flex-row gap-3">
      {METHODS.map(([value, title]) => {
        const isChosen = value === method;
        return (
          <ChoicePressable
            key={value}
            role="tab"
            aria-selected={isChosen}
            onPress={() => onChange(value)}
            className="min-h-11 flex-1 items-center justify-between gap-1.5 pt-2 active:opacity-70"
          >
            <Text
              className={cn(
                'text-center text-sm',
                isChosen ? 'font-medium text-info-500' : 'text-text-600',
              )}
            >
              {t(title)}
            </Text>
            <View className={cn('h-0.5 w-6', isChosen && 'bg-info-500')} />
          </ChoicePressable>
        );
      })}
    </View>
  );
}
