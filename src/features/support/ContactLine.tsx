/*
 * Lays out one contact text in a row, behind an optional icon and an optional flag. The two are
 * tested independently, so passing both shows the icon first and then the flag, and passing
 * neither leaves the text alone. The text goes through leftToRight before it is drawn.
 */
import { Image, View } from 'react-native';

import { Icon, type IconName } from '@/components/theme/Icon';
import { DashedUnderlineText } from '@/components/widgets/DashedUnderlineText';
import { getFlagImage } from '@/core/countries/getFlagImage';
import { leftToRight } from '@/core/format/leftToRight';

interface ContactLineProps {
  text: string;
  icon?: IconName;
  /** The code of the country whose flag stands in place of the icon. */
  country?: string;
}

/** One way to reach somebody. */
export const ContactLine = ({ text, icon, country }: ContactLineProps) => (
  <View className="flex-row items-center gap-2.5">
    {icon && <Icon name={icon} size={18} className="text-text-600" />}
    {country && (
      <Image
        aria-hidden
        source={getFlagImage(country)}
        className="h-4 w-[21px] border border-border-50"
      />
    )}
    <View className="shrink">
      <DashedUnderlineText className="text-sm leading-6 text-text-900">
        {leftToRight(text)}
      </DashedUnderlineText>
    </View>
  </View>
);
