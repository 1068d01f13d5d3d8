import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';

import { SignalType } from '../../pieces/publish/SignalType';

/** Who can find a signal, in the words of both forms. */
export function SmartSignalType(
  choice: Pick<ComponentProps<typeof SignalType>, 'value' | 'onChange'>,
) {
  const { t } = useTranslation('qelRelease');
  const textsOf = (type: 'social' | 'private') => ({
    label: t(`stepTwoForm.signalType.${type}`),
    text: t(`signalInfo.descriptions.${type}`),
  });
  return (
    <SignalType
      title={t('stepTwoForm.titles.signalType')}
      texts={{ social: textsOf('social'), private: textsOf('private') }}
      {...choice}
    />
  );
}
