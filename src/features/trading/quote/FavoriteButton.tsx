import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import type { SymbolInfo } from '@/core/trading/types';
import { useFavorite } from '@/shared/symbols/useFavorite';

export function FavoriteButton({ info }: { info: SymbolInfo }) {
  const { t } = useTranslation('home');
  const { isFavorite, toggle } = useFavorite(info);
  return (
    <Pressable
      role="button"
      aria-label={t('collect')}
      aria-pressed={isFavorite}
      hitSlop={10}
      onPress={() => void toggle()}
      className="active:opacity-60"
    >
      <Icon
        name={isFavorite ? 'a-love1' : 'a-unlove1'}
        className={isFavorite ? 'text-error-500' : 'text-text-800'}
      />
    </Pressable>
  );
}
