import { useEffect, useState } from 'react';

import { i18n } from '@/core/i18n';

/** The message under each field of a form. */
export type FieldErrors<Field extends string> = Partial<Record<Field, string>>;

/** Holds the messages of a form until their field is used again. They go when the language changes. */
export function useFieldErrors<Field extends string>() {
  const [errors, setErrors] = useState<FieldErrors<Field>>({});

  useEffect(() => {
    const clear = () => setErrors({});
    i18n.on('languageChanged', clear);
    return () => i18n.off('languageChanged', clear);
  }, []);

  const show = (field: Field, message?: string) =>
    setErrors((errors) => ({ ...errors, [field]: message }));

  return {
    errors,
    show,
    /** Shows these in place of the earlier ones, and tells whether there are none. */
    check(found: FieldErrors<Field>): boolean {
      setErrors(found);
      return Object.values(found).every((message) => !message);
    },
    clear: (field: Field) => show(field),
  };
}
