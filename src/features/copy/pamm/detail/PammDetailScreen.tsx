import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { PammPage } from './PammPage';

/** The page of one managed account. */
export default function PammDetail() {
  const { params } = useAppRoute('pammDetail');
  // A link can lead to another product: what was asked or opened for this one stays with it.
  return <PammPage key={params.pammId} {...params} />;
}
