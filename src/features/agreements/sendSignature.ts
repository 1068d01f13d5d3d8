import { getAgreements, signAgreement } from '@/core/api/agreementApi';
import type { Id } from '@/core/api/shapes';
import { isLoginExpired } from '@/core/http/envelope';

import { SIGNED } from './agreement';

/** More than members sign, so that one page tells. */
const PAGE_SIZE = 100;

async function isSigned(uuid: Id): Promise<boolean> {
  const { data } = await getAgreements({ page: 1, page_size: PAGE_SIZE, status: String(SIGNED) });
  return !!data?.list?.some((agreement) => agreement.uuid === uuid);
}

/**
 * Signs an agreement. A lost answer may hide that it is signed, and so may the refusal of another try:
 * the list of signed agreements tells.
 */
export async function sendSignature(signature: { uuid: Id; signBase64: string }): Promise<void> {
  try {
    await signAgreement(signature);
  } catch (failure) {
    if (isLoginExpired(failure) || !(await isSigned(signature.uuid).catch(() => false))) {
      throw failure;
    }
  }
}
