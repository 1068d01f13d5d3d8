import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { openScreens } from '@/testing/openScreens';
import { press } from '@/testing/press';
import { runSandbox, sandbox, signIn } from '@/testing/sandbox';

import HoldingsScreen from './holdings/HoldingsScreen';
import ManagerScreen from './manager/ManagerScreen';
import ProductScreen from './manager/ProductScreen';

runSandbox('perTest');

const field = () => screen.findByRole('searchbox');
const shown = (text: string | RegExp) => screen.queryAllByText(text).length;

test('settlements are searched for a name from the press on, and for none in an empty field', async () => {
  sandbox.book.hold();
  await signIn('trader');
  openScreens({ subscribePamm: HoldingsScreen });
  fireEvent.press(screen.getByRole('tab', { name: 'Profit Sharing Records' }));
  await screen.findAllByText('Harbour Income');
  const others = shown('Rhine Balanced');
  expect(others).toBeGreaterThan(0);
  fireEvent.changeText(await field(), 'harbour');
  fireEvent(await field(), 'blur');
  expect(shown('Rhine Balanced')).toBe(others);
  await press('Search');
  await screen.findAllByText('Harbour Income');
  expect(shown('Rhine Balanced')).toBe(0);
  await press('Clear');
  await waitFor(() => expect(shown('Rhine Balanced')).toBe(others));
});

test('investors are searched for also when the field is left', async () => {
  sandbox.book.hold();
  await signIn('trader');
  openScreens({ releasePamm: ManagerScreen, releasePammDetail: ProductScreen });
  const { products, holdings } = sandbox.pamm();
  const product = products.find(({ profile }) => profile.name === 'Metals and Majors')!;
  fireEvent.press(await screen.findByText(`Account ID: ${product.account.loginid}`));
  const [one, other] = holdings
    .filter((holding) => holding.product === product)
    .slice(-2)
    .map(({ member }) => member.nickname);
  await screen.findAllByText(other!);
  fireEvent.changeText(await field(), one!);
  fireEvent(await field(), 'blur');
  await waitFor(() => expect(shown(other!)).toBe(0));
  await screen.findAllByText(one!);
});
