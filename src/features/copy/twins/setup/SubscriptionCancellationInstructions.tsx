/*
 * Shows what a follower agrees to in a sheet, with opening, closing and confirming passed straight
 * through to RulesSheet. The follow config supplies the number of free days, which is put into the
 * intro and the bulleted items. Those items come from a table of text keys, so one piece of markup
 * serves each section, whatever its length.
 */
import { Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { Icon, type IconName } from '@/components/theme/Icon';
import { Divider } from '@/components/ui/Divider';

import { RulesSheet } from '../../pieces/agreement/RulesSheet';
import type { TwinProduct } from '../product';
import { useTwinText } from '../texts';

/**
 * Apart from product, the props are spread onto RulesSheet as they stand, so a prop added here
 * reaches the sheet as well.
 */
interface InstructionsProps {
  product: TwinProduct;
  isOpen: boolean;
  onClose: () => void;
  onConfirm: () => void;
}

/**
 * The first key of a row is the title and the rest are items. They double as React keys, so an
 * item must not stand twice in its row, nor a title in two rows.
 */
const SECTIONS = [
  ['subscriberCancellation.title', 'subscriberCancellation.item1', 'subscriberCancellation.item2'],
  ['activationRenewal.title', 'activationRenewal.item1', 'activationRenewal.item2'],
  ['publisherCancels.title', 'publisherCancels.item1'],
] as const;

/** What a follower accepts before the copy begins: refunds, renewal and risks. */
export function SubscriptionCancellationInstructions({ product, ...sheet }: InstructionsProps) {
  const t = useTwinText(product, 'tabs');
  const { data } = useLoaded(sheet.isOpen ? [] : null, product.api.getFollowConfig);
  // A dash stands in until the config has come or when it names no number. Only null and undefined
  // fall back, so 0 free days shows as "0".
  const freeDays = String(data?.free_days ?? '-');
  return (
    <RulesSheet
      {...sheet}
      title={t(`subscriptionCancellation.${product.setup.rulesTitle}`)}
      confirmText={t('subscriptionCancellation.confirm')}
    >
      <Heading
        glyph="kyc_tips"
        glyphClass="text-info-500"
        text={t('subscriptionCancellation.followRefundInstructions')}
      />
      <View className="rounded-lg bg-background-50 p-3">
        <Text className="text-sm font-semibold text-text-900">
          {t('subscriptionCancellation.intro', { freeDays })}
        </Text>
      </View>
      <View className="gap-4 rounded-lg bg-background-50 p-3">
        {SECTIONS.map(([title, ...items]) => (
          <View key={title} className="gap-1">
            <Text className="text-sm font-semibold text-text-900">
              {t(`subscriptionCancellation.${title}`)}
            </Text>
            {items.map((item) => (
              <View key={item} className="flex-row gap-2">
                <Text className="text-sm text-text-700">•</Text>
                <Text className="flex-1 text-sm text-text-700">
                  {t(`subscriptionCancellation.${item}`, { freeDays })}
                </Text>
              </View>
            ))}
          </View>
        ))}
      </View>
      <Heading
        glyph="lps"
        glyphClass="text-warning-500"
        text={t('subscriptionCancellation.copyRiskTip')}
      />
      <View className="rounded-lg bg-background-50 p-3">
        <Text className="text-sm text-text-700">
          {t('subscriptionCancellation.copyRiskTipContent')}
        </Text>
      </View>
    </RulesSheet>
  );
}

interface HeadingProps {
  glyph: IconName;
  glyphClass: string;
  text: string;
}

/**
 * The two dividers share what width the text leaves, which keeps the text centred. As a const
 * below its user it works because it is read on render, after the module has run.
 */
const Heading = ({ glyph, glyphClass, text }: HeadingProps) => (
  <View className="flex-row items-center gap-2">
    <Divider className="flex-1" />
    <Icon name={glyph} size={16} className={glyphClass} />
    <Text className="max-w-[80%] shrink text-center text-sm font-bold text-text-950">{text}</Text>
    <Divider className="flex-1" />
  </View>
);
