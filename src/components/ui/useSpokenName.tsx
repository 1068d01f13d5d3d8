import { useId } from 'react';
import { Platform, Text } from 'react-native';

/**
 * Names a field for TalkBack, which reads what stands in it, be it the placeholder, in place of its
 * `aria-label`: of four numbers nobody would know which is the price. It takes the name from a text
 * beside the field. As nothing of that can be seen, TalkBack does not stop there.
 */
export function useSpokenName(name: string | undefined, shown: string | undefined) {
  const id = useId();
  if (Platform.OS !== 'android' || !name || !shown || shown === name) return undefined;
  return {
    id,
    text: (
      <Text id={id} style={{ position: 'absolute', opacity: 0 }}>
        {name}
      </Text>
    ),
  };
}
