import { Pressable, Text } from 'react-native';

interface LinkTextProps {
  onPress: () => void;
  children: string;
}

export const LinkText = ({ onPress, children }: LinkTextProps) => (
  <Pressable role="link" hitSlop={14} onPress={onPress} className="active:opacity-70">
    <Text className="text-sm font-medium text-info-700">{children}</Text>
  </Pressable>
);
