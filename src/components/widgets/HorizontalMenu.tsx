import { ScrollableTabBar } from './ScrollableTabBar';

interface HorizontalMenuProps<Label extends string> {
  menuItems: readonly { title: string; label: Label }[];
  activeIndex: number;
  onMenuPress: (index: number, label: Label) => void;
  className?: string;
}

/** A menu of plain titles that keeps the active one in the middle. */
export const HorizontalMenu = <Label extends string>({
  menuItems,
  activeIndex,
  onMenuPress,
  className,
}: HorizontalMenuProps<Label>) => (
  <ScrollableTabBar
    tabs={menuItems.map(({ title, label }) => ({ key: label, title }))}
    activeTab={activeIndex}
    onTabChange={(index) => onMenuPress(index, menuItems[index]!.label)}
    tabWidth="snug"
    isShowBottomLine={false}
    isShowDivider={false}
    isShowComponent={false}
    tabTextStyles="text-[16px]"
    activeTitleClass="text-primary-950"
    className={className}
  />
);
