import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { Button, ButtonSpinner, ButtonText } from '@/components/ui/Button';
import { Card } from '@/components/widgets/Card';

import { MaterialPreview } from './MaterialPreview';
import type { MaterialRow } from './useMaterials';

interface MaterialCardProps {
  material: MaterialRow;
  /** The material whose file is on its way, if any. */
  downloading: string | undefined;
  onDownload: (material: MaterialRow) => void;
  onGetCode: (material: MaterialRow) => void;
}

/** A material with what the partner can take along of it. */
export function MaterialCard({ material, downloading, onDownload, onGetCode }: MaterialCardProps) {
  const { t } = useTranslation('minePublicize');
  const { uuid, src, download_src, kind } = material;
  const { title, isFile, codeButton } = kind;
  const isVideo = title === 'videos';
  const isOnItsWay = downloading !== undefined && downloading === uuid;
  return (
    <Card className="mb-3 overflow-hidden p-0">
      <MaterialPreview url={(isVideo ? download_src : src) ?? ''} isVideo={isVideo} height={190} />
      <View className="flex-row gap-3 p-3">
        {isFile && (
          <Button
            variant="outline"
            className="flex-1 px-2"
            disabled={downloading !== undefined || !(download_src || src)}
            aria-busy={isOnItsWay}
            onPress={() => onDownload(material)}
          >
            {isOnItsWay && <ButtonSpinner />}
            <ButtonText>{t('download')}</ButtonText>
          </Button>
        )}
        {codeButton && (
          <Button className="flex-1 px-2" onPress={() => onGetCode(material)}>
            <ButtonText>{t(codeButton)}</ButtonText>
          </Button>
        )}
      </View>
    </Card>
  );
}
