import { useState, type ReactNode } from 'react';

import { CardSkeleton } from '@/components/lists/CardSkeleton';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { Skeleton } from '@/components/ui/Skeleton';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import type { UserInfo } from '@/core/types';
import { useAppSelector } from '@/store/hooks';
import { forceUpdateUserInfo } from '@/store/session';
import { selectUserInfo } from '@/store/slice/AuthSlice';

/**
 * What a screen tells of the member, renewed on each visit. Before the broker has said anything of
 * them, nobody is called unverified, abnormal or without a password.
 */
export function MemberRecord({ children }: { children: (member: UserInfo) => ReactNode }) {
  const member = useAppSelector(selectUserInfo);
  const [hasFailed, setFailed] = useState(false);
  async function load(): Promise<void> {
    setFailed(false);
    setFailed(!(await forceUpdateUserInfo({ isBackground: true })));
  }
  usePageLifecycle(() => void load());

  if (member) return children(member);
  if (hasFailed) return <LoadFailedView onRetry={load} />;
  return (
    <Skeleton>
      <CardSkeleton lines={5} />
    </Skeleton>
  );
}
