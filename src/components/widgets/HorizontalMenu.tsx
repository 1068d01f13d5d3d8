import { ScrollableTabBar } from './ScrollableTabBar';

interface HorizontalMenuProps<Label extends string> {
  menuItems: readonly { title: string; label: Label }[];
  activeIndex: number;
  onMenuPress: (index: number, label: Label) => void;
  /** Marks the active title with a bar below it. */
  hasBar?: boolean;
  className?: string;
}

/** A menu of plain titles that keeps the active one in the middle. */
export const HorizontalMenu = <Label extends string>({
  menuItems,
  activeIndex,
  onMenuPress,
  hasBar = false,
  className,
}: HorizontalMenuProps<Label>) => (
  <ScrollableTabBar
    tabs={menuItems.map(({ title, label }) => ({ key: label, title }))}
    activeTab={activeIndex}
    onTabChange={(index) => onMenuPress(index, menuItems[index]!.label)}
    tabWidth="snug"
    isShowBottomLine={hasBar}
    activeBottomLineColor="bg-primary-950"
    isShowDivider={false}
    isShowComponent={false}
    tabTextStyles="text-[16px]"
    activeTitleClass="text-primary-950"
    className={className}
  />
);
