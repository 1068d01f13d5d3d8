import { useState, type ComponentProps } from 'react';
import { Pressable, Text } from 'react-native';

import { Card } from '@/components/widgets/Card';

import { TextModal } from '../detail/TextModal';
import { TranslationToggleButton } from '../detail/TranslationToggleButton';
import { useTranslated } from '../detail/useTranslated';

interface IntroductionProps extends Pick<ComponentProps<typeof TextModal>, 'titleType'> {
  title: string;
  record: Parameters<typeof useTranslated>[0];
  /** The text's fields, the best one first. */
  translated: readonly (string | null | undefined)[];
  written: readonly (string | null | undefined)[];
}

/** What the publisher says of a product. */
export function Introduction({ title, titleType, record, translated, written }: IntroductionProps) {
  const { translation, read } = useTranslated(record);
  const [isOpen, setOpen] = useState(false);
  const text = read(translated, written);
  return (
    <Card className="items-start gap-1.5">
      <Text className="text-xs text-text-500">{title}</Text>
      <Pressable role="button" onPress={() => setOpen(true)} className="active:opacity-70">
        <Text numberOfLines={4} className="text-sm text-text-950">
          {text}
        </Text>
      </Pressable>
      {translation.canToggle && (
        <TranslationToggleButton
          showOriginal={translation.showOriginal}
          onPress={translation.toggle}
        />
      )}
      <TextModal isOpen={isOpen} onClose={() => setOpen(false)} text={text} titleType={titleType} />
    </Card>
  );
}
