import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { FormSection } from '@/components/page/FormSection';

import { ExplainedTitle } from './ExplainedTitle';

type TypeTexts = Record<'social' | 'private', { label: string; text: string }>;

interface SignalTypeProps {
  title: string;
  texts: TypeTexts;
  /** 1: everybody sees it; 0: it is reached by links alone. */
  value: 0 | 1;
  onChange: (value: 0 | 1) => void;
}

/** Who can find a signal. */
export const SignalType = ({ title, texts, value, onChange }: SignalTypeProps) => (
  <FormSection titleSlot={<ExplainedTitle title={title} points={[texts.social, texts.private]} />}>
    <RadioInlineGroup
      options={[
        { label: texts.social.label, value: 1 },
        { label: texts.private.label, value: 0 },
      ]}
      value={value}
      onChange={onChange}
    />
  </FormSection>
);
