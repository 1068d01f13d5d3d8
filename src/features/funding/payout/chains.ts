import type { ImageSourcePropType } from 'react-native';

import usdtBsc from '@/assets/images/funding/usdt-bsc.png';
import usdtErc20 from '@/assets/images/funding/usdt-erc20.png';
import usdtTrc20 from '@/assets/images/funding/usdt-trc20.png';

export interface Chain {
  value: 'erc' | 'trc20' | 'bsc';
  label: string;
  picture: ImageSourcePropType;
}

/** The networks that crypto wallets are on, in the order of the picker. */
export const CHAINS: readonly Chain[] = [
  { value: 'erc', label: 'Tether (USDT ERC20)', picture: usdtErc20 },
  { value: 'trc20', label: 'Tether (USDT TRC20)', picture: usdtTrc20 },
  { value: 'bsc', label: 'BSC (USDT BEP20)', picture: usdtBsc },
];

export const chainOf = (type: string | undefined): Chain | undefined =>
  CHAINS.find(({ value }) => value === type);
