import { PhoneInput } from '@/components/forms/PhoneInput';

import { fieldPrompt } from '../fieldChecks';
import { isPhoneNumber } from '../formValues';

import { boxOf, type StepInputProps } from './inputProps';
import { LineInput } from './TextInputs';

/** A number with the dial code of its country, or one text where the server keeps it so. */
export function PhoneNumberInput(props: StepInputProps) {
  const { item, value: phone, onChange, error } = props;
  if (!isPhoneNumber(phone)) return <LineInput {...props} />;
  return (
    <PhoneInput
      value={phone.digits}
      onChangeText={(digits) => onChange({ ...phone, digits })}
      selectedCountry={phone.country}
      onCountryChange={(country) => {
        // The picker also tells the name in a new language.
        if (country.short !== phone.country?.short) onChange({ ...phone, country });
      }}
      // Reported like a choice, a default would be sent for one.
      enableDefaultSelection={false}
      placeholder={fieldPrompt(item)}
      aria-label={item.title}
      className={boxOf(error)}
    />
  );
}
