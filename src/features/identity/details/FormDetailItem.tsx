import { useTranslation } from 'react-i18next';

import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { ImageGallery } from '@/components/media/ImageGallery';
import { FormSection } from '@/components/page/FormSection';
import type { KycField } from '@/core/api/identityApi';

import { asksFor } from '../fieldMeaning';
import { readonlyCountry } from '../form/countryFields';
import { CheckboxGroup } from '../form/inputs/CheckboxGroup';
import { optionsOf, readChoices } from '../form/inputs/choices';
import { LONG_TERM } from '../form/inputs/dateChoice';
import {
  isDetailAddressField,
  parseImagePathsFromKycValue,
  savedContent,
  type StepSources,
} from '../stepFields';

import { ReadonlyText } from './ReadonlyText';
import { ShareholderDetails } from './ShareholderDetails';

interface FormDetailItemProps {
  item: KycField;
  sources: StepSources;
}

/** One field of a step that was handed in. */
export function FormDetailItem({ item, sources }: FormDetailItemProps) {
  const { t } = useTranslation('kyc');
  const { title, field, type } = item;
  const saved = savedContent(sources.steps[sources.index])[field];
  const text = typeof saved === 'string' || typeof saved === 'number' ? String(saved) : '';

  switch (type) {
    case 'image':
    case 'file': {
      const paths = parseImagePathsFromKycValue(saved);
      if (paths.length === 0) return <ReadonlyText title={title} text="" />;
      return (
        <FormSection title={title}>
          <ImageGallery imageList={paths.join(',')} />
        </FormSection>
      );
    }
    case 'radio':
      return (
        <FormSection title={title}>
          <RadioInlineGroup direction="vertical" options={optionsOf(item, [text])} value={text} />
        </FormSection>
      );
    case 'checkbox': {
      const chosen = readChoices(saved, item);
      return (
        <FormSection title={title}>
          <CheckboxGroup options={optionsOf(item, chosen)} value={chosen} />
        </FormSection>
      );
    }
    case 'stockholder':
      return <ShareholderDetails sources={sources} />;
    case 'percent':
      return <ReadonlyText title={title} text={text} unit="%" />;
    case 'country':
      return <ReadonlyText title={title} text={readonlyCountry(item, sources)} />;
    default: {
      const isLongTerm = asksFor(field, 'documentExpiry') && text === LONG_TERM;
      const isMultiline = type === 'textarea' || isDetailAddressField(field) || /\r|\n/.test(text);
      return (
        <ReadonlyText
          title={title}
          text={isLongTerm ? t('archive.longTime') : text}
          isMultiline={isMultiline}
        />
      );
    }
  }
}
