import type { ComponentProps } from 'react';

import { ProfitRate } from '@/components/widgets/ProfitRate';

/** A gain or a loss on a product's picture, which is dark in both modes. */
export const PictureProfit = (profit: ComponentProps<typeof ProfitRate>) => (
  <ProfitRate
    baseColor="text-text-label-white"
    positiveColor="text-success-100 dark:text-success-800"
    negativeColor="text-error-200 dark:text-error-800"
    className="text-sm font-semibold"
    {...profit}
  />
);
