import type { ReactNode } from 'react';
import { Text, View } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { KycField, KycSection, KycStepForm } from '@/core/api/identityApi';

import { AgreementCard } from './AgreementCard';
import { statusOf } from './kycStatus';
import { documentOf, isAgreement, LEGAL_PERSON, sectionsOf } from './stepFields';

interface StepSectionsProps {
  step: KycStepForm | undefined;
  renderField: (item: KycField) => ReactNode;
  /** The document of an agreement; without it the one that is offered. */
  documentAt?: (item: KycField) => string;
}

/** The sections of a step: the fields of each in one card, then a card for each agreement. */
export const StepSections = ({ step, renderField, documentAt = documentOf }: StepSectionsProps) =>
  sectionsOf(step).map((section, index) => {
    const items = section.child;
    const fields = items.filter((item) => !isAgreement(item));
    return (
      <View key={index} className="gap-3">
        {fields.length > 0 && (
          <SectionCard section={section}>{fields.map(renderField)}</SectionCard>
        )}
        {items.filter(isAgreement).map((item, position) => (
          <AgreementCard
            key={item.field || position}
            title={item.title || (section.type_name ?? '')}
            url={documentAt(item)}
            status={statusOf(step)}
          />
        ))}
      </View>
    );
  });

interface SectionCardProps {
  section: KycSection;
  children: ReactNode;
}

const SectionCard = ({ section: { type_name, type_desc }, children }: SectionCardProps) => (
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
