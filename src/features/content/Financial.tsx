import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { TimeSelect } from '@/components/forms/TimeSelect';
import { Icon } from '@/components/theme/Icon';
import { getCalendarApi } from '@/core/api/contentApi';
import { formatDates } from '@/core/format/date';
import { figuresInOrder } from '@/core/format/figuresInOrder';
import { Toast } from '@/core/toast';

import { CalendarEventItem } from './CalendarEventItem';
import { ContentList, useContentList } from './ContentList';

/** The first and the last millisecond of some local days; neither for all time. */
interface EventRange {
  start?: number;
  end?: number;
}

const dayOf = (time: number | undefined) =>
  time === undefined ? undefined : formatDates(time / 1000);

/** The economic calendar. */
export function Financial() {
  const { t } = useTranslation(['date', 'platformActivity', 'order']);
  /** None until the member has chosen for the first time. */
  const [range, setRange] = useState<EventRange>();
  const [isOpen, setIsOpen] = useState(false);
  const begin_day = dayOf(range?.start);
  const end_day = dayOf(range?.end);
  const list = useContentList(getCalendarApi, { begin_day, end_day });
  const isFirstLoad = !range && list.status === 'loading';

  return (
    <View className="flex-1">
      {!isFirstLoad && (
        <Pressable
          role="button"
          onPress={() => setIsOpen(true)}
          className="h-11 flex-row items-center gap-1.5 bg-background-0 px-4 active:opacity-70"
        >
          <Icon name="calendar" size={16} className="text-text-700" />
          <Text className="flex-1 text-sm text-text-950">
            {begin_day ? figuresInOrder(`${begin_day} ${t('to')} ${end_day}`) : t('allTime')}
          </Text>
          <Icon name="filter" size={16} className="text-text-700" />
          <Text className="text-sm text-text-700">{t('platformActivity:filter')}</Text>
        </Pressable>
      )}
      <ContentList list={list} renderItem={(event) => <CalendarEventItem event={event} />} />
      <TimeSelect
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        startTime={range?.start}
        endTime={range?.end}
        onchange={({ isAll, startDateStamp: start, endDateStamp: end }) => {
          if (start > end) return Toast.error(t('order:analyze.startTimeError'));
          setIsOpen(false);
          const chosen: EventRange = isAll ? {} : { start, end };
          setRange(chosen);
          // Other days load by themselves; who confirms the same ones wants to see what is new.
          if (dayOf(chosen.start) === begin_day && dayOf(chosen.end) === end_day) list.reload();
        }}
      />
    </View>
  );
}
