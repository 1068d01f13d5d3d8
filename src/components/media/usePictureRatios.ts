import { useEffect, useState } from 'react';
import { Image } from 'react-native';

/**
 * Learns the width of each picture by its height. Null stands for a picture that can't be had, and
 * nothing for one that is on its way. Another `attempt` tries the missing ones again.
 */
export function usePictureRatios(uris: readonly (string | undefined)[], attempt?: unknown) {
  const [ratios, setRatios] = useState<Record<string, number | null>>({});
  const wanted = uris.filter(Boolean).join('\n');
  useEffect(() => {
    const learn = (uri: string, ratio: number) =>
      setRatios((known) => ({
        ...known,
        [uri]: ratio > 0 && Number.isFinite(ratio) ? ratio : null,
      }));
    for (const uri of wanted ? wanted.split('\n') : []) {
      Image.getSize(
        uri,
        (width, height) => learn(uri, width / height),
        () => learn(uri, 0),
      );
    }
  }, [wanted, attempt]);
  return (uri: string | undefined): number | null | undefined => (uri ? ratios[uri] : null);
}
