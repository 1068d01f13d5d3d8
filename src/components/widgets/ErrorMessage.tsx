import { Text, type StyleProp, type TextStyle } from 'react-native';

import { useAnnouncement } from '@/components/hooks/useAnnouncement';

interface ErrorMessageProps {
  error?: string;
  style?: StyleProp<TextStyle>;
}

/** The error line under a form field. */
export function ErrorMessage({ error, style }: ErrorMessageProps) {
  useAnnouncement(error);
  if (!error) return null;
  return (
    <Text
      accessibilityLiveRegion="polite"
      className="mt-[4px] text-[12px] leading-[16px] text-error-500"
      style={style}
    >
      {error}
    </Text>
  );
}
