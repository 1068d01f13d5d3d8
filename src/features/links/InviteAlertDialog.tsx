import { useImperativeHandle, useState, type Ref } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';

import picture from '@/assets/images/qel/ic_invite_reg.png';
import { Button, ButtonText } from '@/components/ui/Button';
import { Overlay } from '@/components/ui/Overlay';

export interface InviteAlertDialogRef<Payload> {
  open: (payload: Payload, cancelReason?: string) => void;
  close: () => void;
}

interface InviteAlertDialogProps<Payload> {
  ref: Ref<InviteAlertDialogRef<Payload>>;
  title: string;
  labelFirst: string;
  labelTwo: string;
  /** On the button that confirms. */
  leftButtonText: string;
  rightButtonText: string;
  onConfirm: (payload: Payload) => void;
  onCancel: (reason: string) => void;
}

/** Asks whether to follow an invitation. Only its two buttons answer. */
export function InviteAlertDialog<Payload>({
  ref,
  title,
  labelFirst,
  labelTwo,
  leftButtonText,
  rightButtonText,
  onConfirm,
  onCancel,
}: InviteAlertDialogProps<Payload>) {
  const [opened, setOpened] = useState<{ payload: Payload; cancelReason: string }>();

  useImperativeHandle(ref, () => ({
    open: (payload, cancelReason = 'close') => setOpened({ payload, cancelReason }),
    close: () => setOpened(undefined),
  }));

  function answer(callback: (opened: { payload: Payload; cancelReason: string }) => void) {
    setOpened(undefined);
    if (opened) callback(opened);
  }

  return (
    <Overlay isOpen={opened !== undefined} label={title}>
      <View className="absolute inset-0 bg-black/40 dark:bg-black/60" />
      <ScrollView contentContainerClassName="grow items-center justify-center py-6">
        <View className="mt-[90px] w-[320px] rounded-3xl bg-background-0 px-6 pb-4">
          <Image source={picture} className="-mt-[90px] h-[180px] w-[180px] self-center" />
          <Text role="heading" className="text-center text-lg font-semibold text-warning-500">
            {title}
          </Text>
          <View className="gap-1 pb-6 pt-3">
            <Text className="text-center text-sm text-text-900">{labelFirst}</Text>
            <Text className="text-center text-sm text-text-900">{labelTwo}</Text>
          </View>
          <View className="gap-3">
            <Button onPress={() => answer(({ payload }) => onConfirm(payload))}>
              <ButtonText>{leftButtonText}</ButtonText>
            </Button>
            <Button
              variant="link"
              onPress={() => answer(({ cancelReason }) => onCancel(cancelReason))}
            >
              <ButtonText className="text-primary-500">{rightButtonText}</ButtonText>
            </Button>
          </View>
        </View>
      </ScrollView>
    </Overlay>
  );
}
