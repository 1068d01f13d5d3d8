import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { Button, ButtonText } from '@/components/ui/Button';
import { Copy } from '@/components/widgets/Copy';
import { Toast } from '@/core/toast';
import { openOutside } from '@/platform/links';

interface PromoCodeButtonsProps {
  /** The code or link; empty while there is none to take along. */
  text: string;
  isLink: boolean;
  onClose: () => void;
}

export function PromoCodeButtons({ text, isLink, onClose }: PromoCodeButtonsProps) {
  const { t } = useTranslation('minePublicize');

  async function openPromoLinkOutside() {
    try {
      if (!/^https?:/i.test(text)) throw new Error('Not a page');
      await openOutside(text);
    } catch {
      Toast.error(t('copyFailed'));
    }
  }

  return (
    <View className="pt-3">
      {isLink && !text && (
        <Text numberOfLines={2} className="pb-2 text-end text-xs text-text-500">
          {t('noPromoLinkHint')}
        </Text>
      )}
      <View className="flex-row gap-3">
        {isLink ? (
          <Button
            variant="outline"
            className="flex-1"
            disabled={!text}
            onPress={openPromoLinkOutside}
          >
            <ButtonText>{t('look')}</ButtonText>
          </Button>
        ) : (
          <Button variant="outline" className="flex-1" onPress={onClose}>
            <ButtonText>{t('cancel')}</ButtonText>
          </Button>
        )}
        <Copy
          value={text}
          disabled={!text}
          onCopy={() => Toast.success(t('copySuccess'))}
          onError={() => Toast.error(t('copyFailed'))}
          className="h-11 flex-1 items-center justify-center rounded-lg bg-primary-950 px-4"
        >
          <ButtonText>{t('copy')}</ButtonText>
        </Copy>
      </View>
    </View>
  );
}
