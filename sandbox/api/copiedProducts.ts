import type * as pammApi from '../../src/core/api/pammApi';
import type { cancelSignalEdit } from '../../src/core/api/signalProfileApi';
import type { Member } from '../broker';
import { statusOf, type Signal } from '../copying/records';
import { forMember, Refusal, type Family } from '../reply';
import { uuidOf } from '../smartCopying/records';

import { periodOf } from './follow/context';
import { posterOf } from './follow/signals';

type Product = Pick<Signal, 'id' | 'publisher' | 'closedAt' | 'review'>;

/** Nobody but its publisher may touch a product. */
function findOwn<Own extends Product>(products: readonly Own[], member: Member, id: unknown): Own {
  const own = products.find((one) => one.publisher === member && one.id === Number(id));
  if (!own) throw new Refusal(404, 'There is no such product');
  return own;
}

/** What all products that can be copied ask for at one place. */
export const createCopiedProductHandlers: Family = (services) => {
  const { copying, pamm, smartCopying } = services;

  const poster = forMember<typeof pammApi.getPammInviteUrl>(({ body, headers }) => {
    const product =
      smartCopying().signals.find((signal) => uuidOf(signal) === body.uuid) ??
      pamm().products.find(({ uuid }) => uuid === body.uuid);
    if (!product) throw new Refusal(404, 'There is no such product');
    return posterOf(services, product, periodOf(body), headers);
  });

  return {
    '/api/pamm/invite_url': poster,
    '/api/follow1/invite_url': poster,

    /** Withdraws what never was live. */
    '/api/pamm/cancel_signal': forMember<typeof pammApi.cancelPammSignal>(({ member, body }) => {
      const id = Number(body.signal_id);
      const isProduct = pamm().products.some((product) => product.id === id);
      const products = isProduct ? pamm().products : smartCopying().signals;
      if (statusOf(findOwn<Product>(products, member, id)) === 9) {
        throw new Refusal(422, 'This is published already');
      }
      if (isProduct) pamm().withdraw(findOwn(pamm().products, member, id));
      else smartCopying().archive(findOwn(smartCopying().signals, member, id));
    }),

    '/api/information_audit/cancel_signal_edit': forMember<typeof cancelSignalEdit>(
      ({ member, body }) => {
        const products = {
          5: () => pamm().products,
          6: () => smartCopying().signals,
          // Of the same platform, and of others.
          7: () => copying().signals,
          8: () => copying().signals,
        }[body.signal_type]();
        findOwn<Product & { change?: unknown }>(products, member, body.signal_id).change =
          undefined;
      },
    ),
  };
};
