import { useTranslation } from 'react-i18next';

import { Field } from '@/components/forms/Field';
import type { PickerOption } from '@/components/forms/picker/options';
import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';
import type { FieldError } from '@/components/forms/useFieldErrors';

import type { Choice } from './useOpeningChoices';

interface ChoiceFieldProps<Option extends PickerOption> {
  label: string;
  /** Heads the list of options. */
  title: string;
  choice: Choice<Option>;
  error?: FieldError;
}

/** A question with a list of answers from the server, which can be asked for again. */
export function ChoiceField<Option extends PickerOption>({
  label,
  title,
  choice: { options, chosen, status, reload, pick },
  error,
}: ChoiceFieldProps<Option>) {
  const { t } = useTranslation('externalCreateAccount');
  return (
    <Field title={label} error={chosen ? undefined : error}>
      {status === 'failed' && options.length === 0 ? (
        <RetryButton onPress={reload} />
      ) : (
        <Select
          options={options}
          value={chosen?.value ?? null}
          title={title}
          placeholder={t('phSelect')}
          loading={status === 'loading'}
          disabled={options.length === 0}
          onChange={pick}
        />
      )}
    </Field>
  );
}
