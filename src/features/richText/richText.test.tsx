import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { Colors } from '@/components/theme/colors';
import { useAppRoute } from '@/core/navigation/useAppNavigation';
import { WebView, type WebViewProps } from '@/platform/WebView';
import { runSandbox, sandbox } from '@/testing/sandbox';
import { TestRoot } from '@/testing/TestRoot';

import ArticleScreen from './ArticleScreen';
import { buildPicturePage, isPicturePage } from './picturePage';
import RichTextScreen from './RichTextScreen';

jest.mock('@/core/navigation/useAppNavigation', () => ({
  useAppNavigation: () => ({}),
  useAppRoute: jest.fn(),
}));
jest.mock('@/platform/WebView', () => ({ WebView: jest.fn(() => null) }));

runSandbox('perFile');
beforeEach(() => void jest.mocked(WebView).mockClear());

const open = (type: string) => {
  jest
    .mocked(useAppRoute)
    .mockReturnValue({ name: 'richText', params: { type, title: 'Document' } });
};
const page = (): WebViewProps | undefined => jest.mocked(WebView).mock.lastCall?.[0];

test('a document replaces the last one when the type changes', async () => {
  open('user_agreement');
  render(<RichTextScreen />, { wrapper: TestRoot });
  screen.getByText('Loading...');
  await screen.findByText('User Agreement');
  open('privacy_policy');
  screen.rerender(<RichTextScreen />);
  await screen.findByText('Privacy Policy');
  expect(screen.queryByText('User Agreement')).toBeNull();
});

test('an article without text and one that failed say so', async () => {
  const PATH = '/api/pub/get_agrement_article_info';
  sandbox.faults.set(PATH, { reply: { code: 200, data: { content: '<p><br></p>' } }, times: 1 });
  open('emptied');
  render(<ArticleScreen />, { wrapper: TestRoot });
  await screen.findByText('No Data');

  sandbox.faults.set(PATH, { reply: { code: 1 }, times: 1 });
  open('privacy_policy');
  screen.rerender(<ArticleScreen />);
  fireEvent.press(await screen.findByText('Retry'));
  await waitFor(() => expect(page()?.source).toEqual({ html: expect.stringMatching('the law') }));
});

test('pictures show in a web view that grows to the height it reports', async () => {
  sandbox.faults.set('/api/pub/get_agrement_article_info', {
    reply: { code: 200, data: { content: '<img src="a.png">' } },
  });
  open('poster');
  render(<RichTextScreen />, { wrapper: TestRoot });
  await waitFor(() => expect(page()).toBeDefined());
  for (const message of ['{"type":"height","height":900}', 'x', '{"type":"height"}', 'null']) {
    act(() => page()?.onMessage?.(message));
  }
  const box = () => screen.UNSAFE_getByType(WebView).parent?.props.style;
  expect(box()).toEqual({ height: 950 });

  // After a turn it is another height, which only a new page reports.
  const { width, height, ...window } = Dimensions.get('window');
  act(() => Dimensions.set({ window: { ...window, width: height, height: width } }));
  expect(box()).toEqual({ height: width });
});

test.each([
  ['<img src="a"><img src="b">' + 'x'.repeat(99), true],
  ['<img src="a">' + 'x'.repeat(100), false],
  ['<IMG src="a">', false],
  ['<p>Text</p>', false],
])('%s is a page of pictures: %s', (html, expected) => {
  expect(isPicturePage(html)).toBe(expected);
});

test('a page of pictures holds nothing that could run', () => {
  const html = `<img src="a.png&quot; onerror=&quot;x()" onload="x()"><script>x()</script>1 &lt; 2`;
  expect(buildPicturePage(html, Colors.light)).toContain(
    '<body><img src="a.png&quot; onerror=&quot;x()"><p>1 &lt; 2</p></body>',
  );
});
