import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { useTranslation } from 'react-i18next';
import { Text, View } from 'react-native';

import { InfoList } from '@/components/lists/InfoList';
import { hasMemoContent } from '@/components/media/memo';
import { MemoRemarkContent } from '@/components/media/MemoRemarkContent';
import {
  PortalActionsheet,
  type PortalActionsheetRef,
} from '@/components/sheets/PortalActionsheet';
import { Divider } from '@/components/ui/Divider';
import { timestampToFullDateTime } from '@/core/format/date';
import { orDash } from '@/core/format/orDash';
import type { MoneyChangeRecord } from '@/core/trading/types';

import { MovementStatus, MovementWay, useMovement } from './MovementCard';
import type { MovementScope } from './movementTexts';

export interface MovementDetailsRef {
  open: (record: MoneyChangeRecord) => void;
  close: () => void;
}

const BOX = 'gap-3 rounded-lg bg-background-50 p-3';

interface MovementFactsProps {
  record: MoneyChangeRecord;
  scope: MovementScope;
}

/** All that is known of a movement. */
export function MovementFacts({ record, scope }: MovementFactsProps) {
  const { t } = useTranslation('assetsPandect');
  const { from, to, amount } = useMovement(record, scope);
  const memo = scope === 'member' && hasMemoContent(record.memo) && (
    <View className="gap-1">
      <Text className="text-xs text-text-700">{t('details.remark')}</Text>
      <MemoRemarkContent memo={record.memo} />
    </View>
  );
  return (
    <View className="gap-3 p-4">
      <View className={BOX}>
        <View className="flex-row items-center justify-between gap-3">
          <Text className="shrink text-sm text-text-900">{orDash`#${record.type_id}`}</Text>
          <MovementStatus record={record} />
        </View>
        <View className="flex-row items-center justify-between gap-3">
          <View className="shrink">
            <MovementWay texts={[from.account, to.account]} className="text-xs text-text-900" />
          </View>
          <Text className="shrink-0 text-sm font-semibold text-text-900">{amount}</Text>
        </View>
        <Divider />
        <InfoList
          data={[
            {
              title: t('details.fundFlow'),
              value: (
                <View className="shrink">
                  <MovementWay texts={[from.flow, to.flow]} className="text-xs text-text-900" />
                </View>
              ),
            },
            { title: t('details.fromNickname'), value: from.name },
            { title: t('details.fromBalanceBefore'), value: from.before },
            { title: t('details.fromBalanceAfter'), value: from.after },
            { title: t('details.exchangeRate'), value: record.exchange_rate_value || '-' },
          ]}
        />
      </View>
      <View className={BOX}>
        <InfoList
          data={[
            { title: t('details.toNickname'), value: to.name },
            { title: t('details.toAmount'), value: to.change },
            { title: t('details.toBalanceBefore'), value: to.before },
            { title: t('details.toBalanceAfter'), value: to.after },
          ]}
        />
      </View>
      <View className={BOX}>
        <InfoList
          data={[
            { title: t('details.createdAt'), value: timestampToFullDateTime(record.create_time) },
            { title: t('details.auditedAt'), value: timestampToFullDateTime(record.update_time) },
          ]}
        />
        {memo}
      </View>
    </View>
  );
}

interface MovementDetailsProps {
  ref?: Ref<MovementDetailsRef>;
  scope: MovementScope;
}

/** The sheet with the facts of a movement. */
export function MovementDetails({ ref, scope }: MovementDetailsProps) {
  const sheet = useRef<PortalActionsheetRef>(null);
  const [record, setRecord] = useState<MoneyChangeRecord>();
  useImperativeHandle(
    ref,
    () => ({
      open(next) {
        setRecord(next);
        sheet.current?.open();
      },
      close: () => sheet.current?.close(),
    }),
    [],
  );
  return (
    <PortalActionsheet ref={sheet} title={record?.type_txt_trans}>
      {record && <MovementFacts record={record} scope={scope} />}
    </PortalActionsheet>
  );
}
