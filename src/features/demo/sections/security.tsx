import { useRef } from 'react';
import { Text } from 'react-native';

import {
  SecurityVerification,
  type SecurityVerificationRef,
} from '@/components/security/SecurityVerification';
import { Button, ButtonText } from '@/components/ui/Button';
import { usePasskey } from '@/core/hooks/usePasskey';
import { Toast } from '@/core/toast';
import { useWithdrawEntry } from '@/shared/funding/useWithdrawEntry';
import { useAppSelector } from '@/store/hooks';
import type { VerificationOptions } from '@/store/security/verificationState';
import { setToken } from '@/store/session';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { Group } from '../Group';

const NEW_DEVICE: VerificationOptions = {
  securityCode: 'new_device_login',
  identifierId: 'trader@demo.example',
  channel: '2',
  onFlow: true,
  loginData: {
    security_code: 'new_device_login',
    main_device_login: 1,
    has_default_device: 1,
    is_default_device: 0,
    email_text: 'trader@demo.example',
  },
};

/** The verification before sensitive operations, against whatever server the app talks to. */
export function SecuritySection() {
  const verification = useRef<SecurityVerificationRef>(null);
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const { isLoading, register, authenticate } = usePasskey();
  const { isAsking, enterWithdraw } = useWithdrawEntry();

  const verify = (options: VerificationOptions) =>
    verification.current?.show({
      onSuccess: (key) => Toast.success(key ? 'Verified' : 'No verification needed'),
      ...options,
    });
  const addPasskey = () =>
    verify({
      securityCode: 'add_credential',
      onSuccess: async (key) => {
        if (await register(key)) Toast.success('Passkey added');
      },
    });
  const signIn = async () => {
    const reply = await authenticate();
    if (!reply) return;
    await setToken(reply.data);
    Toast.success('Signed in');
  };

  return (
    <>
      <Group title="Verification">
        <Button onPress={() => verify(NEW_DEVICE)}>
          <ButtonText>Sign in on a new device</ButtonText>
        </Button>
        <Button disabled={!isLoggedIn} onPress={() => verify({ securityCode: 'withdraw' })}>
          <ButtonText>Verify a withdrawal</ButtonText>
        </Button>
        <Button disabled={!isLoggedIn || isAsking} onPress={() => enterWithdraw()}>
          <ButtonText>Withdraw, unless it is barred</ButtonText>
        </Button>
        {!isLoggedIn && (
          <Text className="text-xs text-text-500">A withdrawal needs a signed-in member.</Text>
        )}
      </Group>
      <Group title="Passkeys">
        <Button disabled={!isLoggedIn || isLoading} onPress={addPasskey}>
          <ButtonText>Add a passkey</ButtonText>
        </Button>
        <Button variant="outline" disabled={isLoading} onPress={signIn}>
          <ButtonText>Sign in with a passkey</ButtonText>
        </Button>
      </Group>
      <SecurityVerification ref={verification} />
    </>
  );
}
