import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { FilteredField } from './FilteredField';
import { useDecimalText } from './useDecimalText';

const report = jest.fn();

function Amount() {
  const [amount, setAmount] = useState('10');
  const text = useDecimalText({
    value: amount,
    onChangeText(next) {
      setAmount(next);
      report(next);
    },
  });
  return <FilteredField aria-label="Amount" {...text} />;
}

test.each([
  ['1,250.5', '1,250.5', '1250.5'],
  ['1.250,50', '1.250,50', '1250.50'],
  ['1.255', '1.255', '1.25'],
  ['abc', '10', '10'],
  ['', '', ''],
])('typed as %j it shows %j, and counts and stays as %j', (typed, shown, counted) => {
  render(<Amount />);
  const field = screen.getByLabelText('Amount');
  fireEvent.changeText(field, typed);
  expect([field.props.value, report.mock.lastCall?.[0]]).toEqual([shown, counted]);
  fireEvent(field, 'blur');
  expect(field).toHaveProp('value', counted);
});
