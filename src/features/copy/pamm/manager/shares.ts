import type { InviteRate, PublishedPammRecord } from '@/core/api/pammManagerApi';
import type { PammEditRequest } from '@/core/api/pammPublishApi';
import type { Numeric } from '@/core/trading/types';

const isHeld = (value?: Numeric | null): value is Numeric => String(value ?? '').trim() !== '';

const inviteRates = ({
  invite_config,
}: PublishedPammRecord): readonly (InviteRate | undefined)[] =>
  Array.isArray(invite_config) ? invite_config : [];

/** What those who have invited an investor get, by their level; some lists leave the level out. */
export const inviteLevels = (product: PublishedPammRecord) =>
  inviteRates(product).flatMap(({ level, value } = {}, index) =>
    isHeld(value) ? [{ level: String(level || index + 1), value }] : [],
  );

/** The shares of others in the fees, which an edit sends back as they are. */
export function sharesOf(
  product: PublishedPammRecord,
): Pick<PammEditRequest, 'share1_value' | 'share2_value' | 'commission_value'> {
  const { share1_value, share2_value } = product;
  return {
    ...((isHeld(share1_value) || isHeld(share2_value)) && {
      share1_value: Number(share1_value ?? 0),
      share2_value: Number(share2_value ?? 0),
    }),
    ...(inviteRates(product).length > 0 && {
      commission_value: inviteLevels(product).map(({ level, value }) => ({
        level,
        value: Number(value),
      })),
    }),
  };
}
