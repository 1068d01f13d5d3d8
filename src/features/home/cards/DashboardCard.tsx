import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { cn } from '@/components/ui/cn';

interface DashboardCardProps {
  title: string;
  hasLargeTitle: boolean;
  text: string;
  buttonText: string;
  onPress: () => void;
  children?: ReactNode;
}

/** One step, why it matters, and the button that leads there. A long text scrolls. */
export const DashboardCard = ({
  title,
  hasLargeTitle,
  text,
  buttonText,
  onPress,
  children,
}: DashboardCardProps) => (
  <View className="flex-1 flex-row items-center gap-3 rounded-lg bg-primary-50 px-3 py-1">
    <View className="h-full flex-1 justify-center">
      <Text
        numberOfLines={1}
        className={cn('font-semibold text-text-950', hasLargeTitle ? 'text-base' : 'text-sm')}
      >
        {title}
      </Text>
      {/* Browsers let no class change how scroll views grow. */}
      <ScrollView nestedScrollEnabled className="mt-0.5" style={{ flexGrow: 0 }}>
        <Text className="text-xs leading-4 text-text-700">{text}</Text>
        {children}
      </ScrollView>
    </View>
    <Button className="h-8 max-w-[40%] px-3" hitSlop={8} onPress={onPress}>
      <ButtonText className="text-xs">{buttonText}</ButtonText>
    </Button>
  </View>
);
