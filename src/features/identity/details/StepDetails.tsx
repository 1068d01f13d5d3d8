import { View } from 'react-native';

import type { KycStepForm } from '@/core/api/identityApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserInfo } from '@/store/slice/AuthSlice';

import { useCountries } from '../form/useCountries';
import { documentOf, savedContent } from '../stepFields';
import { StepSections } from '../StepSections';

import { FormDetailItem } from './FormDetailItem';

interface StepDetailsProps {
  steps: KycStepForm[];
  index: number;
}

/** What the member has handed in for a step. */
export function StepDetails({ steps, index }: StepDetailsProps) {
  const { countries } = useCountries();
  const userCountry = useAppSelector(selectUserInfo)?.country;
  const sources = { steps, index, countries, userCountry };
  const step = steps[index];
  const content = savedContent(step);
  return (
    <View key={step?.id} className="gap-3">
      <StepSections
        step={step}
        renderField={(item) => <FormDetailItem key={item.field} item={item} sources={sources} />}
        documentAt={(item) => String(content[item.field] || documentOf(item))}
      />
    </View>
  );
}
