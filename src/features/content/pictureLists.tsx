import { useTranslation } from 'react-i18next';

import { getCampaignListApi, getLiveListApi, getVideoListApi } from '@/core/api/contentApi';
import { formatDateTime } from '@/core/format/date';
import { leftToRight } from '@/core/format/leftToRight';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { ContentList, useContentList, type LoadContent, type Published } from './ContentList';
import { PictureItem, type PictureItemProps } from './PictureItem';
import { shortType } from './TypeTag';

const ALL = 0;

interface PictureListProps<Filter, Row> {
  load: LoadContent<Filter, Row>;
  filter: Filter;
  itemOf: (row: Row) => Omit<PictureItemProps, 'form'>;
}

/** A large picture and small ones below it. */
function PictureList<Filter extends object, Row extends Published>({
  load,
  filter,
  itemOf,
}: PictureListProps<Filter, Row>) {
  return (
    <ContentList
      list={useContentList(load, filter)}
      renderItem={(row, index) => (
        <PictureItem form={index === 0 ? 'large' : 'row'} {...itemOf(row)} />
      )}
    />
  );
}

/** The courses. */
export function Video() {
  const { navigate } = useAppNavigation();
  return (
    <PictureList
      load={getVideoListApi}
      filter={{ category: ALL }}
      itemOf={({ id, cover, category_text, title, listed_time }) => ({
        picture: cover,
        tag: shortType(category_text),
        title,
        time: formatDateTime(listed_time),
        onPress: () => navigate('videoDetails', { id }),
      })}
    />
  );
}

/** The campaigns. */
export function Activity() {
  const { navigate } = useAppNavigation();
  return (
    <PictureList
      load={getCampaignListApi}
      filter={{ type: ALL }}
      itemOf={({ id, pic, type_text, title, created_at }) => ({
        picture: pic,
        tag: type_text,
        title,
        time: formatDateTime(created_at),
        onPress: () => navigate('activityDetails', { id }),
      })}
    />
  );
}

/** The live broadcasts. */
export function Live() {
  const { t } = useTranslation('platformActivity');
  const { navigate } = useAppNavigation();
  return (
    <PictureList
      load={getLiveListApi}
      filter={{ zhibo_status: ALL }}
      itemOf={({ id, pic, type_text, title, start_time }) => ({
        picture: pic,
        tag: shortType(type_text),
        title,
        time: t('liveDetails.liveTime') + leftToRight(formatDateTime(start_time)),
        onPress: () => navigate('liveDetails', { id }),
      })}
    />
  );
}
