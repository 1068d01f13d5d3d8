/*
 * Renders a string as a semibold heading that can shrink in a row.
 */
import { Text } from 'react-native';

export const ContactHeading = ({ children }: { children: string }) => (
  <Text role="heading" className="shrink text-base font-semibold text-text-900">
    {children}
  </Text>
);
