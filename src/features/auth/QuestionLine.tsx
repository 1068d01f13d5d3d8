import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { LinkText } from './LinkText';

interface QuestionLineProps {
  question: string;
  link: string;
  onPress: () => void;
  className: string;
}

/** A question and the way for whoever says yes, in the order in which the language is read. */
export function QuestionLine({ question, link, onPress, className }: QuestionLineProps) {
  const { i18n } = useTranslation();
  return (
    <View
      className={cn('flex-row flex-wrap items-center justify-center gap-1', className)}
      style={{ direction: i18n.dir() }}
    >
      <Text className="text-sm text-text-500">{question}</Text>
      <LinkText onPress={onPress}>{link}</LinkText>
    </View>
  );
}
