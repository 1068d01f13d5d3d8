import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { useColors } from '@/components/theme/ColorMode';
import { Button, ButtonText } from '@/components/ui/Button';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { useTextLines } from '@/components/widgets/textLines';

interface ExpandableSignalNameProps {
  name: string;
  className?: string;
  maxLines?: number;
}

/** A name over a picture. Where it has no room, a press shows the whole of it. */
export function ExpandableSignalName({
  name,
  className = 'text-sm text-text-label-white',
  maxLines = 1,
}: ExpandableSignalNameProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const [isOpen, setOpen] = useState(false);
  const [lines, measuredProps] = useTextLines();
  const isCut = lines.length > maxLines;
  const shown = name || '-';
  return (
    <View className="w-full max-w-[240px] items-start">
      {/* What is cut does not tell how long it would be. */}
      <View aria-hidden pointerEvents="none" className="absolute inset-x-0 top-0 opacity-0">
        <Text className={className} {...measuredProps}>
          {shown}
        </Text>
      </View>
      <Pressable
        role={isCut ? 'button' : undefined}
        disabled={!isCut}
        hitSlop={10}
        onPress={() => setOpen(true)}
        className="max-w-full active:opacity-70"
      >
        <Text numberOfLines={maxLines} className={className}>
          {shown}
        </Text>
        {isCut && <DashedDivider color={colors.textLabelWhite} />}
      </Pressable>
      <CustomActionsheet isOpen={isOpen} onClose={() => setOpen(false)} title={t('fullSignalName')}>
        <View className="gap-4 py-3">
          <Text className="rounded-lg bg-background-50 p-3 text-xs text-text-900">{shown}</Text>
          <Button onPress={() => setOpen(false)}>
            <ButtonText>{t('gotIt')}</ButtonText>
          </Button>
        </View>
      </CustomActionsheet>
    </View>
  );
}
