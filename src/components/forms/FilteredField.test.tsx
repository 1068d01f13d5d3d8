import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';

import { FilteredField } from './FilteredField';

const send = jest.fn();

function Name() {
  const [name, setName] = useState('Li');
  send(name);
  const accept = (typed: string) => (/^[A-Za-z \u4E00-\u9FA5]*$/.test(typed) ? typed : name);
  return <FilteredField placeholder="Name" value={name} onChangeText={setName} filter={accept} />;
}

test.each([
  ['Pinyin', ['Lin', 'Lini', 'Lini\u2006h', 'Lini\u2006hao'], 'Lini hao'],
  ['the nine-key pad', ['Li\u278F', 'Li\u278F\u278D'], 'Li'],
  ['Zhuyin', ['Li\u310B', 'Li\u310B\u3127\u02C7'], 'Li'],
])('%s can be composed, and its signs are not sent', (_, steps, sent) => {
  render(<Name />);
  const field = screen.getByPlaceholderText('Name');
  const type = (text: string) => {
    fireEvent.changeText(field, text);
    return field.props.value;
  };
  // An iPhone ends the composing once its field shows another text.
  expect(steps.map(type)).toEqual(steps);
  expect(send).toHaveBeenLastCalledWith(sent);
  expect(type('Li你好')).toBe('Li你好');
  expect(send).toHaveBeenLastCalledWith('Li你好');

  // Who leaves the field meanwhile sees what counts.
  type('Li你好\u278F');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('Li你好');
});

test('a refused sign leaves the caret where it was typed', async () => {
  render(<Name />);
  const field = screen.getByPlaceholderText('Name');
  fireEvent.changeText(field, 'L1i');
  await waitFor(() => expect(field.props.selection).toEqual({ start: 1, end: 1 }));
  expect(field.props.value).toBe('Li');
});
