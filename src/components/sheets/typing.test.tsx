import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useLayoutEffect, useState } from 'react';
import { View, type TextInputProps } from 'react-native';

import { Input, InputField } from '@/components/ui/Input';

import { CustomActionsheet } from './CustomActionsheet';
import { AppPortalProvider } from './portals';

const mockGiven: string[] = [];

/** Draws itself again when its text changes, as the phone's field does, and then shows what it is given. */
function MockField(props: TextInputProps) {
  const [, setText] = useState('');
  useLayoutEffect(() => void mockGiven.push(props.value ?? ''));
  const onChangeText = (text: string) => {
    props.onChangeText?.(text);
    setText(text);
  };
  return <View {...({ ...props, onChangeText } as object)} />;
}
jest.mock('react-native', () => {
  const actual = jest.requireActual('react-native');
  return new Proxy(actual, {
    get: (_, name) => (name === 'TextInput' ? MockField : actual[name]),
  });
});

function AmountSheet() {
  const [amount, setAmount] = useState('12');
  return (
    <CustomActionsheet isOpen>
      <Input>
        <InputField
          testID="amount"
          value={amount}
          onChangeText={(text) => setAmount(text.replace(/\D/g, ''))}
        />
      </Input>
    </CustomActionsheet>
  );
}

test('a field whose owner stands outside the sheet never falls back to its old text', () => {
  render(<AmountSheet />, { wrapper: AppPortalProvider });
  const type = (text: string) => {
    mockGiven.length = 0;
    act(() => void fireEvent.changeText(screen.getByTestId('amount'), text));
    return [...new Set(mockGiven)];
  };
  expect(type('123')).toEqual(['123']);
  // What the owner refuses goes again.
  expect(type('123x')).toEqual(['123x', '123']);
});
