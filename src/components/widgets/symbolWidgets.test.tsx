/*
 * Checks the strip of symbol types and the symbol icon as rendered. The strip is tested for where
 * it scrolls and which counts it shows, the icon for the order in which its sources are tried. The
 * icon reads its list from the app's store, so that test fills the store before it renders.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image, ScrollView } from 'react-native';

import { store } from '@/store';
import { setSymbolSvgList } from '@/store/slice/SymbolAssetSlice';
import { TestRoot } from '@/testing/TestRoot';

import { SymbolIcon } from './SymbolIcon';
import { SymbolTypeTabBar } from './SymbolTypeTabBar';

test('the chosen type stands in the middle of the strip, as far as it scrolls', () => {
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo');
  const tabs = Array.from({ length: 10 }, (_, index) => ({
    id: index + 1,
    title: `Type ${index}`,
  }));
  const onTabChange = jest.fn();
  const strip = (activeTab: number) => (
    <SymbolTypeTabBar tabs={tabs} activeTab={activeTab} onTabChange={onTabChange} />
  );
  render(strip(0));
  const layout = (width: number) => ({ nativeEvent: { layout: { width } } });
  // No real layout happens in the test renderer, so the widths are reported by hand: 300 for the
  // strip, then 50, 51, 52 and so on for the tabs.
  fireEvent(screen.UNSAFE_getByType(ScrollView), 'layout', layout(300));
  screen.getAllByRole('tab').forEach((tab, index) => fireEvent(tab, 'layout', layout(50 + index)));

  fireEvent.press(screen.getByText('Type 8'));
  expect(onTabChange).toHaveBeenCalledWith(8);
  // A press only reports the index. The strip scrolls once the parent passes it back as
  // `activeTab`.
  screen.rerender(strip(8));
  // 428 points of tabs stand before it, and it is 58 wide.
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 428 - 150 + 29, animated: true });
  // The middle of the first tab is at 25, and 25 - 150 is below 0, so the target is held at 0.
  screen.rerender(strip(0));
  expect(scrollTo).toHaveBeenLastCalledWith({ x: 0, animated: true });
});

test('counts show from 1, and up to 99', () => {
  const tabs = [0, 99, 100].map((count, id) => ({ id, title: `Type ${id}`, count }));
  render(<SymbolTypeTabBar tabs={tabs} activeTab={0} onTabChange={() => {}} isShowCount />);
  expect(screen.queryByText('0')).toBeNull();
  screen.getByText('99');
  screen.getByText('99+');
});

test('the icon of a symbol is the listed one, then that of the record, then a letter', () => {
  const icon = (name: string) => ({ svg_png: `${name}-1.png`, svgb_png: `${name}-2.png` });
  store.dispatch(setSymbolSvgList([{ symbol: 'EURUSD', ...icon('listed') }]));
  // Gathers the addresses of the pictures and then the texts, so one list tells which form is
  // shown. Hidden elements are included because the icon is `aria-hidden`.
  const shown = () => [
    ...screen.UNSAFE_queryAllByType(Image).map(({ props }) => props.source.uri),
    ...screen
      .queryAllByText(/./, { includeHiddenElements: true })
      .map(({ props }) => props.children),
  ];
  render(<SymbolIcon symbol="EURUSD" svg={icon('own')} />, { wrapper: TestRoot });
  // Sorted because the second picture is rendered before the first.
  expect(shown().sort()).toEqual(['listed-1.png', 'listed-2.png']);
  screen.rerender(<SymbolIcon symbol="GBPUSD" svg={icon('own')} />);
  expect(shown().sort()).toEqual(['own-1.png', 'own-2.png']);
  screen.rerender(<SymbolIcon symbol="GBPUSD" svg="" />);
  expect(shown()).toEqual(['G']);
  // A symbol may be a number, which is turned into a string before its first character is taken.
  screen.rerender(<SymbolIcon symbol={700} />);
  expect(shown()).toEqual(['7']);
});
