import { useEffect, useState } from 'react';

import { i18n } from '@/core/i18n';

/** What is wrong with the fields of a form. */
export type FieldErrors<Field extends string> = Partial<Record<Field, string>>;

/** The message under a field; a new one each time, so that the field notices when it is told again. */
export interface FieldError {
  text: string;
}

/** Holds the messages of a form until their field is used again. They go when the language changes. */
export function useFieldErrors<Field extends string>() {
  const [errors, setErrors] = useState<Partial<Record<Field, FieldError>>>({});

  useEffect(() => {
    const clear = () => setErrors({});
    i18n.on('languageChanged', clear);
    return () => i18n.off('languageChanged', clear);
  }, []);

  return {
    errors,
    /** Without a message the field loses its own. */
    show: (field: Field, message?: string) =>
      setErrors((errors) => ({ ...errors, [field]: message ? { text: message } : undefined })),
    /** Shows these in place of the earlier ones, and tells whether there are none. */
    showAll(found: FieldErrors<Field>): boolean {
      const messages = Object.entries<string | undefined>(found).filter(([, text]) => text);
      setErrors(
        Object.fromEntries(messages.map(([field, text]) => [field, { text }])) as typeof errors,
      );
      return messages.length === 0;
    },
    clear: (fields: readonly Field[]) =>
      setErrors((errors) =>
        fields.some((field) => errors[field])
          ? { ...errors, ...Object.fromEntries(fields.map((field) => [field, undefined])) }
          : errors,
      ),
  };
}
