import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectTradeMode, setTradeMode } from '@/store/slice/AccountSlice';

import { TradingModel } from './TradingModel';

/** Leads to the choice of what the price buttons do. */
export function ModeButton() {
  const { t } = useTranslation('trade');
  const dispatch = useAppDispatch();
  const selectedMode = useAppSelector(selectTradeMode);
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-label={t('tradingMode.title')}
        hitSlop={10}
        onPress={() => setIsOpen(true)}
        className="px-3 active:opacity-60"
      >
        <Icon name="setting" size={20} className="text-text-900" />
      </Pressable>
      <TradingModel
        isOpen={isOpen}
        selectedMode={selectedMode}
        onClose={() => setIsOpen(false)}
        onSelect={(mode) => {
          if (mode !== selectedMode) dispatch(setTradeMode(mode));
        }}
      />
    </>
  );
}
