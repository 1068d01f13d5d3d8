import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable, Text, View } from 'react-native';

import facebook from '@/assets/images/copy/facebook.png';
import twitterDark from '@/assets/images/copy/twitter-dark.png';
import twitter from '@/assets/images/copy/twitter.png';
import { Icon, type IconName } from '@/components/theme/Icon';
import { CONTROL_TEXT_SCALE } from '@/components/theme/screenSize';
import { cn } from '@/components/ui/cn';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import type { Id } from '@/core/api/shapes';
import { copyText } from '@/core/copyToClipboard';
import { Toast } from '@/core/toast';
import { openOutside } from '@/platform/links';

import { shareTargets } from './shareLink';

interface ShareButtonsProps {
  memberId: Id;
  link?: string;
  /** The link may still come. */
  isLoading: boolean;
  canSave: boolean;
  onSave: () => void;
}

const Glyph = ({ name }: { name: IconName }) => (
  <Icon name={name} size={24} className="text-text-900" />
);

/** The ways to hand a poster or its link on. */
export function ShareButtons({ memberId, link, isLoading, canSave, onSave }: ShareButtonsProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'shareModel' });
  const text = t('messages.shareText', { code: memberId });
  const failed = () => Toast.error(t('messages.unsupportedShareMethod'));

  const copy = async (link: string) => {
    await copyText(link);
    Toast.success(t('messages.copySuccess'));
  };
  const sendEmail = (shareUrl: string) => {
    const body = t('messages.emailBody', { shareText: text, shareUrl });
    return openOutside(shareTargets.email(body, t('messages.emailSubject'))).catch(() =>
      Toast.error(t('messages.noEmailApp')),
    );
  };
  const post = (to: 'facebook' | 'twitter', failure: string) => (link: string) =>
    openOutside(shareTargets[to](text, link)).catch(() => Toast.error(failure));
  /** Hands the link on, if there is one. */
  const byLink = (send: (link: string) => Promise<void>) => ({
    isReady: !isLoading,
    onPress: () => (link ? void send(link).catch(failed) : failed()),
  });

  return (
    <View className="flex-row">
      <ShareButton
        label={t('shareOptions.saveImage')}
        icon={<Glyph name="download" />}
        isReady={canSave}
        onPress={onSave}
      />
      <ShareButton
        label={t('shareOptions.copyLink')}
        icon={<Glyph name="link" />}
        {...byLink(copy)}
      />
      <ShareButton
        label={t('shareOptions.sendEmail')}
        icon={<Glyph name="mail" />}
        {...byLink(sendEmail)}
      />
      <ShareButton
        label={t('shareOptions.facebook')}
        icon={<ThemeImage fallbackImage={facebook} />}
        {...byLink(post('facebook', t('messages.cannotOpenFacebook')))}
      />
      <ShareButton
        label={t('shareOptions.twitter')}
        icon={<ThemeImage lightImage={twitter} darkImage={twitterDark} />}
        {...byLink(post('twitter', t('messages.cannotOpenTwitter')))}
      />
    </View>
  );
}

interface ShareButtonProps {
  label: string;
  icon: ReactNode;
  isReady: boolean;
  onPress: () => void;
}

const ShareButton = ({ label, icon, isReady, onPress }: ShareButtonProps) => (
  <Pressable
    role="button"
    disabled={!isReady}
    onPress={onPress}
    className={cn('flex-1 items-center gap-1', isReady ? 'active:opacity-70' : 'opacity-50')}
  >
    <View className="size-11 items-center justify-center rounded-lg bg-background-50">{icon}</View>
    <Text
      numberOfLines={2}
      maxFontSizeMultiplier={CONTROL_TEXT_SCALE}
      className="text-center text-[10px] text-text-900"
    >
      {label}
    </Text>
  </Pressable>
);
