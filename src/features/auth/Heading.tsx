import { Text } from 'react-native';

export const Heading = ({ children }: { children: string }) => (
  <Text role="heading" className="mb-3 text-lg font-semibold text-text-900">
    {children}
  </Text>
);
