import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { toggleValue } from '@/components/forms/picker/options';
import { OptionSheet } from '@/components/forms/picker/OptionSheet';
import type { CustomActionsheetRef } from '@/components/sheets/CustomActionsheet';
import { Button, ButtonText } from '@/components/ui/Button';
import { updateMoneyChangeSearchConfig } from '@/core/api/securityApi';
import { Toast } from '@/core/toast';

import { useRenewed } from '../useRenewed';

import { FilterButton } from './FilterButton';

interface FundTypeFilterSheetProps {
  /** Another number loads the types anew. */
  loads: number;
  /** Ids in the order in which they were chosen; none for all types. */
  value: readonly string[];
  onTypeChange: (ids: string[]) => void;
  className?: string;
}

/** Picks the kinds of movements. The marks stay as they are when the sheet is left without a word. */
export function FundTypeFilterSheet(props: FundTypeFilterSheetProps) {
  const { loads, value, onTypeChange, className } = props;
  const { t, i18n } = useTranslation('assetsPandect', { keyPrefix: 'ListDownSelect' });
  const sheet = useRef<CustomActionsheetRef>(null);
  const config = useRenewed(loads, [i18n.language], async () => {
    const { type } = (await updateMoneyChangeSearchConfig()).data;
    // A reply without any leaves those that are listed.
    return { data: type.length > 0 ? type : null };
  });
  const [marked, setMarked] = useState<'all' | string[]>('all');

  const types = (config.data ?? []).map(({ label, ext_id, value }) => ({
    label,
    id: ext_id ?? value ?? '',
  }));
  const nameOf = (id: string) => types.find((type) => type.id === id)?.label ?? id;

  function confirm(): void {
    if (marked.length === 0) return void Toast.error(t('selectType'));
    onTypeChange(marked === 'all' ? [] : marked);
    sheet.current?.close();
  }

  const all = {
    key: 'all',
    label: t('allTypes'),
    isChosen: marked === 'all',
    choose: () => setMarked('all'),
  };
  return (
    <>
      <FilterButton
        name={t('selectType')}
        text={value.length > 0 ? value.map(nameOf).join(',') : t('allTypes')}
        onPress={() => sheet.current?.open()}
        className={className}
      />
      <OptionSheet
        ref={sheet}
        title={t('selectType')}
        source={config}
        role="checkbox"
        options={
          types.length > 0
            ? [
                all,
                ...types.map(({ id, label }) => ({
                  key: `type ${id}`,
                  label,
                  isChosen: marked.includes(id) && marked !== 'all',
                  choose: () => setMarked(toggleValue(marked === 'all' ? [] : marked, id)),
                })),
              ]
            : []
        }
        footer={
          <Button onPress={confirm}>
            <ButtonText>{t('confirm')}</ButtonText>
          </Button>
        }
      />
    </>
  );
}
