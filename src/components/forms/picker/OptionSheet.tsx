import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';
import { useSafeAreaFrame } from 'react-native-safe-area-context';

import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { isAwaited, type Loaded } from '@/components/lists/useLoaded';
import {
  CustomActionsheet,
  type CustomActionsheetRef,
} from '@/components/sheets/CustomActionsheet';
import { Spinner } from '@/components/ui/Spinner';

import { OptionRow } from './OptionRow';
import { PickerList } from './PickerList';

interface Option {
  key: string;
  label: string;
  isChosen: boolean;
  choose: () => void;
}

interface OptionSheetProps {
  ref: Ref<CustomActionsheetRef>;
  title: string;
  /** Where the options come from. */
  source: Loaded<unknown>;
  options: readonly Option[];
  role: 'radio' | 'checkbox';
  footer?: ReactNode;
}

/** The choices of a filter, which the server lists. */
export function OptionSheet({ ref, title, source, options, role, footer }: OptionSheetProps) {
  const { height } = useSafeAreaFrame();
  const hasFailed = source.data === undefined && source.status === 'failed';
  return (
    <CustomActionsheet ref={ref} title={title}>
      {hasFailed && <LoadFailedView onRetry={source.reload} />}
      {isAwaited(source) && (
        <View className="h-60 items-center justify-center">
          <Spinner />
        </View>
      )}
      {!hasFailed && !isAwaited(source) && options.length === 0 && <NoDataView className="py-10" />}
      {options.length > 0 && (
        <PickerList
          boxStyle={{ maxHeight: height * 0.6 }}
          data={options}
          keyExtractor={({ key }) => key}
          renderItem={({ item }) => (
            <OptionRow
              label={item.label}
              isChosen={item.isChosen}
              role={role}
              onPress={item.choose}
            />
          )}
        />
      )}
      {options.length > 0 && footer}
    </CustomActionsheet>
  );
}
