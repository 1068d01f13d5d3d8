import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, Text, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import failure from '@/assets/images/base/error.png';
import success from '@/assets/images/base/success.png';
import { useAnnouncement } from '@/components/hooks/useAnnouncement';
import { usePassingMessage } from '@/components/hooks/usePassingMessage';
import { Icon } from '@/components/theme/Icon';
import { withColon } from '@/core/format/withColon';
import { formatAmount } from '@/core/trading/format';
import { getPendingBuySellText } from '@/core/trading/orderTexts';
import type { OrderMessageEvent } from '@/core/trading/types';

interface Banner {
  title: string;
  /** Each line with the texts that share it. */
  lines: string[][];
}

function describe({ event, data }: OrderMessageEvent, t: TFunction<['order', 'common']>): Banner {
  const stops = (TP: string, SL: string) => [
    `${withColon(t('takeProfit'))} ${TP || 0}`,
    `${withColon(t('stopLoss'))} ${SL || 0}`,
  ];
  switch (event) {
    case 'positionupdate':
      return { title: t('tpSl'), lines: [stops(data.TP, data.SL)] };
    case 'pendingupdate':
      return {
        title: t('modifyOrder'),
        lines: [stops(data.TP, data.SL), [`${withColon(t('pendingPrice'))} ${data.PRICE}`]],
      };
    case 'pendingdelete': {
      const { CMD, VOLUME, SYMBOL, OPEN_PRICE } = data;
      const order = [getPendingBuySellText(CMD), VOLUME, t('lots'), SYMBOL];
      return {
        title: t('deleteOrder'),
        lines: [[[...order, t('at'), formatAmount(OPEN_PRICE)].join(' ')]],
      };
    }
    case 'done':
      return { title: data.title, lines: data.lines.map((line) => [line]) };
    case 'failed':
      return { title: t('failed'), lines: [[data.message]] };
    case 'report':
      return { title: t('accountSwitch.title'), lines: [[t('accountSwitch.switchMessage')]] };
  }
}

interface MessageItemProps {
  message: OrderMessageEvent;
  onClose: () => void;
}

/** A banner that slides in, stays for two seconds and slides out. */
export function MessageItem({ message, onClose }: MessageItemProps) {
  const { t } = useTranslation(['order', 'common']);
  const offset = usePassingMessage({ away: -160, there: 0, duration: 2000, onGone: onClose });
  const style = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));
  const { title, lines } = describe(message, t);
  useAnnouncement([title, ...lines.flat()].join(', '));
  return (
    <Animated.View
      aria-live="polite"
      className="absolute inset-x-4 top-4 flex-row gap-3 rounded-xl border border-border-50 dark:border-border-100 bg-background-0 p-3 shadow-lg"
      style={style}
    >
      <Image source={message.event === 'failed' ? failure : success} className="size-6" />
      <View className="flex-1 gap-1">
        <View className="flex-row items-center justify-between gap-3">
          <Text className="shrink text-sm font-bold text-text-900">{title}</Text>
          <Pressable role="button" aria-label={t('common:close')} hitSlop={14} onPress={onClose}>
            <Icon name="x-close" size={16} className="text-text-500" />
          </Pressable>
        </View>
        {lines.map((texts, index) => (
          <View key={index} className="flex-row flex-wrap justify-between gap-x-3">
            {texts.map((text) => (
              <Text key={text} className="text-xs text-text-700">
                {text}
              </Text>
            ))}
          </View>
        ))}
      </View>
    </Animated.View>
  );
}
