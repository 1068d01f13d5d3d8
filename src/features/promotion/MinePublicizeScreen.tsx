import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { PagedList } from '@/components/lists/PagedList';
import { BackButton } from '@/components/page/BackButton';
import { Page } from '@/components/page/Page';
import { HorizontalMenu } from '@/components/widgets/HorizontalMenu';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';

import { MaterialCard } from './MaterialCard';
import { MaterialFilters } from './MaterialFilters';
import { MATERIAL_KINDS } from './materialKinds';
import { PromoCodeSheet, type PromoCodeSheetRef } from './PromoCodeSheet';
import { useDownload } from './useDownload';
import { useMaterials } from './useMaterials';

/** What the broker gives its partners to advertise with. */
export default function MinePublicizeScreen() {
  const { t } = useTranslation('minePublicize');
  const { goBack } = useAppNavigation();
  const { kind, openKind, list, listKey, ...filters } = useMaterials();
  const { downloading, download } = useDownload();
  const codeSheet = useRef<PromoCodeSheetRef>(null);

  return (
    <Page
      useNavHeader={false}
      isScrollView={false}
      safeAreaEdges={['top', 'bottom']}
      contentPadX={false}
      contentPadTop={false}
    >
      <View className="flex-row items-center bg-background-0 ps-3">
        <BackButton onPress={goBack} />
        <HorizontalMenu
          menuItems={MATERIAL_KINDS.map(({ title, label }) => ({ title: t(title), label }))}
          activeIndex={MATERIAL_KINDS.indexOf(kind)}
          onMenuPress={(index) => openKind(MATERIAL_KINDS[index]!)}
          className="flex-1"
        />
      </View>
      <MaterialFilters kind={kind} {...filters} />
      <PagedList
        key={listKey}
        list={list}
        endThreshold={0.5}
        contentClassName="px-3 pt-3"
        renderItem={(material) => (
          <MaterialCard
            material={material}
            downloading={downloading}
            onDownload={download}
            onGetCode={(material) => codeSheet.current?.open(material)}
          />
        )}
      />
      <PromoCodeSheet ref={codeSheet} />
    </Page>
  );
}
