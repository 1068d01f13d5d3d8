import { Fragment } from 'react';
import { useTranslation } from 'react-i18next';
import { View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { DashedDivider } from '@/components/widgets/DashedDivider';
import { withCode } from '@/core/format/money';
import { orDash } from '@/core/format/orDash';
import type { Numeric } from '@/core/trading/types';

import type { AccountSheetProps } from './accountSheets';

/** What an account is and holds, as the server tells it. */
export function AccountInfoSheet({ account, isOpen, onClose }: AccountSheetProps<'info'>) {
  const { t } = useTranslation('accountManage');
  const ratio = (leverage?: Numeric) => orDash`1:${leverage}`;
  const money = (amount?: Numeric) =>
    (amount ?? '') === '' ? '-' : withCode(String(amount), account.currency);
  const groups = [
    [{ title: t('accountType'), value: account.open_account_type }],
    [
      { title: t('currentLeverage'), value: ratio(account.leverage) },
      { title: t('maxLeverage'), value: ratio(account.max_leverage) },
    ],
    [
      { title: t('balance'), value: money(account.balance) },
      { title: t('equity'), value: money(account.equity) },
    ],
    [{ title: t('freeMargin'), value: money(account.margin_free) }],
    [{ title: t('unrealizedPL'), value: money(account.unrealized_pl) }],
    [
      { title: t('server'), value: account.real_exchange_name },
      { title: t('platform'), value: account.mt_type },
    ],
  ];
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={t('accountInfo')}
      subtitle={`${t('accountNick')} ID:${account.loginid}`}
    >
      <SheetScrollView contentContainerClassName="py-4">
        <View className="gap-3 rounded-xl border border-border-200 p-4">
          {groups.map((rows, index) => (
            <Fragment key={index}>
              {index > 0 && <DashedDivider />}
              <InfoList data={rows} />
            </Fragment>
          ))}
        </View>
      </SheetScrollView>
    </CustomActionsheet>
  );
}
