import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { useScreenFocus } from '@/components/hooks/useScreenFocus';
import { VideoPlayer } from '@/components/media/VideoPlayer';
import { ScrollableTabBar } from '@/components/widgets/ScrollableTabBar';
import type { CourseDetail } from '@/core/api/contentApi';
import { formatDateTime } from '@/core/format/date';
import type { VideoHandle } from '@/platform/Video';

import { CourseCatalogue } from './CourseCatalogue';
import { Cover } from './Cover';
import { BodyCard, HeadingCard } from './DetailCards';
import { idText, saveLastPlay, videoAddress, type LastPlayRecord } from './lessons';

interface CourseProps {
  course: CourseDetail;
  /** The lesson to begin with. */
  lastPlay?: LastPlayRecord;
}

export function Course({ course, lastPlay }: CourseProps) {
  const { t } = useTranslation('platformActivity');
  const [lesson, setLesson] = useState(lastPlay);
  const [pane, setPane] = useState(0);
  const [expanded, setExpanded] = useState<ReadonlySet<string>>(new Set());
  const address = videoAddress(course, lesson);

  const video = useRef<VideoHandle>(null);
  const isInFront = useScreenFocus();
  useEffect(() => {
    if (!isInFront) video.current?.pause();
  }, [isInFront]);

  return (
    <>
      {address ? (
        <VideoPlayer
          key={lesson?.hourId}
          ref={video}
          url={address}
          label={course.title ?? ''}
          startsByItself
          className="aspect-video w-full overflow-hidden rounded-lg bg-background-100"
        />
      ) : (
        <Cover picture={'chapteres' in course ? course.cover : course.pic} />
      )}
      <HeadingCard type={course.category_text} title={course.title}>
        <Text className="text-xs text-text-700">{formatDateTime(course.listed_time)}</Text>
        {!!course.short_title && (
          <Text className="text-sm text-text-700">{course.short_title}</Text>
        )}
      </HeadingCard>
      <ScrollableTabBar
        tabs={[
          { key: 'details', title: t('videoDetails.courseDetails') },
          { key: 'catalog', title: t('videoDetails.courseCatalog') },
        ]}
        activeTab={pane}
        onTabChange={setPane}
        tabWidth="equal"
        activeTabBgClass="bg-primary-50"
        activeTitleClass="text-primary-950"
        isShowBottomLine={false}
        isShowDivider={false}
      />
      {pane === 0 ? (
        <BodyCard content={course.content} fallback={t('videoDetails.noContent')} />
      ) : (
        <CourseCatalogue
          chapters={course.chapteres ?? []}
          expanded={expanded}
          onToggle={(id) => {
            const next = new Set(expanded);
            if (!next.delete(id)) next.add(id);
            setExpanded(next);
          }}
          hourId={lesson?.hourId}
          onPlay={(started) => {
            if (started.hourId === lesson?.hourId) return;
            const next = { courseId: idText(course.id), ...started };
            setLesson(next);
            void saveLastPlay(next);
          }}
        />
      )}
    </>
  );
}
