import { useLoaded } from '@/components/lists/useLoaded';
import { getVideoDetailApi } from '@/core/api/contentApi';
import { useAppRoute } from '@/core/navigation/useAppNavigation';

import { Course } from './Course';
import { DetailPage } from './DetailPage';
import { loadLastPlay } from './lessons';

export default function VideoDetails() {
  const { id } = useAppRoute('videoDetails').params;
  // The course waits for the lesson, or its first one would start for a moment.
  const loaded = useLoaded([id], async ([id]) => {
    const { data: course } = await getVideoDetailApi({ id });
    return { data: course && { course, lastPlay: await loadLastPlay(course) } };
  });
  return (
    <DetailPage texts="videoDetails" loaded={loaded}>
      {({ course, lastPlay }) => <Course key={id} course={course} lastPlay={lastPlay} />}
    </DetailPage>
  );
}
