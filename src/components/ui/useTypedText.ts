import { useEffect, useState } from 'react';

interface TypedText {
  value?: string;
  onChangeText?: (text: string) => void;
}

/**
 * Shows what was typed until the owner of the text has answered. The answer reaches a field in a
 * sheet or a dialog one render late. A phone's field that fell back to its old text meanwhile would
 * lose its cursor and the word that the keyboard is composing.
 */
export function useTypedText({ value, onChangeText }: TypedText): TypedText {
  const [typed, setTyped] = useState<string>();

  useEffect(() => {
    // eslint-disable-next-line react-hooks/set-state-in-effect -- one render is what it is for
    setTyped(undefined);
  }, [typed]);

  if (value === undefined) return { onChangeText };
  return {
    value: typed ?? value,
    onChangeText(text) {
      setTyped(text);
      onChangeText?.(text);
    },
  };
}
