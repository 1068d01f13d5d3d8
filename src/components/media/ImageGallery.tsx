import { useRef, useState } from 'react';
import { Pressable, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '@/components/theme/Icon';

import { parseAttachments } from './attachments';
import { PdfWebView, type PdfWebViewRef } from './PdfWebView';
import { PictureViewer } from './PictureViewer';
import { Thumbnail } from './Thumbnail';

interface ImageGalleryProps {
  /** Comma-separated file addresses. */
  imageList?: string | null;
  thumbnailSize?: number;
  thumbnailSpacing?: number;
  thumbnailResizeMode?: 'cover' | 'contain';
  showDocuments?: boolean;
  style?: StyleProp<ViewStyle>;
  className?: string;
}

/** Attached files: pictures as thumbnails that open full screen, the others by name. */
export function ImageGallery({
  imageList,
  thumbnailSize = 60,
  thumbnailSpacing = 8,
  thumbnailResizeMode = 'cover',
  showDocuments = true,
  style,
  className,
}: ImageGalleryProps) {
  const pdf = useRef<PdfWebViewRef>(null);
  const [openAt, setOpenAt] = useState<number | null>(null);
  if (!imageList) return null;

  const files = parseAttachments(imageList);
  const pictures = files.filter((file) => file.isImage);
  const documents = showDocuments ? files.filter((file) => !file.isImage) : [];

  return (
    <View style={style} className={className}>
      {pictures.length > 0 && (
        <View className="flex-row flex-wrap" style={{ gap: thumbnailSpacing }}>
          {pictures.map((picture, index) => (
            <Thumbnail
              key={picture.id}
              url={picture.url}
              name={picture.fileName}
              size={thumbnailSize}
              resizeMode={thumbnailResizeMode}
              onPress={() => setOpenAt(index)}
            />
          ))}
        </View>
      )}
      {documents.length > 0 && (
        <View className="mt-2">
          {documents.map((file) => (
            <Pressable
              key={file.id}
              role={file.type === 'pdf' ? 'button' : undefined}
              disabled={file.type !== 'pdf'}
              onPress={() => pdf.current?.open(file.url, file.fileName)}
              className="mb-2 w-full flex-row items-center gap-3 py-2 active:opacity-70"
              hitSlop={4}
            >
              <Text numberOfLines={1} className="flex-1 text-xs text-text-900">
                {file.fileName}
              </Text>
              <Icon name="eyes" size={20} className="text-text-500" />
            </Pressable>
          ))}
        </View>
      )}
      <PictureViewer
        urls={pictures.map((picture) => picture.url)}
        openAt={openAt}
        onClose={() => setOpenAt(null)}
      />
      <PdfWebView ref={pdf} />
    </View>
  );
}
