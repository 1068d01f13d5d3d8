import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import type { KeywordField as RequestField } from '@/core/api/assetsApi';
import { Toast } from '@/core/toast';

import { FilterButton } from './FilterButton';

const FIELDS = {
  orderNo: 'source_order_no',
  memberId: 'login',
  name: 'source_user_name',
  email: 'source_email',
} as const satisfies Record<string, RequestField>;

type KeywordType = keyof typeof FIELDS;
const TYPES = Object.keys(FIELDS) as KeywordType[];

export interface Keyword {
  field: RequestField;
  text: string;
}

interface FundKeywordSearchSheetProps {
  value: Keyword | undefined;
  onSelectItem: (keyword: Keyword) => void;
  className?: string;
}

/** Looks for movements by their number or by who takes part in them. */
export function FundKeywordSearchSheet(props: FundKeywordSearchSheetProps) {
  const { value, onSelectItem, className } = props;
  const { t } = useTranslation('assetsPandect', { keyPrefix: 'ListDownSelect' });
  const sheet = useRef<CustomActionsheetRef>(null);
  const [type, setType] = useState<KeywordType>('orderNo');
  const [text, setText] = useState('');

  function change(nextType: KeywordType, nextText: string): void {
    setType(nextType);
    setText(nextText);
  }

  function reset(): void {
    change('orderNo', '');
    onSelectItem({ field: FIELDS.orderNo, text: '' });
  }

  function confirm(): void {
    if (!text) return void Toast.error(t('pleaseSelect'));
    onSelectItem({ field: FIELDS[type], text });
    sheet.current?.close();
  }

  return (
    <>
      <FilterButton
        name={t('search')}
        text={value?.text || t('search')}
        onPress={() => sheet.current?.open()}
        className={className}
      />
      <CustomActionsheet ref={sheet} title={t('search')}>
        <View className="gap-4 pt-4">
          <KeywordField
            types={TYPES.map((key) => ({
              key,
              title: t(`keywordTypes.${key}`),
              placeholder: t(`keywordPlaceholders.${key}`),
            }))}
            type={type}
            text={text}
            onChange={change}
          />
          <View className="flex-row gap-3">
            <Button variant="outline" className="flex-1" onPress={reset}>
              <ButtonText>{t('reset')}</ButtonText>
            </Button>
            <Button className="flex-1" onPress={confirm}>
              <ButtonText>{t('confirm')}</ButtonText>
            </Button>
          </View>
        </View>
      </CustomActionsheet>
    </>
  );
}
