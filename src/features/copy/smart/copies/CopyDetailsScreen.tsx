import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { CopyPage } from './CopyPage';

/** The page of one copy. */
export default function MyCopyDetails() {
  const { item } = useAppRoute('qelMyCopyDetails').params;
  // Two copies can be of the same signal.
  return <CopyPage key={item.id} item={item} />;
}
