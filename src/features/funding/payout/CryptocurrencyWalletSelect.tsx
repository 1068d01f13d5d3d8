import { useTranslation } from 'react-i18next';
import { Image, Text, View } from 'react-native';

import { Select } from '@/components/forms/Select';
import { Icon } from '@/components/theme/Icon';

import { CHAINS, chainOf, type Chain } from './chains';

interface CryptocurrencyWalletSelectProps {
  defaultValue?: string;
  onChange: (chain: Chain) => void;
}

/** Picks the network that a wallet is on. */
export function CryptocurrencyWalletSelect({
  defaultValue,
  onChange,
}: CryptocurrencyWalletSelectProps) {
  const { t } = useTranslation('depositType');
  const chosen = chainOf(defaultValue) ?? CHAINS[0];
  return (
    <Select
      title={t('depositTypes.cryptoWallet')}
      options={CHAINS}
      value={defaultValue ?? null}
      onChange={onChange}
      renderLeftSlot={(chain) => <ChainPicture chain={chain} />}
    >
      <View className="min-h-12 flex-row items-center gap-3 rounded-lg border border-border-200 px-3">
        {chosen && <ChainPicture chain={chosen} />}
        <Text className="shrink text-sm text-text-900">{chosen?.label}</Text>
        <Icon name="Arrow-down" size={20} className="ms-auto text-text-500" />
      </View>
    </Select>
  );
}

const ChainPicture = ({ chain }: { chain: Chain }) => (
  <Image aria-hidden source={chain.picture} className="size-7" />
);
