import type { ComponentProps } from 'react';

import { CustomActionsheet } from './CustomActionsheet';

/** A sheet around a `SheetForm`, which brings the padding and keeps clear of the system's bottom area. */
export const FormSheet = (
  sheet: Omit<
    ComponentProps<typeof CustomActionsheet>,
    'useBottomSafeArea' | 'isShowContentPadding'
  >,
) => <CustomActionsheet {...sheet} useBottomSafeArea={false} isShowContentPadding={false} />;
