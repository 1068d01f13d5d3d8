import { boxClass } from '@/components/forms/Field';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { cn } from '@/components/ui/cn';
import type { KycField } from '@/core/api/identityApi';

import type { FormValue } from '../formValues';
import type { FormAccess } from '../useStepValues';

/** What an input of a step's form is given. */
export interface StepInputProps {
  form: FormAccess;
  item: KycField;
  /** The key of the value; a shareholder's differs from the field's. */
  name: string;
  value: FormValue;
  onChange: (value: FormValue) => void;
  error?: FieldError;
  isShareholder: boolean;
}

/** The box of an input: all of a step are equally high. */
export const boxOf = (error?: FieldError): string => cn('h-10 min-h-10', boxClass(error));
