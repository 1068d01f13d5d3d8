import type * as api from '../../src/core/api/fundingApi';
import { isManaged, type Account } from '../book/records';
import { forMember, type Family } from '../reply';

/** How much of the margin has to stay when money leaves an account. */
const KEPT_MARGIN = 1;

/** What an account does beside plain trading. */
export const tagOf = ({ account_type, is_single, is_follow }: Account): string | undefined => {
  if (account_type === 9) return 'qel';
  if (is_single) return 'local';
  return is_follow ? 'follow' : undefined;
};

export const createFundingHandlers: Family = ({ book, market }) => ({
  /** Live accounts in use, and the wallet, which a newcomer deposits into. */
  '/api/cash/get_my_wallet_list': forMember<typeof api.getMyWalletList>(({ member, body }) => {
    const wallet = book.walletOf(member);
    return {
      mt: book
        .accountsOf(member)
        .filter((account) => account.real && !account.isArchived && !isManaged(account))
        .map((account) => ({
          login: account.loginid,
          server_id: account.server_id,
          server_name: account.server_name,
          ver: Number(account.mt_type.slice(2)),
          currency: account.currency,
          balance: book.balanceOf(account).toFixed(2),
          available: market.freeMoneyOf(account).toFixed(2),
          tag: tagOf(account),
          withdraw_prop: body.scene === 2 ? KEPT_MARGIN : undefined,
        })),
      wallet: {
        id: String(wallet.loginid),
        amount: book.balanceOf(wallet).toFixed(2),
        currency: wallet.currency,
      },
    };
  }),
});
