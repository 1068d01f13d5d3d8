/*
 * Shows a handed-in step read-only, leaving the layout of its sections to StepSections and the
 * drawing of each field to FormDetailItem.
 */
import { View } from 'react-native';

import { documentOf, savedContent, type StepSources } from '../stepFields';
import { StepSections } from '../StepSections';

import { FormDetailItem } from './FormDetailItem';

/** What the member has handed in for the step in front. */
export function StepDetails({ sources }: { sources: StepSources }) {
  const step = sources.steps[sources.index];
  // A saved document address wins over the offered one; a missing or empty one falls back to
  // documentOf.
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
