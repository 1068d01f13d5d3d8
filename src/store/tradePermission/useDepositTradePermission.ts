import { useEffect, useState } from 'react';

import { getCheckTradePermission } from '@/core/api/tradeApi';
import {
  buildMinimumDepositRequirementFromTradePermission,
  type DepositAccount,
  type MinimumDepositRequirement,
} from '@/core/trading/minimumDeposit';
import {
  isCanTradeValue,
  readTradePermission,
  resolveMtPermissionParams,
} from '@/core/trading/permission';

interface Answer {
  question: string;
  requirement?: MinimumDepositRequirement;
}

/** What must still be deposited before the account may trade; nothing once it may. */
export function useDepositTradePermission(account?: DepositAccount | null) {
  const { loginid, server_id } = resolveMtPermissionParams(account) ?? {};
  const currency = account?.currency || 'USD';
  const question = loginid ? `${server_id}_${loginid}_${currency}` : '';
  const [answer, setAnswer] = useState<Answer>();

  useEffect(() => {
    if (!loginid || !server_id) return;
    let isCurrent = true;
    const ask = async () => {
      const reply = await getCheckTradePermission({ loginid, server_id }).catch(() => undefined);
      if (!isCurrent) return;
      const permission = readTradePermission(reply?.data);
      const isBlocked = permission && !isCanTradeValue(permission.can_trade);
      setAnswer({
        question,
        requirement: isBlocked
          ? buildMinimumDepositRequirementFromTradePermission(permission, currency)
          : undefined,
      });
    };
    void ask();
    return () => {
      isCurrent = false;
    };
  }, [loginid, server_id, currency, question]);

  const isAnswered = answer?.question === question;
  return {
    tradePermissionRequirement: isAnswered ? answer.requirement : undefined,
    isCheckingPermission: question !== '' && !isAnswered,
  };
}
