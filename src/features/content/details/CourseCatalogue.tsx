import { useTranslation } from 'react-i18next';
import { Text } from 'react-native';

import { Card } from '@/components/widgets/Card';
import type { CourseChapter } from '@/core/api/contentApi';

import { ChapterNode, type Catalogue } from './ChapterNode';

interface CourseCatalogueProps extends Catalogue {
  chapters: readonly CourseChapter[];
}

export function CourseCatalogue({ chapters, ...catalogue }: CourseCatalogueProps) {
  const { t } = useTranslation('platformActivity');
  if (!chapters.length) {
    return (
      <Text className="py-10 text-center text-sm text-text-700">{t('videoDetails.noCatalog')}</Text>
    );
  }
  return chapters.map((chapter, index) => (
    <Card key={index} className="py-1">
      <ChapterNode chapter={chapter} chapterIndex={index} catalogue={catalogue} />
    </Card>
  ));
}
