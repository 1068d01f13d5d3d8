import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, FlatList } from 'react-native';

import '@/core/i18n';
import { OverlayHost } from '@/components/ui/Overlay';

import { PictureViewer } from './PictureViewer';

const URLS = ['a.png', 'b.png', 'c.png'];

test('the picture on the screen stays there when the phone is turned', () => {
  const window = Dimensions.get('window');
  const { width, height } = window;
  render(
    <OverlayHost>
      <PictureViewer urls={URLS} openAt={0} onClose={() => {}} />
    </OverlayHost>,
  );
  const list = () => screen.UNSAFE_getByType(FlatList);
  const scroll = (x: number, visible: number) =>
    fireEvent.scroll(list(), {
      nativeEvent: {
        contentOffset: { x, y: 0 },
        contentSize: { width: URLS.length * width, height },
        layoutMeasurement: { width: visible, height },
      },
    });
  scroll(2 * width, width);
  screen.getByText('3 / 3');

  // Wider already, it ends before the third picture begins.
  scroll(URLS.length * width - height, height);
  const first = list();
  act(() => Dimensions.set({ window: { ...window, width: height, height: width } }));
  screen.getByText('3 / 3');
  expect(list()).not.toBe(first);
  expect(list().props.initialScrollIndex).toBe(2);
});
