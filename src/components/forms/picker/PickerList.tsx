import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import type { FlatListPropsWithLayout } from 'react-native-reanimated';

import { SheetFlatList } from '@/components/sheets/SheetScroll';
import { DRAG_ENDS_TYPING } from '@/platform/scrollDrag';

interface PickerBoxProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Holds the rows in a picker's sheet. */
export function PickerBox({ style, children }: PickerBoxProps) {
  return (
    <View className="my-3 shrink overflow-hidden rounded-lg bg-background-50" style={style}>
      {children}
    </View>
  );
}

interface PickerListProps<Row> extends FlatListPropsWithLayout<Row> {
  boxStyle?: StyleProp<ViewStyle>;
}

/** The rows of a picker. Only those near the visible ones are built. */
export function PickerList<Row>({ boxStyle, ...rest }: PickerListProps<Row>) {
  return (
    <PickerBox style={boxStyle}>
      <SheetFlatList
        initialNumToRender={20}
        maxToRenderPerBatch={20}
        windowSize={5}
        {...DRAG_ENDS_TYPING}
        {...rest}
      />
    </PickerBox>
  );
}
