import type { TFunction } from 'i18next';

import { CurrencySymbol } from '@/core/format/currencies';
import { asSent, withCode, withSymbol } from '@/core/format/money';
import { absValue } from '@/core/format/number';
import type { MoneyChangeRecord, Numeric } from '@/core/trading/types';

/**
 * Whose money is looked at: that of one trading account, whose movements tell the member's own side
 * from others, or all of the member's, where the server describes both sides.
 */
export type MovementScope = 'account' | 'member';

interface Viewer {
  scope: MovementScope;
  memberId: Numeric | undefined;
  t: TFunction<['assetsPandect', 'common']>;
}

/** Payments and transfers are numbered apart from each other. */
export const movementId = ({ id, type_id }: MoneyChangeRecord) => id && `${id} ${type_id}`;

type Side = 'from' | 'to';

const isNothing = (value: unknown) => value === undefined || value === null || value === '';

/** Parts of an account's name stand apart. */
const accountName = (text: string | undefined) => text?.replace('-', '｜') ?? '';

function member(record: MoneyChangeRecord, side: Side, { scope, memberId, t }: Viewer) {
  const id = record[`${side}_member_id`];
  const nickname = record[`${side}_nickname`];
  if (scope === 'member') {
    const isPlatform = side === 'to' && String(id) === '0';
    return {
      flow: record[`${side}_member_desc`] ?? '',
      name: isPlatform ? t('assetsPandect:list.system') : nickname || '-',
    };
  }
  const isOwn = !isNothing(id) && String(id) === String(memberId);
  const flow = isOwn ? t('assetsPandect:list.self') : t('assetsPandect:list.external');
  return { flow, name: nickname || (isOwn || isNothing(id) ? flow : '-') };
}

function describeSide(record: MoneyChangeRecord, side: Side, viewer: Viewer) {
  const currency = record[`${side}_currency`];
  const balance = (value: Numeric | undefined) =>
    isNothing(value) || value === 0 ? '-' : withCode(asSent(value), currency);
  return {
    account: accountName(record[`${side}_txt`]),
    ...member(record, side, viewer),
    change: withCode(asSent(record[`${side}_amount_change`]), currency),
    before: balance(record[`${side}_amount_old`]),
    after: balance(record[`${side}_amount_new`]),
  };
}

/** A movement as its card and its details tell it. */
export function describeMovement(record: MoneyChangeRecord, viewer: Viewer) {
  const isOutgoing = String(record.direction) === '0';
  const side = isOutgoing ? 'from' : 'to';
  const currency = record[`${side}_currency`];
  const balance = record[`${side}_amount_new`];
  const hasBalance = !isNothing(balance) && !(viewer.scope === 'member' && balance === 0);
  const amount = asSent(absValue(record[`${side}_amount_change`]));
  return {
    from: describeSide(record, 'from', viewer),
    to: describeSide(record, 'to', viewer),
    amount: `${isOutgoing ? '-' : '+'}${CurrencySymbol(currency) ?? ''} ${amount}`,
    balance: hasBalance ? withSymbol(asSent(balance), currency) : '-',
  };
}
