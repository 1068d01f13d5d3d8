import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { Field } from '@/components/forms/Field';
import { OptionRow } from '@/components/forms/picker/OptionRow';
import { PickerList } from '@/components/forms/picker/PickerList';
import { PickerTrigger } from '@/components/forms/picker/PickerTrigger';
import { SearchSheet, type SearchSheetRef } from '@/components/forms/picker/SearchSheet';
import type { FieldError } from '@/components/forms/useFieldErrors';
import { LoadFailedView } from '@/components/lists/LoadFailedView';
import { NoDataView } from '@/components/lists/NoDataView';
import { Loading } from '@/components/widgets/Loading';
import { StatusBadge } from '@/components/widgets/StatusBadge';

import type { useBrokerSearch } from './useBrokerSearch';

interface BrokerFieldProps {
  search: ReturnType<typeof useBrokerSearch>;
  error?: FieldError;
}

/** Names the broker that holds an account, and opens the search for one. */
export function BrokerField({ search, error }: BrokerFieldProps) {
  const { t } = useTranslation('externalAccount');
  const sheet = useRef<SearchSheetRef>(null);
  const open = () => sheet.current?.open();
  const { found, chosen, status } = search;
  return (
    <>
      {/* For presses on the title. */}
      <Pressable accessible={false} tabIndex={-1} onPress={open}>
        <Field title={t('labelExchange')} error={error}>
          <PickerTrigger
            label={t('labelExchange')}
            text={chosen?.name || t('phExchange')}
            hasChoice={!!chosen?.name}
            onPress={open}
          />
        </Field>
      </Pressable>
      <SearchSheet
        ref={sheet}
        title={t('labelExchange')}
        snapPoints={[85]}
        searchPlaceholder={t('labelExchange')}
        onSubmit={search.search}
      >
        {(_, close) => {
          if (status === 'loading') return <Loading />;
          if (found.length === 0) {
            return status === 'failed' ? (
              <LoadFailedView onRetry={search.reload} />
            ) : (
              <NoDataView />
            );
          }
          return (
            <PickerList
              data={found}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => (
                <OptionRow
                  label={item.name}
                  isChosen={item.id === chosen?.id}
                  onPress={() => {
                    search.choose(item);
                    close();
                  }}
                  left={<StatusBadge tone="neutral" text={item.type} className="self-center" />}
                />
              )}
            />
          );
        }}
      </SearchSheet>
    </>
  );
}
