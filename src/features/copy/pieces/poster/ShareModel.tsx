import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { toggleValue } from '@/components/forms/picker/options';
import { RadioInlineGroup } from '@/components/forms/RadioInlineGroup';
import { RetryButton } from '@/components/forms/RetryButton';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Checkbox } from '@/components/widgets/Checkbox';
import { usePictureSaving } from '@/shared/files/usePictureSaving';

import { PERIOD_NAMES } from './periods';
import { ShareButtons } from './ShareButtons';
import { ShareContent, type Indicator } from './ShareContent';
import { useSharePoster, type PosterSource } from './useSharePoster';

interface PosterProps {
  source: PosterSource;
  /** Until the server has told the name that it shares. */
  name?: string;
  /** The publisher's, until then. */
  nickname?: string;
  currency?: string;
  /** The figures know better what they are in. */
  hasOwnCurrency?: boolean;
  /** Whether the product has a level of risk. */
  showRiskLevel?: boolean;
}

interface ShareModelProps extends PosterProps {
  isOpen: boolean;
  onClose: () => void;
}

/** The sheet in which members make a poster of a product, and share it or its link. */
export function ShareModel({ isOpen, onClose, ...poster }: ShareModelProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'shareModel' });
  const [indicators, setIndicators] = useState<Indicator[]>(['totalProfitLoss', 'maxDrawdown']);
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t('title')}>
      <SheetScrollView contentContainerClassName="gap-4 pt-4">
        <Poster {...poster} indicators={indicators} onIndicatorsChange={setIndicators} />
      </SheetScrollView>
    </CustomActionsheet>
  );
}

interface ChosenPosterProps extends PosterProps {
  indicators: readonly Indicator[];
  onIndicatorsChange: (indicators: Indicator[]) => void;
}

function Poster({
  source,
  name = '',
  nickname = '',
  currency = '-',
  hasOwnCurrency = false,
  showRiskLevel = false,
  indicators,
  onIndicatorsChange,
}: ChosenPosterProps) {
  const { t } = useTranslation('pamm', { keyPrefix: 'shareModel' });
  const { figures, status, reload, period, choosePeriod, ...invitation } = useSharePoster(source);
  const failureText = useTranslation('pamm').t('common.downloadFailed');
  const { view, isSaving, save } = usePictureSaving('poster.png', failureText);
  const offered: Indicator[] = ['totalProfitLoss', 'maxDrawdown', 'netValue'];
  if (showRiskLevel) offered.push('riskLevel');

  return (
    <>
      <ShareContent
        ref={view}
        name={figures?.pamm_name || figures?.name || name}
        nickname={figures?.nickname || nickname}
        figures={figures}
        currency={(hasOwnCurrency && figures?.currency) || currency}
        indicators={indicators}
        period={period}
        {...invitation}
      />
      {status === 'failed' && <RetryButton onPress={reload} />}
      <View className="gap-1">
        <Text className="text-sm font-semibold text-text-950">{t('labels.dataPeriod')}</Text>
        <RadioInlineGroup
          direction="wrap"
          options={PERIOD_NAMES.map(([value, key]) => ({ value, label: t(`timePeriods.${key}`) }))}
          value={period.days}
          onChange={choosePeriod}
        />
      </View>
      <View className="gap-3">
        <Text className="text-sm font-semibold text-text-950">{t('labels.displayIndicators')}</Text>
        <View className="flex-row flex-wrap gap-x-4 gap-y-3">
          {offered.map((indicator) => (
            <Checkbox
              key={indicator}
              checked={indicators.includes(indicator)}
              onPress={() => onIndicatorsChange(toggleValue(indicators, indicator))}
              size={20}
              indicatorShape="roundedSquare"
            >
              <Text className="text-sm text-text-900">{t(`labels.${indicator}`)}</Text>
            </Checkbox>
          ))}
        </View>
      </View>
      <ShareButtons
        {...invitation}
        isLoading={status === 'loading' && !invitation.link}
        canSave={figures !== undefined && !isSaving}
        onSave={() => void save()}
      />
    </>
  );
}
