import { Pressable, Text, View } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { ChoicePressable } from '@/components/ui/ChoicePressable';
import { cn } from '@/components/ui/cn';
import type { CourseChapter, CourseLesson } from '@/core/api/contentApi';

import { idText, type LastPlayRecord } from './lessons';

export interface Catalogue {
  /** The ids of the open chapters. */
  expanded: ReadonlySet<string>;
  onToggle: (chapterId: string) => void;
  /** The lesson last started. */
  hourId?: string;
  onPlay: (lesson: Omit<LastPlayRecord, 'courseId'>) => void;
}

interface ChapterNodeProps {
  chapter: CourseChapter;
  /** Where the chapter at the top, under which this one stands, is in the course. */
  chapterIndex: number;
  depth?: number;
  catalogue: Catalogue;
}

const ROW = 'min-h-11 flex-row items-center gap-2';

/** A chapter that opens to its lessons and then its own chapters. */
export function ChapterNode({ chapter, chapterIndex, depth = 0, catalogue }: ChapterNodeProps) {
  const id = idText(chapter.id);
  const hours = chapter.hours;
  const children = chapter.children;
  const isExpanded = catalogue.expanded.has(id);
  const title = (
    <Text numberOfLines={1} className="shrink text-sm font-medium text-text-900">
      {chapter.title}
    </Text>
  );
  if (!hours.length && !children.length) return <View className={ROW}>{title}</View>;

  return (
    <>
      <Pressable
        role="button"
        aria-expanded={isExpanded}
        onPress={() => catalogue.onToggle(id)}
        className={cn(ROW, 'active:opacity-70')}
      >
        <View
          className={cn(
            'items-center justify-center',
            depth ? 'size-4' : 'size-6 rounded-full bg-background-100',
            isExpanded && 'rotate-180',
          )}
        >
          <Icon name="triangle" size={18} className="text-text-700" />
        </View>
        {title}
      </Pressable>
      {isExpanded && (
        <View className="ps-6">
          {hours.map((lesson, hourIndex) => {
            const hourId = idText(lesson.id);
            return (
              <LessonRow
                key={hourIndex}
                lesson={lesson}
                isCurrent={hourId === catalogue.hourId}
                onPlay={(videoUrl) =>
                  catalogue.onPlay({ chapterId: id, hourId, chapterIndex, hourIndex, videoUrl })
                }
              />
            );
          })}
          {children.map((child, index) => (
            <ChapterNode
              key={index}
              chapter={child}
              chapterIndex={chapterIndex}
              depth={depth + 1}
              catalogue={catalogue}
            />
          ))}
        </View>
      )}
    </>
  );
}

interface LessonRowProps {
  lesson: CourseLesson;
  isCurrent: boolean;
  onPlay: (videoUrl: string) => void;
}

function LessonRow({ lesson: { title, video_url }, isCurrent, onPlay }: LessonRowProps) {
  const colour = isCurrent ? 'text-primary-500' : 'text-text-900';
  return (
    <ChoicePressable
      role="radio"
      aria-checked={isCurrent}
      disabled={!video_url}
      onPress={() => video_url && onPlay(video_url)}
      className={cn(ROW, 'justify-between active:opacity-70 disabled:opacity-50')}
    >
      <Text numberOfLines={1} className={cn('shrink text-sm', colour)}>
        {title}
      </Text>
      <Icon name="play" size={16} className={colour} />
    </ChoicePressable>
  );
}
