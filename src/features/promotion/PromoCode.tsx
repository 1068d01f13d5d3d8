import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import { Field } from '@/components/forms/Field';
import { RetryButton } from '@/components/forms/RetryButton';
import { Textarea } from '@/components/forms/Textarea';
import { NoDataView } from '@/components/lists/NoDataView';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Spinner } from '@/components/ui/Spinner';

import { FormatField } from './FormatField';
import { InviteGroupField } from './InviteGroupField';
import { MaterialPreview } from './MaterialPreview';
import { PromoCodeButtons } from './PromoCodeButtons';
import type { MaterialRow } from './useMaterials';
import { usePromoCode } from './usePromoCode';
import { buildDedupedLangOptions, buildSizeOptions } from './variants';
import { VideoFlagFields, type VideoFlagFieldsProps } from './VideoFlagFields';

/** What the sheet's headings and buttons take of the window. */
const FRAME_HEIGHT = 220;
const LEAST_HEIGHT = 360;

interface PromoCodeProps extends VideoFlagFieldsProps {
  material: MaterialRow;
  onClose: () => void;
}

/** Lets the partner choose how a material is embedded, and copy the code or link. */
export function PromoCode({ material, onClose, ...videoFlags }: PromoCodeProps) {
  const { t } = useTranslation('minePublicize');
  const { height } = useSafeAreaFrame();
  const { top, bottom } = useSafeAreaInsets();
  const { title } = material.kind;
  const code = usePromoCode(material, videoFlags.flags);
  const { variants, isLoading, preview, choose } = code;

  const isLink = title === 'landingPages';
  const isPicture = title === 'bannerAds' || title === 'gifs';
  const textTitle = t(isLink ? 'promoLink' : 'code');
  const hasNoGroup = isLink && code.invites.data !== undefined && !code.group;

  return (
    <>
      <SheetScrollView
        style={{ height: Math.max(LEAST_HEIGHT, height - top - bottom - FRAME_HEIGHT) }}
        contentContainerClassName="py-4"
      >
        {isLoading && !preview && (
          <View className="h-40 items-center justify-center">
            <Spinner size={36} />
          </View>
        )}
        {!isLoading && !preview && <NoDataView className="py-6" />}
        {!!preview && (
          <View className="mb-5">
            <MaterialPreview
              url={preview}
              isVideo={title === 'videos'}
              height={180}
              onError={code.onPreviewError}
              className="rounded-lg"
            />
            {isLoading && (
              <View className="absolute end-2 top-2">
                <Spinner />
              </View>
            )}
          </View>
        )}
        {isPicture && (
          <>
            <FormatField
              name="size"
              options={buildSizeOptions(variants)}
              value={code.size}
              isLoading={isLoading}
              onChange={(size) => choose({ size: String(size) })}
            />
            <FormatField
              name="language"
              options={buildDedupedLangOptions(variants)}
              value={code.language}
              isLoading={isLoading}
              onChange={(language) => choose({ language: String(language) })}
            />
          </>
        )}
        {title !== 'videos' && (
          <InviteGroupField
            source={code.invites}
            group={code.group}
            onChange={(group) => choose({ group })}
          />
        )}
        {title === 'bannerAds' && (
          <FormatField
            name="platform"
            options={code.platforms}
            value={code.platform}
            isLoading={code.isLoadingPlatforms}
            onChange={(platform) => choose({ platform })}
          />
        )}
        {title === 'videos' && <VideoFlagFields {...videoFlags} />}
        <Field title={textTitle}>
          {!code.text && code.retry ? (
            <RetryButton onPress={code.retry} />
          ) : (
            <Textarea
              aria-label={textTitle}
              numberOfLines={isPicture ? 7 : 3}
              value={hasNoGroup ? '--' : code.text}
              editable={!isLink}
              // It is there to be selected, not typed in.
              showSoftInputOnFocus={false}
            />
          )}
        </Field>
      </SheetScrollView>
      <PromoCodeButtons text={code.text} isLink={isLink} onClose={onClose} />
    </>
  );
}
