import { Text, View } from 'react-native';

import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';

import { categoryKey, type CommissionSymbolCategory } from './categories';

interface CategoryColumnProps {
  categories: readonly CommissionSymbolCategory[];
  active: CommissionSymbolCategory | undefined;
  onPress: (key: string) => void;
}

export const CategoryColumn = ({ categories, active, onPress }: CategoryColumnProps) => (
  <View className="w-[100px] bg-background-50">
    <SheetScrollView role="tablist">
      {categories.map((category) => {
        const isActive = category === active;
        return (
          <ChoicePressable
            key={categoryKey(category)}
            role="tab"
            aria-selected={isActive}
            onPress={() => onPress(categoryKey(category))}
            className={cn('min-h-12 justify-center px-3 py-2', isActive && 'bg-background-0')}
          >
            <Text
              className={cn(
                'text-sm',
                isActive ? 'font-semibold text-primary-600' : 'text-text-700',
              )}
            >
              {category.name}
            </Text>
          </ChoicePressable>
        );
      })}
    </SheetScrollView>
  </View>
);
