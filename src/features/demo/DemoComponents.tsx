import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Page } from '@/components/page/Page';
import { useColorMode } from '@/components/theme/ColorMode';
import { SegmentedControl } from '@/components/ui/SegmentedControl';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';

import { BasicsSection } from './sections/basics';
import { ChartsSection } from './sections/charts';
import { CopyingSection } from './sections/copying';
import { DisplaysSection } from './sections/displays';
import { ExportsSection } from './sections/exports';
import { FormsSection } from './sections/forms';
import { GuidesSection } from './sections/guides';
import { InputsSection } from './sections/inputs';
import { MoneySection } from './sections/money';
import { OverlaysSection } from './sections/overlays';
import { PagedListSection } from './sections/pagedList';
import { PagesSection } from './sections/pages';
import { PickersSection } from './sections/pickers';
import { SecuritySection } from './sections/security';
import { TradingSection } from './sections/trading';

const SECTIONS = [
  { title: 'Basics', Section: BasicsSection },
  { title: 'Inputs', Section: InputsSection },
  { title: 'Forms', Section: FormsSection },
  { title: 'Pickers', Section: PickersSection },
  { title: 'Money', Section: MoneySection },
  { title: 'Overlays', Section: OverlaysSection },
  { title: 'Guides', Section: GuidesSection },
  { title: 'Pages', Section: PagesSection },
  { title: 'Paged list', Section: PagedListSection, scrollsItself: true },
  { title: 'Displays', Section: DisplaysSection },
  { title: 'Charts', Section: ChartsSection },
  { title: 'Verification', Section: SecuritySection },
  { title: 'Trading', Section: TradingSection },
  { title: 'Copying', Section: CopyingSection },
  { title: 'Exports', Section: ExportsSection },
];

const TABS = SECTIONS.map(({ title }) => ({ key: title, title }));

const MODES = ['light', 'dark'] as const;

/** The gallery of the component library, for whoever builds screens with it. */
export default function DemoComponents() {
  const [current, setCurrent] = useState(0);
  const { colorMode, setColorMode } = useColorMode();
  const section = SECTIONS[current];
  if (!section) return null;
  const { title, Section, scrollsItself } = section;

  return (
    <Page
      title="Components"
      showRight
      rightSlot={
        <SegmentedControl
          values={['Light', 'Dark']}
          selectedIndex={MODES.indexOf(colorMode)}
          onChange={(index) => setColorMode(MODES[index] ?? 'light')}
          className="h-9 w-28"
        />
      }
      isScrollView={false}
      contentPadX={false}
      contentPadTop={false}
    >
      <View className="bg-background-0">
        <ScrollableTabBar tabs={TABS} activeTab={current} onTabChange={setCurrent} />
      </View>
      {scrollsItself ? (
        <Section />
      ) : (
        <ScrollView
          key={title}
          contentContainerClassName="gap-3 p-3 pb-10"
          keyboardShouldPersistTaps="handled"
        >
          <Section />
        </ScrollView>
      )}
    </Page>
  );
}
