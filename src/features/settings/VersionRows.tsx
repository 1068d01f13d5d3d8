import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, Text, View } from 'react-native';

import { ListItem } from '@/components/lists/ListItem';
import { StatusBadge } from '@/components/widgets/StatusBadge';
import { isGoogle } from '@/core/environment';
import { usePageLifecycle } from '@/core/hooks/usePageLifecycle';
import { selectOfferedVersion } from '@/shared/update/offeredVersion';
import { checkForUpdate, getDisplayVersion } from '@/shared/update/updateCheck';
import { useAppSelector } from '@/store/hooks';

/** What the build has beyond its version, for the support. */
const HOT_UPDATE_VERSION = 'hotupdate 2';
const PRESSES_TO_REVEAL = 8;

/** Whether the build is one for iPhones, for Google's store or for Android phones without it. */
const BUILD = Platform.OS === 'ios' ? 'i' : isGoogle ? 'g' : 'a';

/** The installed version. Who presses it often enough sees what the support may ask for. */
export function VersionRows() {
  const { t } = useTranslation('settings');
  const isUpdateOffered = useUpdateOffer();
  const [presses, setPresses] = useState(0);
  usePageLifecycle(undefined, () => setPresses(0));
  return (
    <>
      <ListItem
        leftText={t('options.version')}
        rightSlot={
          <View className="shrink flex-row items-center gap-2">
            {isUpdateOffered && <StatusBadge tone="error" text={t('options.newVersion')} />}
            <Text className="shrink text-xs text-text-700">
              {`V ${getDisplayVersion()} (${BUILD})`}
            </Text>
          </View>
        }
        onPress={() => setPresses((count) => count + 1)}
      />
      {presses >= PRESSES_TO_REVEAL && (
        <ListItem leftText="热更新版本" rightText={HOT_UPDATE_VERSION} useRightIcon={false} />
      )}
    </>
  );
}

/** Whether a newer version was on offer when the screen opened. */
function useUpdateOffer(): boolean {
  const offered = useAppSelector(selectOfferedVersion);
  const [atOpening] = useState(offered);
  const [isOffered, setOffered] = useState(false);
  useEffect(() => {
    void checkForUpdate(atOpening).then(({ shouldShowDialog }) => setOffered(shouldShowDialog));
  }, [atOpening]);
  return isOffered;
}
