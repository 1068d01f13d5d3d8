import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';

import { ScrollableTabBar } from './ScrollableTabBar';
import { estimateTabTitleWidth, splitTabTitleSegments } from './TabLabel';

test.each([
  ['Positions', 90, ['Positions']],
  ['持仓', 44, ['持仓']],
  ['MT5 持仓', 73, ['MT5 ', '持仓']],
  ['', 16, ['']],
])('the title %j has room for %d points and is drawn as %j', (title, width, segments) => {
  expect(estimateTabTitleWidth(title)).toBe(width);
  expect(splitTabTitleSegments(title)).toEqual(segments);
});

const tabs = [0, 100, 99, -1].map((count, index) => ({
  key: `tab${index}`,
  title: `Tab ${index}`,
  count,
  component: <Text>{`Content ${index}`}</Text>,
}));
const layout = (width: number) => ({ nativeEvent: { layout: { width } } });

test('a pressed tab is reported and brought to the middle of the strip', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo' as never) as jest.SpyInstance;
  const onTabChange = jest.fn();
  render(<ScrollableTabBar tabs={tabs} activeTab={0} onTabChange={onTabChange} />);
  const press = (index: number) => fireEvent.press(screen.getAllByRole('tab')[index]!);

  press(2);
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout(200));
  screen.getAllByRole('tab').forEach((tab) => fireEvent(tab, 'layout', layout(100)));
  press(0);
  press(3);
  expect(onTabChange.mock.calls).toEqual([[2], [0], [3]]);
  expect(scrollTo.mock.calls.map(([{ x }]) => x)).toEqual([0, 0, 250]);
});

test('badges show counts above 0, and the active tab its content', () => {
  const bar = { tabs, activeTab: 1, onTabChange: jest.fn() };
  render(<ScrollableTabBar {...bar} isShowCount />);
  const badges = screen.getAllByText(/^\d+\+?$/).map((badge) => badge.props.children);
  expect(badges).toEqual(['99+', 99]);
  screen.getByText('Content 1');

  screen.rerender(<ScrollableTabBar {...bar} isShowComponent={false} />);
  expect(screen.queryByText(/^(Content|\d)/)).toBeNull();
});
