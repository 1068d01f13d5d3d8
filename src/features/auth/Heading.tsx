import { Text } from 'react-native';

export const Heading = ({ children }: { children: string }) => (
  <Text role="heading" className="mb-2 text-lg font-semibold text-text-900">
    {children}
  </Text>
);
