import { useTranslation } from 'react-i18next';
import { View } from 'react-native';
import { useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context';

import { Field } from '@/components/forms/Field';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { RetryButton } from '@/components/forms/RetryButton';
import { Select } from '@/components/forms/Select';
import { Textarea } from '@/components/forms/Textarea';
import { NoDataView } from '@/components/lists/NoDataView';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Spinner } from '@/components/ui/Spinner';

import { InviteGroupField } from './InviteGroupField';
import { MATERIAL_KINDS } from './materialKinds';
import { MaterialPreview } from './MaterialPreview';
import { PromoCodeButtons } from './PromoCodeButtons';
import type { VideoFlags } from './snippets';
import type { MaterialRow } from './useMaterials';
import { usePromoCode } from './usePromoCode';
import { buildDedupedLangOptions, buildSizeOptions } from './variants';

/** What the sheet's headings and buttons take of the window. */
const FRAME_HEIGHT = 220;
const LEAST_HEIGHT = 360;

const FLAGS = [
  ['loop', 'loop'],
  ['muted', 'mute'],
  ['autoplay', 'autoplay'],
] as const;

interface PromoCodeProps {
  material: MaterialRow;
  flags: VideoFlags;
  onFlagsChange: (flags: VideoFlags) => void;
  onClose: () => void;
}

/** Lets the partner choose how a material is embedded, and copy the code or link. */
export function PromoCode({ material, flags, onFlagsChange, onClose }: PromoCodeProps) {
  const { t } = useTranslation('minePublicize');
  const { height } = useSafeAreaFrame();
  const { top, bottom } = useSafeAreaInsets();
  const { title } = MATERIAL_KINDS[material.tab]!;
  const code = usePromoCode(material, flags);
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
            <Field title={t('size')}>
              <Select
                title={t('size')}
                placeholder={t('select')}
                options={buildSizeOptions(variants)}
                value={code.size}
                loading={isLoading}
                disabled={variants.length === 0}
                onChange={({ value }) => choose({ size: String(value) })}
              />
            </Field>
            <Field title={t('language')}>
              <Select
                title={t('language')}
                placeholder={t('select')}
                options={buildDedupedLangOptions(variants)}
                value={code.language}
                loading={isLoading}
                disabled={variants.length === 0}
                onChange={({ value }) => choose({ language: String(value) })}
              />
            </Field>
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
          <Field title={t('platform')}>
            <Select
              title={t('platform')}
              placeholder={t('select')}
              options={code.platforms}
              value={code.platform}
              disabled={code.platforms.length === 0}
              onChange={({ value }) => choose({ platform: value })}
            />
          </Field>
        )}
        {title === 'videos' &&
          FLAGS.map(([flag, text]) => (
            <Field key={flag} title={t(text)}>
              <RadioInlineGroup
                options={[
                  { label: t('yes'), value: 'yes' },
                  { label: t('no'), value: 'no' },
                ]}
                value={flags[flag] ? 'yes' : 'no'}
                onChange={(answer) => onFlagsChange({ ...flags, [flag]: answer === 'yes' })}
              />
            </Field>
          ))}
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
