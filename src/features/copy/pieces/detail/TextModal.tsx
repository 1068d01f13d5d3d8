import { useTranslation } from 'react-i18next';
import { Text, useWindowDimensions } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';

/** Who or what the text introduces. */
const TITLES = { 1: 'personalIntro', 2: 'tradingIntro', 3: 'signalIntro' } as const;

interface TextModalProps {
  isOpen: boolean;
  onClose: () => void;
  text: string;
  titleType: keyof typeof TITLES;
}

/** Shows the whole of a text that a page has cut. */
export function TextModal({ isOpen, onClose, text, titleType }: TextModalProps) {
  const { t } = useTranslation();
  const { height } = useWindowDimensions();
  return (
    <CustomActionsheet isOpen={isOpen} onClose={onClose} title={t(TITLES[titleType])}>
      <SheetScrollView style={{ maxHeight: height * 0.6 }} contentContainerClassName="py-3">
        <Text className="rounded-lg bg-background-50 p-3 text-sm text-text-900">{text || '-'}</Text>
      </SheetScrollView>
    </CustomActionsheet>
  );
}
