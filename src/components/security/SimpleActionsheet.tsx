import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Image, Pressable, Text, View, type ImageSourcePropType } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';

interface SimpleActionsheetProps {
  isOpen: boolean;
  /** Called when the user leaves the sheet. */
  onClose: () => void;
  hasBackArrow?: boolean;
  picture: ImageSourcePropType;
  title: string;
  /** Stands under the title. */
  children?: ReactNode;
  footerComponent?: ReactNode;
}

/** A tall sheet about one event, with a picture and a title. */
export function SimpleActionsheet({
  isOpen,
  onClose,
  hasBackArrow = false,
  picture,
  title,
  children,
  footerComponent,
}: SimpleActionsheetProps) {
  const { t } = useTranslation();
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={title}
      showHeader={false}
      snapPoints={[80]}
    >
      {hasBackArrow && (
        <Pressable
          role="button"
          aria-label={t('back')}
          onPress={onClose}
          className="-ms-1 size-11 justify-center active:opacity-60"
        >
          <Icon name="back" size={16} className="text-text-900 rtl:-scale-x-100" />
        </Pressable>
      )}
      <SheetScrollView contentContainerClassName="grow items-center justify-center gap-6 py-6">
        <Image source={picture} className="size-20" />
        <Text role="heading" className="text-center text-xl font-semibold text-text-900">
          {title}
        </Text>
        {children}
      </SheetScrollView>
      {footerComponent && <View className="gap-3 py-3">{footerComponent}</View>}
    </CustomActionsheet>
  );
}
