import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import { PdfWebView, type PdfWebViewRef } from '@/components/media/PdfWebView';
import { PictureViewer } from '@/components/media/PictureViewer';
import { Thumbnail } from '@/components/media/Thumbnail';
import { Icon } from '@/components/theme/Icon';
import { Toast } from '@/core/toast';
import { isPictureName } from '@/core/upload/fileTypes';
import type { UploadedFileItem } from '@/core/upload/prepareFile';

interface AttachedFilesProps {
  files: readonly UploadedFileItem[];
  onRemove: (file: UploadedFileItem) => void;
}

const isPicture = ({ type, file_path = '' }: UploadedFileItem) =>
  type.startsWith('image/') || isPictureName(file_path);

const addressOf = ({ file_path, uri }: UploadedFileItem) => file_path || uri;

/** The files of a form: pictures as thumbnails that open full screen, the others by name. */
export function AttachedFiles({ files, onRemove }: AttachedFilesProps) {
  const { t } = useTranslation();
  const pdf = useRef<PdfWebViewRef>(null);
  const [openAt, setOpenAt] = useState<number | null>(null);
  if (files.length === 0) return null;

  const pictures = files.filter(isPicture);
  const documents = files.filter((file) => !isPicture(file));

  const openDocument = ({ file_path, name }: UploadedFileItem) => {
    if (file_path) pdf.current?.open(file_path, name || 'Document');
    else Toast.error(t('pdfPathMissing'));
  };

  return (
    <View className="mt-2 mb-3 gap-2">
      {pictures.length > 0 && (
        <View className="flex-row flex-wrap gap-x-3 gap-y-2">
          {pictures.map((picture, index) => (
            <View key={picture.id}>
              <Thumbnail
                url={addressOf(picture)}
                name={picture.name}
                size={60}
                onPress={() => setOpenAt(index)}
                className="rounded-lg"
              />
              <Pressable
                role="button"
                aria-label={t('removeItem', { name: picture.name })}
                hitSlop={14}
                onPress={() => onRemove(picture)}
                className="absolute -end-[5px] -top-[5px] rounded-full bg-background-500"
              >
                <Icon name="cha" size={17} className="text-text-0" />
              </Pressable>
            </View>
          ))}
        </View>
      )}
      {documents.map((file) => (
        <View
          key={file.id}
          className="h-12 flex-row items-center rounded-lg border border-border-100 bg-background-0"
        >
          <Pressable
            role="button"
            onPress={() => openDocument(file)}
            className="h-full flex-1 justify-center ps-3 active:opacity-70"
          >
            <Text numberOfLines={1} className="text-sm font-medium text-text-700">
              {file.name}
            </Text>
          </Pressable>
          <Pressable
            role="button"
            aria-label={t('removeItem', { name: file.name })}
            onPress={() => onRemove(file)}
            className="h-full justify-center px-3"
          >
            <Icon name="cha" size={24} className="text-text-500" />
          </Pressable>
        </View>
      ))}
      <PictureViewer
        urls={pictures.map(addressOf)}
        openAt={openAt}
        onClose={() => setOpenAt(null)}
      />
      <PdfWebView ref={pdf} />
    </View>
  );
}
