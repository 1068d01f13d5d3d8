import type * as accountApi from '../../../src/core/api/accountApi';
import type * as publisherApi from '../../../src/core/api/followPublisherApi';
import type * as profileApi from '../../../src/core/api/signalProfileApi';
import { forMember, type Family } from '../../reply';
import { accountRecord } from '../accounts';

import { findOwnSignal, findSignal, photoIdOf, picturesOf } from './context';

/** What both products that copy between accounts ask for at one place. */
export const createCommonFollowHandlers: Family = ({ book, market, copying }) => ({
  '/api/exchange/follow_opt_my_account': forMember<typeof accountApi.getFollowOptMyAccount>(
    ({ member, body }) => {
      // Accounts that copy come with the first look at what is copied.
      copying();
      return book
        .accountsOf(member)
        .filter(
          ({ real, isArchived, account_type, is_single, is_follow }) =>
            real &&
            !isArchived &&
            !account_type &&
            !is_single &&
            !(body.follow_type === 'single' && is_follow),
        )
        .map((account) => ({ ...accountRecord(market, account), online: 1 }));
    },
  ),
  '/api/exchange/follow_ext_my_account': forMember<typeof accountApi.getFollowExtMyAccount>(
    ({ member, body }) => {
      copying('follow2');
      return book
        .externalAccountsOf(member)
        .filter(
          ({ is_single, is_follow }) => !is_single && !(body.follow_type === 'single' && is_follow),
        )
        .map((account) => ({
          ...accountRecord(market, account),
          online: account.isOnline ? 1 : 0,
        }));
    },
  ),

  /** All its orders are there already. */
  '/api/follow2/syncTradeDataOfOutAccount': forMember<
    typeof accountApi.getSyncTradeDataOfOutAccount
  >(({ body }) => void findSignal(copying('follow2'), body.signal_id)),

  '/api/follow1/pic_list': forMember<typeof profileApi.getSignalPictures>(
    ({ headers: { host } }) => ({
      list: picturesOf(host),
    }),
  ),

  '/api/follow/my_pub_is_position': forMember<typeof publisherApi.getSignalHasPositions>(
    ({ member, body }) => {
      const { account } = findOwnSignal(copying(), member, body.signal_id);
      return { is_position: market.positionsOf(account).length > 0 };
    },
  ),
  '/api/follow/cancel_signal': forMember<typeof publisherApi.cancelFollowSignal>(
    ({ member, body }) => copying().cancelSignal(findOwnSignal(copying(), member, body.signal_id)),
  ),
  '/api/v2/follow/edit': forMember<typeof publisherApi.editFollowSignal>(({ member, body }) =>
    copying().changeProfile(findOwnSignal(copying(), member, body.id), {
      name: body.name,
      desc: body.desc,
      photo: photoIdOf(body.photo),
    }),
  ),
});
