import { useState } from 'react';
import { useTranslation } from 'react-i18next';

import { Footer } from '@/components/page/Footer';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';

import { formatDay, startDay, type DateKind } from './dateChoice';
import { YearMonthDay } from './YearMonthDay';

interface DateWheelsProps {
  kind: DateKind;
  /** "2007-03-15", or empty. */
  value: string;
  onConfirm: (date: string) => void;
  onClose: () => void;
}

export function DateSheet({ isOpen, ...wheels }: DateWheelsProps & { isOpen: boolean }) {
  const { t } = useTranslation('kyc');
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={wheels.onClose}
      title={t('datePickerSelect.title')}
      useBottomSafeArea={false}
      isShowContentPadding={false}
    >
      <DateWheels {...wheels} />
    </CustomActionsheet>
  );
}

/** Made afresh whenever the sheet opens, and so begins with the date of the field. */
function DateWheels({ kind, value, onConfirm, onClose }: DateWheelsProps) {
  const { t } = useTranslation('kyc');
  const [day, setDay] = useState(() => startDay(kind, value));
  return (
    <>
      <YearMonthDay kind={kind} day={day} onChangeDate={setDay} />
      <Footer className="flex-row gap-2.5">
        <Button className="h-12 flex-1 bg-background-100" onPress={onClose}>
          <ButtonText className="text-base text-text-900">
            {t('datePickerSelect.cancel')}
          </ButtonText>
        </Button>
        <Button className="h-12 flex-1" onPress={() => onConfirm(formatDay(day))}>
          <ButtonText className="text-base">{t('datePickerSelect.confirm')}</ButtonText>
        </Button>
      </Footer>
    </>
  );
}
