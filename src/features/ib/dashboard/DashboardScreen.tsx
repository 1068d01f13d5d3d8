import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ScrollView, View } from 'react-native';

import logoDark from '@/assets/images/tabBar/logo-dark.png';
import logo from '@/assets/images/tabBar/logo-light.png';
import { DatePicker } from '@/components/forms/DatePicker/DatePicker';
import { RefreshControl } from '@/components/lists/RefreshControl';
import { Page } from '@/components/page/Page';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { HorizontalMenu } from '@/components/widgets/HorizontalMenu';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { useToday } from '@/core/hooks/useToday';

import { NO_DAYS, type Days } from '../pieces/dateRules';
import { NoticeButton } from '../pieces/NoticeButton';

import { InviteBanner } from './InviteBanner';
import { SECTIONS } from './sections';

/** The menu stays in view below the invitation. */
const PINNED = [1];
/** The cards tell themselves when they have been renewed. */
const REFRESHING = 1000;

/** The figures of the broker's business. */
export default function DashboardScreen() {
  const { t } = useTranslation('panelIb');
  const [index, setIndex] = useState(0);
  const section = SECTIONS[index]!;
  /** What was chosen in this section. */
  const [chosen, setChosen] = useState<Days>();
  const today = useToday();
  const days = chosen ?? section.firstDays?.(today) ?? NO_DAYS;
  const picker = useOpening();
  const [refreshes, setRefreshes] = useState(0);
  const [isRefreshing, setRefreshing] = useState(false);

  function refresh(): void {
    setRefreshes((count) => count + 1);
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), REFRESHING);
  }

  return (
    <Page useNavHeader={false} isScrollView={false} contentPadX={false} contentPadTop={false}>
      <View className="h-12 flex-row items-center justify-between bg-background-0 ps-3 pe-1">
        <ThemeImage
          lightImage={logo}
          darkImage={logoDark}
          resizeMode="contain"
          className="h-5 w-16"
        />
        <NoticeButton />
      </View>
      <ScrollView
        stickyHeaderIndices={PINNED}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        className="flex-1"
      >
        <InviteBanner />
        <View className="flex-row items-center bg-background-50 ps-1 pe-1">
          <HorizontalMenu
            hasBar
            className="min-w-0 flex-1"
            menuItems={SECTIONS.map(({ title }) => ({ title: t(title), label: title }))}
            activeIndex={index}
            onMenuPress={(index) => {
              setIndex(index);
              setChosen(undefined);
            }}
          />
          {section.hasDays && (
            <GlyphButton
              glyph="date-icon"
              size={18}
              label={t('selectDate')}
              onPress={() => picker.open()}
            />
          )}
        </View>
        {/* Another day has figures of its own for "Today". */}
        <View key={`${section.title} ${refreshes} ${today.unix()}`} className="gap-3 p-3 pb-5">
          {section.draw(days)}
        </View>
      </ScrollView>
      {picker.key > 0 && (
        <DatePicker
          key={picker.key}
          datePickerOpen={picker.isOpen}
          onClose={picker.close}
          initialStartDate={days.start}
          initialEndDate={days.end}
          onDateRangeConfirm={(start, end) => setChosen({ start, end })}
        />
      )}
    </Page>
  );
}
