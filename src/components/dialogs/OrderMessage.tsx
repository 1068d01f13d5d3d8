import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FloatingLayer } from '@/components/ui/Overlay';
import type { OrderMessageEvent } from '@/core/trading/types';
import { store } from '@/store';
import { removeMessageData, selectMessageData } from '@/store/slice/OrderSlice';

import { MessageItem } from './MessageItem';

interface TakenMessage {
  /** A running number: two messages of one order may come at the same moment. */
  id: number;
  message: OrderMessageEvent;
}

let taken = 0;

/** Shows the notices of the trade queue as banners at the top of the screen, each the moment it is queued. */
export function OrderMessage() {
  const { top } = useSafeAreaInsets();
  const [banners, setBanners] = useState<TakenMessage[]>([]);

  useEffect(() => {
    function takeNext() {
      const [message] = selectMessageData(store.getState());
      if (!message) return;
      setBanners((shown) => [...shown, { id: ++taken, message }]);
      // Comes back here for the one after it.
      store.dispatch(removeMessageData());
    }
    const unsubscribe = store.subscribe(takeNext);
    takeNext();
    return unsubscribe;
  }, []);

  const remove = (id: number) => setBanners((shown) => shown.filter((banner) => banner.id !== id));
  if (banners.length === 0) return null;
  return (
    <FloatingLayer>
      <View pointerEvents="box-none" className="absolute inset-x-0 h-40" style={{ top }}>
        {banners.map(({ id, message }) => (
          <MessageItem key={id} message={message} onClose={() => remove(id)} />
        ))}
      </View>
    </FloatingLayer>
  );
}
