import { useIsHere } from '@/components/hooks/useIsHere';
import { useLoaded } from '@/components/lists/useLoaded';
import { getTradeAccountSymbolApi } from '@/core/api/tradeApi';
import type { PageSource } from '@/core/trading/constants';
import { useQuotedDigits } from '@/shared/trading/quotedDigits';
import { store } from '@/store';
import { useAppSelector } from '@/store/hooks';
import {
  fetchSymbolInfo,
  selectAccountLoginId,
  selectAccountServerName,
  selectSymbolInfoBySymbol,
} from '@/store/slice/AccountSlice';

/** The account's first favourite, or else the first of all its symbols. */
async function findSymbol(loginid: number, exchange_name: string) {
  let failure: unknown;
  for (const type of ['favorites', '']) {
    try {
      const query = { loginid: String(loginid), exchange_name, type, keyword: '' };
      const { data } = await getTradeAccountSymbolApi({ ...query, page: 1, pageSize: 1 });
      const symbol = data.list[0]?.symbol;
      if (symbol) return { data: symbol };
    } catch (reason) {
      failure = reason;
    }
  }
  if (failure) throw failure;
  return { data: undefined };
}

async function loadSpecification(symbol: string) {
  await store.dispatch(fetchSymbolInfo({ symbol })).unwrap();
  return { data: undefined };
}

/** The symbol that a trading view is about, with its specification: the named one, or one of the account's. */
export function useTradedSymbol(named: string | undefined, source: PageSource) {
  const loginid = useAppSelector(selectAccountLoginId);
  const server = useAppSelector(selectAccountServerName);
  const isHere = useIsHere();
  const search = useLoaded(
    !named && loginid && server ? [loginid, server] : null,
    async ([id, name]) => {
      const found = await findSymbol(id, name);
      // It would have its quotes sent to another screen; the next focus asks again.
      if (!isHere.current) throw new Error('The member has left');
      return found;
    },
  );
  const symbol = named || search.data;

  const info = useAppSelector(selectSymbolInfoBySymbol(symbol ?? ''));
  const quotedDigits = useQuotedDigits(symbol ?? '', source);
  const specification = useLoaded(symbol && !info ? [symbol, loginid, server] : null, ([name]) =>
    loadSpecification(name),
  );

  const requests = [search, specification];
  const isUnderWay = requests.some(({ status }) => status === 'loading');
  return {
    symbol,
    /** Whether there is such a symbol: a link may name whatever it likes. */
    isKnown: Boolean((!named && symbol) || info || quotedDigits !== undefined),
    info,
    /** The decimals of its prices. */
    digits: info && (info.digits ?? quotedDigits),
    isLoading: isUnderWay,
    hasFailed: requests.some(({ status }) => status === 'failed'),
    /** Asks again for what is missing, and whether the account still begins with this symbol. */
    refresh(): void {
      if (isUnderWay) return;
      if (!named) search.reload();
      if (symbol && !info) specification.reload();
    },
  };
}
