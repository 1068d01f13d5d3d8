import { useState } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';

import { useLoaded } from '@/components/lists/useLoaded';
import { decodeTwice } from '@/components/media/decodeHtml';
import { Html } from '@/components/media/Html';
import { Icon } from '@/components/theme/Icon';
import { getArticleDetailApi } from '@/core/api/contentApi';
import type { Numeric } from '@/core/trading/types';

const LINE = 18;
const MAX_HEIGHT = 320;

/** What members should know before they use a channel: two lines of it until they want the rest. */
export function OfflineDepositImportantNotice({ id }: { id?: Numeric }) {
  const [isOpen, setOpen] = useState(false);
  const { data } = useLoaded(Number(id) > 0 ? [Number(id)] : null, ([id]) =>
    getArticleDetailApi({ id }),
  );
  const { title, content } = data ?? {};
  if (typeof content !== 'string' || !content.trim()) return null;

  const text = (
    <Html
      // One with tags was not escaped, and its "&lt;" is meant to be read.
      html={content.includes('<') ? content : decodeTwice(content)}
      fontSize={12}
      lineHeight={LINE}
      paragraphClassName={isOpen ? 'mb-2' : undefined}
    />
  );
  return (
    <View className="mb-3 rounded-lg border border-warning-300 bg-background-warning p-3">
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        className="gap-1.5 active:opacity-80"
      >
        {(!!title || isOpen) && (
          <View className="flex-row items-center gap-2">
            {!!title && <Icon name="tan" size={14} className="text-warning-500" />}
            <Text className="flex-1 text-sm font-medium text-text-900">{title}</Text>
            <Icon name={isOpen ? 'Arrow-up' : 'Arrow-down'} size={16} className="text-text-500" />
          </View>
        )}
        {!isOpen && (
          <View className="overflow-hidden" style={{ maxHeight: 2 * LINE }}>
            {text}
          </View>
        )}
      </Pressable>
      {isOpen && (
        <ScrollView nestedScrollEnabled className="mt-1.5" style={{ maxHeight: MAX_HEIGHT }}>
          {text}
        </ScrollView>
      )}
    </View>
  );
}
