import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, View, type StyleProp, type ViewStyle } from 'react-native';

import { useThrottle } from '@/core/hooks/useThrottle';
import { Toast } from '@/core/toast';
import { DEFAULT_FILE_TYPES, type UploadType } from '@/core/upload/fileTypes';

import { AttachedFiles } from './AttachedFiles';
import { FailedUpload } from './FailedUpload';
import { SourceSheet } from './SourceSheet';
import { UploadButton } from './UploadButton';
import { useFileUpload, type UploadOptions } from './useFileUpload';

const ALL_TYPES: readonly UploadType[] = ['image', 'pdf'];

interface ModernFileUploaderProps extends Partial<UploadOptions> {
  maxCount?: number;
  /** Added to the upload button, or to the custom trigger. */
  className?: string;
  style?: StyleProp<ViewStyle>;
  /** Stands in place of the upload button. */
  children?: ReactNode;
}

/** Attaches pictures and PDF files to a form, whose owner holds the list. */
export function ModernFileUploader({
  selectedFiles = [],
  onFilesChange,
  fileTypes = DEFAULT_FILE_TYPES,
  maxSize = 10,
  maxCount = 3,
  autoUpload = true,
  uploadUrl = 'api/upload/upload_file',
  uploadTypes = ALL_TYPES,
  disabled = false,
  className,
  style,
  children,
  ...callbacks
}: ModernFileUploaderProps) {
  const { t } = useTranslation();
  const [isChoosing, setChoosing] = useState(false);
  const { phase, failed, retry, giveUp, pickPicture, pickDocument } = useFileUpload({
    selectedFiles,
    onFilesChange,
    fileTypes,
    maxSize,
    autoUpload,
    uploadUrl,
    uploadTypes,
    disabled,
    ...callbacks,
  });
  const takesPictures = uploadTypes.includes('image');
  const takesDocuments = uploadTypes.includes('pdf');

  const press = useThrottle(() => {
    if (selectedFiles.length >= maxCount) Toast.error(t('maxFilesLimit', { count: maxCount }));
    else if (takesPictures && takesDocuments) setChoosing(true);
    else if (takesPictures) void pickPicture();
    else if (takesDocuments) void pickDocument();
  });
  const trigger = { onPress: () => press(), className, style };

  return (
    <View>
      <AttachedFiles
        files={selectedFiles}
        onRemove={({ id }) => onFilesChange?.(selectedFiles.filter((file) => file.id !== id))}
      />
      {failed && (
        <FailedUpload failed={failed} isDisabled={disabled} onRetry={retry} onGiveUp={giveUp} />
      )}
      {children ? (
        <Pressable role="button" disabled={disabled || phase !== 'idle'} {...trigger}>
          {children}
        </Pressable>
      ) : (
        <UploadButton
          phase={phase}
          takesPicturesOnly={takesPictures && !takesDocuments}
          count={selectedFiles.length}
          maxCount={maxCount}
          disabled={disabled}
          {...trigger}
        />
      )}
      <SourceSheet
        isOpen={isChoosing}
        onClose={() => setChoosing(false)}
        onPickPicture={pickPicture}
        onPickDocument={pickDocument}
      />
    </View>
  );
}
