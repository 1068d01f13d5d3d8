import { Decimal } from 'decimal.js';

import type { Member } from '../../broker';
import { statusOf } from '../../copying/records';
import type { Pamm } from '../../pamm';
import type { Product } from '../../pamm/records';
import { Refusal } from '../../reply';

/** 100 under review, -2 rejected, 1 ongoing, 2 closed. */
export const searchStatusOf = (product: Product): number =>
  ({ [-1]: 2, 0: 100, 2: -2, 9: 1 })[statusOf(product)];

/** How the app calls what has become of an application. */
export const CHECKS = { waiting: 1, done: 10, refused: 20 };

export function findProduct({ products }: Pamm, uuid: unknown): Product {
  const product = products.find((one) => one.uuid === uuid);
  if (!product) throw new Refusal(404, 'There is no such product');
  return product;
}

/** Nobody but its manager may touch a product. */
export function findOwnProduct(pamm: Pamm, member: Member, uuid: unknown): Product {
  const product = findProduct(pamm, uuid);
  if (product.publisher !== member) throw new Refusal(404, 'There is no such product');
  return product;
}

export const total = <Row>(rows: readonly Row[], amountOf: (row: Row) => Decimal.Value): string =>
  Decimal.sum(0, ...rows.map(amountOf)).toFixed(2);

export const contains = (texts: unknown[], keyword = ''): boolean =>
  texts.some((text) => String(text).toLowerCase().includes(keyword.toLowerCase()));
