import { RefreshControl as NativeRefreshControl, type RefreshControlProps } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';

/** Goes into the `refreshControl` of a list or scroll view. */
export function RefreshControl(props: RefreshControlProps) {
  const colors = useColors();
  return (
    <NativeRefreshControl
      tintColor={colors.text950}
      colors={[colors.text950]}
      progressBackgroundColor={colors.background0}
      {...props}
    />
  );
}
