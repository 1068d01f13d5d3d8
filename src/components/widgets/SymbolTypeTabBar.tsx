/*
 * Adapts a list of symbol types to the general tab bar: numeric ids become string keys, and the
 * favourites and "all" tabs get translated titles in place of their own. Until there are tabs,
 * placeholder bars hold the strip's place. The remaining props are passed on last, so a caller's
 * `tabWidth` wins over the snug one.
 */
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';

import { cn } from '@/components/ui/cn';
import { Skeleton, SkeletonBlock } from '@/components/ui/Skeleton';
import { ALL, FAVORITES } from '@/store/slice/accountRequests';

import { ScrollableTabBar, type TabItem } from './ScrollableTabBar';

export interface SymbolTypeTab extends Omit<TabItem, 'key'> {
  id: number;
}

interface SymbolTypeTabBarProps extends Omit<ComponentProps<typeof ScrollableTabBar>, 'tabs'> {
  tabs: readonly SymbolTypeTab[] | undefined;
}

function Placeholders() {
  return (
    <Skeleton className="h-11 flex-row items-center gap-4 px-3">
      {[0, 1, 2, 3].map((bar) => (
        <SkeletonBlock key={bar} className="h-5 w-[60px] rounded-full" />
      ))}
    </Skeleton>
  );
}

/** The strip of symbol types above a list of symbols. Here the active colours are those of the title. */
export function SymbolTypeTabBar({
  tabs,
  activeTextClass,
  activeTextColor = 'text-typography-800',
  ...rest
}: SymbolTypeTabBarProps) {
  const { t } = useTranslation('home');
  // An empty list is treated like one that has not arrived, so it shows the placeholders too.
  if (!tabs?.length) return <Placeholders />;
  const ownTitles: Record<number, string> = { [FAVORITES.id]: t('collect'), [ALL.id]: t('all') };
  return (
    <ScrollableTabBar
      tabs={tabs.map(({ id, title, ...tab }) => ({
        ...tab,
        key: String(id),
        title: ownTitles[id] ?? title,
      }))}
      activeTitleClass={cn('font-bold', activeTextColor, activeTextClass)}
      tabWidth="snug"
      {...rest}
    />
  );
}
