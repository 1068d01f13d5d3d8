import { fireEvent, render, screen } from '@testing-library/react-native';

import { Search } from './Search';

test('typing and a new value both replace the text; a value that is no longer given does not', () => {
  const onChangeText = jest.fn();
  const text = () => screen.getByPlaceholderText('请输入').props.value;

  render(<Search value="ab" onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByPlaceholderText('请输入'), 'abx');
  expect([text(), onChangeText.mock.calls]).toEqual(['abx', [['abx']]]);

  screen.rerender(<Search value="abc" />);
  expect(text()).toBe('abc');
  screen.rerender(<Search />);
  expect(text()).toBe('abc');
  screen.rerender(<Search value="" />);
  expect(text()).toBe('');
});
