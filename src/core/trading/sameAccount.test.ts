/*
 * Checks which records `isSameTradingAccount` takes for one account, asking each pair in both
 * orders because neither record is the reference.
 */
import { isSameTradingAccount } from './sameAccount';

/**
 * It carries both id and server name, so records with only one of them can match.
 */
const account = { loginid: 8010010, server_id: 101, server_name: 'Live 1' };

it.each([
  ['by number or text', { loginid: '8010010', server_id: '101' }, true],
  ['by the name of its exchange', { loginid: 8010010, exchange_name: 'Live 1' }, true],
  ['with its login on another server', { loginid: 8010010, server_id: 102 }, false],
  ['with its login at another exchange', { loginid: 8010010, exchange_name: 'Demo 4' }, false],
  ['by its login alone', { loginid: 8010010 }, false],
  ['with another login', { ...account, loginid: 8010011 }, false],
  ['not at all', undefined, false],
])('knows an account named %s', (_how, other, isSame) => {
  expect(isSameTradingAccount(account, other)).toBe(isSame);
  expect(isSameTradingAccount(other, account)).toBe(isSame);
});
