import { useLoaded } from '@/components/lists/useLoaded';
import type { Id } from '@/core/api/shapes';
import { getReferrerCodeFromStorage } from '@/core/referrers';

/** Who has brought the member to a product: whoever the app has noted, else whom the route names. */
export function useReferrer(id: Id, routeCode?: string): string | undefined {
  // A link to the same product may have brought another one.
  const { data: stored } = useLoaded([String(id), routeCode], async ([id]) => ({
    data: await getReferrerCodeFromStorage(id),
  }));
  return stored ?? routeCode;
}
