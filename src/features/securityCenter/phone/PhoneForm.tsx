/*
 * Builds a full number from a country and typed digits, and hands it to `PhoneCode` with the ways
 * to request and submit a code. `isReady` guards both, so neither happens with an empty field. The
 * number is also the key of `PhoneCode`: changing a digit or the dial code mounts it afresh and
 * drops a code typed for the previous number.
 */
import { useState } from 'react';

import { boxClass, Field } from '@/components/forms/Field';
import { PhoneInput } from '@/components/forms/PhoneInput';
import { useFieldErrors } from '@/components/forms/useFieldErrors';
import type { PassageHeaders, PhoneNumber, verificationPhone } from '@/core/api/securityApi';
import { countryList, findCountryByTel } from '@/core/countries/countryList';
import type { Country } from '@/core/types';
import { memberShows, useSettling } from '@/shared/changes/useSettling';

import { PhoneCode } from './PhoneCode';
import { sendPhoneCode } from './sendPhoneCode';

interface PhoneFormProps {
  title: string;
  /** Also what is wrong with an empty field. */
  placeholder: string;
  /** The dial code to begin with, without "+". */
  defaultTel?: string;
  headers?: PassageHeaders;
  sentBy: 'lastDigit' | 'button';
  /** Gives the member this number. */
  accept: (proof: Parameters<typeof verificationPhone>[0]) => Promise<unknown>;
  onClose: () => void;
}

/** A new phone number, and the code that shows whose it is. */
export function PhoneForm({
  title,
  placeholder,
  defaultTel = '86',
  headers,
  sentBy,
  accept,
  onClose,
}: PhoneFormProps) {
  // Undefined until the member picks a country, so that `defaultTel` decides up to then.
  const [chosen, setCountry] = useState<Country>();
  const [digits, setDigits] = useState('');
  const { errors, show } = useFieldErrors<'phone'>();
  const settle = useSettling();
  // The member's choice wins, then the default dial code; the first country is the fallback when
  // the code matches none.
  const country = chosen ?? findCountryByTel(defaultTel) ?? countryList[0];
  const d_code = `+${country?.tel}`;
  // `phone` carries the dial code too: tel 86 with digits 555 gives "+86555", next to a `d_code`
  // of "+86".
  const number: PhoneNumber = { phone: d_code + digits, d_code };

  function isReady(): boolean {
    // Passing undefined clears an error that is still showing.
    show('phone', digits ? undefined : placeholder);
    return digits !== '';
  }

  return (
    <>
      <Field title={title} error={errors.phone} fieldClassName="mb-0">
        <PhoneInput
          value={digits}
          onChangeText={(digits) => {
            setDigits(digits);
            // Typing takes the error away until the next check.
            show('phone');
          }}
          aria-label={title}
          selectedCountry={country}
          onCountryChange={setCountry}
          placeholder={placeholder}
          className={boxClass(errors.phone)}
        />
      </Field>
      <PhoneCode
        // A code belongs to one number.
        key={number.phone}
        sentBy={sentBy}
        accept={(phone_code) =>
          settle(
            accept({ ...number, phone_code }),
            memberShows(({ phone }) => phone === number.phone),
          )
        }
        isReady={isReady}
        onSendCode={() => isReady() && sendPhoneCode(number, headers)}
        onClose={onClose}
      />
    </>
  );
}
