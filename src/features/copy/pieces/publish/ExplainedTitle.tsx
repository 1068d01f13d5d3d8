import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';

interface ExplainedTitleProps {
  title: string;
  /** Stands over the explanation in place of the title. */
  heading?: string;
  points: readonly { label?: string; text: string }[];
}

/** The title of a choice, which tells on demand what it means. */
export function ExplainedTitle({ title, heading = title, points }: ExplainedTitleProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        hitSlop={12}
        onPress={() => setOpen(true)}
        className="shrink flex-row items-center gap-1 active:opacity-70"
      >
        <Text className="shrink text-sm font-medium text-text-950">{title}</Text>
        <Icon name="kyc_tips" size={14} className="text-text-500" />
      </Pressable>
      <CustomActionsheet isOpen={isOpen} onClose={() => setOpen(false)} title={heading}>
        <SheetScrollView contentContainerClassName="gap-4 py-3">
          {points.map(({ label, text }) => (
            <View key={text} className="gap-1">
              {label && <Text className="text-sm font-semibold text-text-950">{`${label}:`}</Text>}
              <Text className="text-sm text-text-700">{text}</Text>
            </View>
          ))}
        </SheetScrollView>
      </CustomActionsheet>
    </>
  );
}
