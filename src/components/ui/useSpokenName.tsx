import { useId } from 'react';
import { Platform, Text } from 'react-native';

/**
 * Names a field for TalkBack, which reads what stands in it, be it the placeholder, in place of its
 * `aria-label`: of four numbers nobody would know which is the price. It takes the name from a text
 * beside the field. As nothing of that can be seen, TalkBack does not stop there. It has no height, since
 * it would take the touches of what it covers: the start of the row, where a phone number has its country.
 */
export function useSpokenName(name: string | undefined, shown: string | undefined) {
  const id = useId();
  if (Platform.OS !== 'android' || !name || !shown || shown === name) return undefined;
  return {
    id,
    text: (
      <Text id={id} style={{ position: 'absolute', opacity: 0, height: 0 }}>
        {name}
      </Text>
    ),
  };
}
