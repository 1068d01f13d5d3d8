import { useTranslation } from 'react-i18next';

import depositDark from '@/assets/images/home/deposit-dark.png';
import deposit from '@/assets/images/home/deposit.png';
import transferDark from '@/assets/images/home/transfer-dark.png';
import transfer from '@/assets/images/home/transfer.png';
import withdrawDark from '@/assets/images/home/withdraw-dark.png';
import withdraw from '@/assets/images/home/withdraw.png';
import { Card } from '@/components/widgets/Card';
import { IconButton } from '@/components/widgets/IconButton';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useWithdrawEntry } from '@/shared/funding/useWithdrawEntry';

/** The ways to put money in, to take it out and to move it. */
export function Control() {
  const { t } = useTranslation('assets', { keyPrefix: 'control' });
  const navigation = useAppNavigation();
  const { isAsking, enterWithdraw } = useWithdrawEntry();
  return (
    <Card className="flex-row">
      <IconButton
        label={t('deposit')}
        icon={[deposit, depositDark]}
        onPress={() => navigation.navigate('depositChannel')}
        className="flex-1"
      />
      <IconButton
        label={t('withdraw')}
        icon={[withdraw, withdrawDark]}
        isBusy={isAsking}
        onPress={() => enterWithdraw()}
        className="flex-1"
      />
      <IconButton
        label={t('transfer')}
        icon={[transfer, transferDark]}
        onPress={() => navigation.transfer()}
        className="flex-1"
      />
    </Card>
  );
}
