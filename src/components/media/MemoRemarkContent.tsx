import { useState } from 'react';
import { Image, Pressable, Text, View } from 'react-native';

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
            <Thumbnails
              key={index}
              urls={segment.urls}
              size={imageSize}
              className={type === 'html' ? 'my-2' : undefined}
              onOpen={(url) => setOpenAt(Math.max(0, pictures.indexOf(url.trim())))}
            />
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

interface ThumbnailsProps {
  urls: readonly string[];
  size: number;
  className?: string;
  onOpen: (url: string) => void;
}

function Thumbnails({ urls, size, className, onOpen }: ThumbnailsProps) {
  return (
    <View className={cn('flex-row flex-wrap', className)}>
      {urls.map((url, index) => (
        <Pressable
          key={index}
          role="button"
          aria-label={url.slice(url.lastIndexOf('/') + 1)}
          onPress={() => onOpen(url)}
          className="me-2 mb-2 overflow-hidden rounded bg-background-100 active:opacity-70"
          style={{ width: size, height: size }}
        >
          <Image source={{ uri: url }} resizeMode="contain" className="size-full" />
        </Pressable>
      ))}
    </View>
  );
}
