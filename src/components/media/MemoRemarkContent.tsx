import { useState } from 'react';
import { Text, View } from 'react-native';

import { cn } from '@/components/ui/cn';

import { Html } from './Html';
import {
  hasVisibleHtmlText,
  parseMemo,
  splitHtmlMemoIntoSegments,
  splitImageList,
  stripImgTags,
  type MemoSegment,
} from './memo';
import { PictureViewer } from './PictureViewer';
import { Thumbnail } from './Thumbnail';

interface MemoRemarkContentProps {
  /** The remark as the server sent it. */
  memo: unknown;
  className?: string;
  textClassName?: string;
  emptyPlaceholder?: string;
  /** Accepted for its callers: the remark takes the width that it is given. */
  contentWidthFallbackOffset?: number;
  htmlFontSize?: number;
  htmlLineHeight?: number;
  /** The side of a thumbnail. */
  imageSize?: number;
}

/** A remark of a fund record: text, pictures, or HTML with both. */
export function MemoRemarkContent({
  memo,
  className,
  textClassName = 'text-text-900 text-xs',
  emptyPlaceholder = '--',
  htmlFontSize = 12,
  htmlLineHeight = 18,
  imageSize = 60,
}: MemoRemarkContentProps) {
  const [openAt, setOpenAt] = useState<number | null>(null);
  const { type, content, imageList = '' } = parseMemo(memo);
  if (type === 'empty' || type === 'plain') {
    return <Text className={textClassName}>{content || emptyPlaceholder}</Text>;
  }

  const pictures = splitImageList(imageList);
  const segments: MemoSegment[] =
    type === 'image' ? [{ type: 'images', urls: pictures }] : splitHtmlMemoIntoSegments(content);
  return (
    <View className={className}>
      {segments.map((segment, index) => {
        if (segment.type === 'images') {
          return (
            <View key={index} className={cn('flex-row flex-wrap', type === 'html' && 'my-2')}>
              {segment.urls.map((url, place) => (
                <Thumbnail
                  key={place}
                  url={url}
                  name={url.slice(url.lastIndexOf('/') + 1)}
                  size={imageSize}
                  resizeMode="contain"
                  onPress={() => setOpenAt(Math.max(0, pictures.indexOf(url.trim())))}
                  className="me-2 mb-2"
                />
              ))}
            </View>
          );
        }
        const text = stripImgTags(segment.content);
        return (
          hasVisibleHtmlText(text) && (
            <Html
              key={index}
              html={text}
              fontSize={htmlFontSize}
              lineHeight={htmlLineHeight}
              paragraphClassName="mb-1"
            />
          )
        );
      })}
      <PictureViewer urls={pictures} openAt={openAt} onClose={() => setOpenAt(null)} />
    </View>
  );
}
