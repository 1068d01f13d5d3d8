import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import noticeDark from '@/assets/images/ibzone/notice-dark.png';
import notice from '@/assets/images/ibzone/notice.png';
import { ThemeImage } from '@/components/widgets/ThemeImage';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

/** Leads to the broker's announcements. */
export function NoticeButton() {
  const { t } = useTranslation();
  const { navigate } = useAppNavigation();
  return (
    <Pressable
      role="button"
      aria-label={t('noticeTitle')}
      onPress={() => navigate('notice')}
      className="size-11 items-center justify-center active:opacity-60"
    >
      <ThemeImage
        lightImage={notice}
        darkImage={noticeDark}
        resizeMode="contain"
        className="size-6"
      />
    </Pressable>
  );
}
