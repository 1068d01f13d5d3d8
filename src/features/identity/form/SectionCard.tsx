/*
 * Frames the fields of one section in a card, under its title and description where it has them.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { KycSection } from '@/core/api/identityApi';

import { LEGAL_PERSON } from './stepFields';

interface SectionCardProps {
  section: KycSection;
  children: ReactNode;
}

/**
 * The double negation turns empty texts into false, since React Native takes bare strings only
 * inside Text. A description equal to LEGAL_PERSON stays hidden.
 */
export const SectionCard = ({ section: { type_name, type_desc }, children }: SectionCardProps) => (
  <Card size="sm" className="pb-0">
    {!!type_name && (
      <Text role="heading" className="text-base font-semibold text-text-950">
        {type_name}
      </Text>
    )}
    {!!type_desc && type_desc !== LEGAL_PERSON && (
      <Text className="mt-1 text-xs text-text-500">{type_desc}</Text>
    )}
    <View className="mt-4">{children}</View>
  </Card>
);
