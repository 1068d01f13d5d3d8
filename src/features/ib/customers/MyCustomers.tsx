import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { KeywordField } from '@/components/forms/KeywordField';
import { PagedList } from '@/components/lists/PagedList';
import { useLoaded } from '@/components/lists/useLoaded';
import { useOpening } from '@/components/sheets/useOpening';
import { GlyphButton } from '@/components/widgets/GlyphButton';
import { getCommPermission, type IbCustomer } from '@/core/api/ibCustomersApi';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { ReportExportSheets } from '@/shared/exports/ReportExportSheets';

import { MemberActionConfirm } from '../pieces/MemberActionConfirm';

import { CustomerCard, nameOf, type CustomerAction } from './CustomerCard';
import { CustomerFigures } from './CustomerFigures';
import { exportTargetOf } from './customerFilter';
import { CustomerFilterSheet } from './CustomerFilterSheet';
import { LevelSheet } from './LevelSheet';
import { useCustomerSearchTypes } from './useCustomerSearchTypes';
import type { useMyCustomers } from './useMyCustomers';

interface MyCustomersProps {
  customers: ReturnType<typeof useMyCustomers>;
  filterSheet: ReturnType<typeof useOpening<void>>;
}

/** The customers of the broker's network. */
export function MyCustomers({ customers, filterSheet }: MyCustomersProps) {
  const { t } = useTranslation('ibCustomer');
  const { navigate } = useAppNavigation();
  const searchTypes = useCustomerSearchTypes();
  const authComShow = Boolean(useLoaded([], getCommPermission).data?.status);
  const question = useOpening<IbCustomer>();
  const levels = useOpening<IbCustomer>();
  const { list, figures, file, filter, search } = customers;
  const { canAssign, isAssigning, assign } = customers.agents;

  function actionOf(customer: IbCustomer): CustomerAction | undefined {
    const { member_id, user_type } = customer;
    if (user_type === 'agent' && authComShow) {
      return {
        text: t('actions.setCommission'),
        onPress: () => navigate('commissionSet', { member_id, nickname: nameOf(customer) }),
      };
    }
    if (!canAssign(customer)) return undefined;
    return {
      text: t('actions.assignAgent'),
      isBusy: isAssigning(member_id),
      onPress: () => question.open(customer),
    };
  }

  return (
    <View className="flex-1">
      <View className="flex-row items-center gap-1 bg-background-0 px-3 pb-2">
        <View className="flex-1">
          <KeywordField
            types={searchTypes}
            type={search.searchType}
            text={search.searchValue}
            onChange={customers.changeSearch}
            keepsText
            onSubmit={() => list.ask()}
          />
        </View>
        <GlyphButton
          glyph="filter"
          label={t('filter.title')}
          isActive={Boolean(filter.lastTradeStartDate && filter.lastTradeEndDate)}
          onPress={() => filterSheet.open()}
        />
      </View>
      <PagedList
        list={list}
        header={<CustomerFigures figures={figures.data} />}
        contentClassName="p-3"
        renderItem={(customer) => (
          <CustomerCard
            customer={customer}
            action={actionOf(customer)}
            onPress={() =>
              navigate('customerDetail', {
                member_id: customer.member_id,
                nickname: customer.nickname,
                authComShow,
              })
            }
            onLevelPress={() => levels.open(customer)}
          />
        )}
      />
      <CustomerFilterSheet
        key={`filter ${filterSheet.key}`}
        isOpen={filterSheet.isOpen}
        onClose={filterSheet.close}
        search={search}
        filter={filter}
        onApply={customers.apply}
        onExport={file.start}
        isExporting={file.isExporting}
      />
      {levels.subject && (
        <LevelSheet
          key={`levels ${levels.key}`}
          isOpen={levels.isOpen}
          onClose={levels.close}
          memberId={levels.subject.member_id}
          authComShow={authComShow}
        />
      )}
      {question.subject && (
        <MemberActionConfirm
          isOpen={question.isOpen}
          onClose={question.close}
          title={t('dialog.assignAgentTitle')}
          name={nameOf(question.subject)}
          memberId={question.subject.member_id}
          onConfirm={() => assign(question.subject!.member_id)}
        />
      )}
      <ReportExportSheets
        sheets={file.sheets}
        {...(exportTargetOf(file.refusedFilters ?? filter) === 'register'
          ? { adjustTimeTitle: t('detail.registerTime'), timeFieldLabel: t('detail.registerTime') }
          : {
              adjustTimeTitle: t('export.tradeTimeLabel'),
              timeFieldLabel: t('export.tradeTimeLabel'),
            })}
      />
    </View>
  );
}
