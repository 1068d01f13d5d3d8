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

test('the active tab stands in the middle of the strip, pressed or chosen by the screen', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo' as never) as jest.SpyInstance;
  const onTabChange = jest.fn();
  const bar = (activeTab: number) => (
    <ScrollableTabBar tabs={tabs} activeTab={activeTab} onTabChange={onTabChange} />
  );
  render(bar(2));
  screen.getAllByRole('tab').forEach((tab) => fireEvent(tab, 'layout', layout(100)));
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout(200));
  expect(scrollTo.mock.lastCall[0].x).toBe(150);

  fireEvent.press(screen.getAllByRole('tab')[3]!);
  expect(onTabChange.mock.calls).toEqual([[3]]);
  expect(scrollTo.mock.lastCall[0].x).toBe(250);

  screen.rerender(bar(0));
  expect(scrollTo.mock.lastCall[0].x).toBe(0);
});

test('badges show counts from the least one on, and the active tab its content', () => {
  const bar = { tabs, activeTab: 1, onTabChange: jest.fn() };
  const badges = () => screen.getAllByText(/^\d+\+?$/).map((badge) => badge.props.children);
  render(<ScrollableTabBar {...bar} isShowCount />);
  expect(badges()).toEqual(['99+', 99]);
  screen.getByText('Content 1');

  screen.rerender(<ScrollableTabBar {...bar} isShowCount leastCount={0} />);
  expect(badges()).toEqual([0, '99+', 99]);

  screen.rerender(<ScrollableTabBar {...bar} isShowComponent={false} />);
  expect(screen.queryByText(/^(Content|\d)/)).toBeNull();
});

test('a glyph behind the title is named', () => {
  const glyph = { name: 'kyc_fail', className: 'text-error-500', label: 'Rejected' } as const;
  const steps = [{ key: 'identity', title: 'Identity', glyph }];
  render(<ScrollableTabBar tabs={steps} activeTab={0} onTabChange={() => {}} />);
  screen.getByRole('tab', { name: 'Identity Rejected' });
});
