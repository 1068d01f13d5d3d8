import type { CourseChapter, CourseDetail, CourseLesson } from '@/core/api/contentApi';
import { isRecord } from '@/core/records';
import { storage } from '@/platform/storage';

/** The lesson that was last started in a course, as the phone remembers it. */
export interface LastPlayRecord {
  courseId: string;
  /** The chapter that holds the lesson itself, at whatever depth. */
  chapterId: string;
  hourId: string;
  /** Where the chapter at the top stands in the course, and the lesson in its own chapter. */
  chapterIndex: number;
  hourIndex: number;
  videoUrl: string;
}

export const idText = (id: unknown): string => String(id ?? '');

const keyOf = (courseId: string) => `video_current_play_${courseId}`;

const isLastPlay = (value: unknown): value is LastPlayRecord =>
  isRecord(value) && typeof value.hourId === 'string' && typeof value.videoUrl === 'string';

/** Without it the course merely starts elsewhere the next time. */
export const saveLastPlay = (lesson: LastPlayRecord): Promise<void> =>
  storage.setItem(keyOf(lesson.courseId), JSON.stringify(lesson)).catch(() => {});

function firstLesson({ id, chapteres }: CourseDetail): LastPlayRecord | undefined {
  const chapter = chapteres?.[0];
  const hour = chapter?.hours[0];
  if (!hour?.video_url) return undefined;
  return {
    courseId: idText(id),
    chapterId: idText(chapter?.id),
    hourId: idText(hour.id),
    chapterIndex: 0,
    hourIndex: 0,
    videoUrl: hour.video_url,
  };
}

/** The lesson last started; in a course that is new to the phone the first one, started by this. */
export async function loadLastPlay(course: CourseDetail): Promise<LastPlayRecord | undefined> {
  try {
    const stored = await storage.getItem(keyOf(idText(course.id)));
    if (stored) {
      const lesson: unknown = JSON.parse(stored);
      return isLastPlay(lesson) ? lesson : undefined;
    }
  } catch {
    return undefined;
  }
  const first = firstLesson(course);
  if (first) await saveLastPlay(first);
  return first;
}

function findLesson(chapters: readonly CourseChapter[], hourId: string): CourseLesson | undefined {
  for (const { hours, children } of chapters) {
    const lesson = hours.find(({ id }) => idText(id) === hourId) ?? findLesson(children, hourId);
    if (lesson) return lesson;
  }
  return undefined;
}

/**
 * What plays: where nothing readable is remembered, the first lesson, without counting as started.
 * Lessons move to new addresses; the remembered one only serves for a lesson that the course has lost.
 */
export function videoAddress(
  { id, chapteres }: CourseDetail,
  lesson?: LastPlayRecord,
): string | undefined {
  if (!chapteres) return undefined;
  if (lesson?.courseId !== idText(id)) return chapteres[0]?.hours[0]?.video_url;
  const known = findLesson(chapteres, lesson.hourId);
  return known ? known.video_url : lesson.videoUrl;
}
