import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { Page } from '@/components/page/Page';
import { useColorMode } from '@/components/theme/ColorMode';
import { cn } from '@/components/ui/cn';
import { SegmentedControl } from '@/components/ui/SegmentedControl';

import { BasicsSection } from './sections/basics';
import { ChartsSection } from './sections/charts';
import { DisplaysSection } from './sections/displays';
import { InputsSection } from './sections/inputs';
import { OverlaysSection } from './sections/overlays';
import { PagedListSection } from './sections/pagedList';
import { PagesSection } from './sections/pages';
import { PickersSection } from './sections/pickers';
import { SecuritySection } from './sections/security';

const SECTIONS = [
  { title: 'Basics', Section: BasicsSection },
  { title: 'Inputs', Section: InputsSection },
  { title: 'Pickers', Section: PickersSection },
  { title: 'Overlays', Section: OverlaysSection },
  { title: 'Pages', Section: PagesSection },
  { title: 'Paged list', Section: PagedListSection, scrollsItself: true },
  { title: 'Displays', Section: DisplaysSection },
  { title: 'Charts', Section: ChartsSection },
  { title: 'Verification', Section: SecuritySection },
];

const MODES = ['light', 'dark'] as const;

/** The gallery of the component library, for whoever builds screens with it. */
export default function DemoComponents() {
  const [current, setCurrent] = useState(SECTIONS[0]);
  const { colorMode, setColorMode } = useColorMode();
  if (!current) return null;
  const { Section, scrollsItself } = current;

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
      <View className="bg-background-0 py-2">
        <ScrollView horizontal showsHorizontalScrollIndicator={false} className="grow-0">
          <View role="tablist" className="flex-row gap-2 px-3">
            {SECTIONS.map((section) => {
              const isCurrent = section === current;
              return (
                <Pressable
                  key={section.title}
                  role="tab"
                  aria-selected={isCurrent}
                  onPress={() => setCurrent(section)}
                  hitSlop={6}
                  className={cn(
                    'h-8 justify-center rounded-full px-4',
                    isCurrent ? 'bg-primary-950' : 'bg-background-100',
                  )}
                >
                  <Text className={cn('text-sm', isCurrent ? 'text-text-0' : 'text-text-700')}>
                    {section.title}
                  </Text>
                </Pressable>
              );
            })}
          </View>
        </ScrollView>
      </View>
      {scrollsItself ? (
        <Section />
      ) : (
        <ScrollView
          key={current.title}
          contentContainerClassName="p-3 pb-10"
          keyboardShouldPersistTaps="handled"
        >
          <Section />
        </ScrollView>
      )}
    </Page>
  );
}
