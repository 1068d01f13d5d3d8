import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { TextField } from './Field';

function Form(props: Partial<ComponentProps<typeof TextField>>) {
  const [text, setText] = useState('');
  return <TextField title="Text" value={text} onChangeText={setText} {...props} />;
}

test.each<[string, Partial<ComponentProps<typeof TextField>>, string, string]>([
  ['an address', { keyboardType: 'email-address' }, 'ann@a.example ', 'ann@a.example'],
  [
    'the front of an address',
    { keyboardType: 'email-address' },
    ' ann@a.example',
    ' ann@a.example',
  ],
  ['other texts', {}, 'Ann ', 'Ann '],
])('the blank that keyboards put behind a word: %s', (_, props, typed, kept) => {
  render(<Form {...props} />);
  const field = screen.getByLabelText('Text');
  fireEvent.changeText(field, typed);
  expect(field).toHaveProp('value', kept);
});
