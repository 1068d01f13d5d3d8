import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { countryMark } from '../form/countryFields';
import { shareholderRecords, shareholderTemplate, type StepSources } from '../stepFields';

import { ReadonlyText } from './ReadonlyText';

/** The shareholders as they were handed in. */
export function ShareholderDetails({ sources }: { sources: StepSources }) {
  const { t } = useTranslation('kyc');
  const { steps, index, countries } = sources;
  return shareholderRecords(steps[index]).map((record, position) => (
    <View key={position}>
      <Text className="mb-3 border-b border-border-100 pb-2 text-sm font-semibold text-text-950">
        {`${t('archive.stockholder')} ${position + 1}`}
      </Text>
      {shareholderTemplate(steps).map(({ title, field, type }) => {
        const text = String(record[field] ?? '');
        return (
          <ReadonlyText
            key={field}
            title={title}
            text={field === 'country' ? countryMark(countries, text) : text}
            unit={type === 'percent' ? '%' : undefined}
          />
        );
      })}
    </View>
  ));
}
