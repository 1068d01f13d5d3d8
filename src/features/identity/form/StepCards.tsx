import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { KycField, KycStepForm } from '@/core/api/identityApi';

import { statusOf } from '../kycStatus';

import { AgreementCard } from './AgreementCard';
import { SectionCard } from './SectionCard';
import { documentOf, isAgreement, sectionsOf } from './stepFields';

interface StepCardsProps {
  step: KycStepForm | undefined;
  renderField: (item: KycField) => ReactNode;
  /** The document of an agreement; without it the one that is offered. */
  documentAt?: (item: KycField) => string;
}

/** The sections of a step: the fields of each in one card, then a card for each agreement. */
export const StepCards = ({ step, renderField, documentAt = documentOf }: StepCardsProps) =>
  sectionsOf(step).map((section, index) => {
    const fields = section.child ?? [];
    const values = fields.filter((item) => !isAgreement(item));
    return (
      <View key={index} className="gap-3">
        {values.length > 0 && (
          <SectionCard section={section}>{values.map(renderField)}</SectionCard>
        )}
        {fields.filter(isAgreement).map((item, position) => (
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
