/*
 * Shows a titled field whose body follows the load state of its options: a retry button after a
 * failure, otherwise a select that also shows the loading state. The props not named in the
 * signature (options, value, disabled) go on to the select as they are, and a choice comes back to
 * the parent as the bare id.
 */
import { useTranslation } from 'react-i18next';

import { boxClass, Field } from '@/components/forms/Field';
import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';
import type { FieldError } from '@/components/forms/useFieldErrors';
import type { Loaded } from '@/components/lists/useLoaded';
import type { Id } from '@/core/api/shapes';
import type { WorkOrderOption } from '@/core/api/workOrderApi';

interface ConfiguredSelectProps {
  title: string;
  /** Where the options come from. */
  config: Pick<Loaded<unknown>, 'status' | 'reload'>;
  /**
   * Separate from config: the caller derives this list, and the component reads only the status
   * and reload from config.
   */
  options: readonly WorkOrderOption[];
  value: Id;
  error?: FieldError;
  disabled: boolean;
  onChange: (value: Id) => void;
}

/** Picks one of the options that the server has set up for work orders. */
export function ConfiguredSelect({
  title,
  config: { status, reload },
  error,
  onChange,
  ...select
}: ConfiguredSelectProps) {
  const { t } = useTranslation('workOrderCenter');
  return (
    <Field title={title} error={error}>
      {status === 'failed' ? (
        <RetryButton onPress={reload} />
      ) : (
        <Select
          {...select}
          title={title}
          placeholder={t('new.select')}
          loading={status === 'loading'}
          triggerClassName={boxClass(error)}
          onChange={({ value }) => onChange(value)}
        />
      )}
    </Field>
  );
}
