import { useTranslation } from 'react-i18next';
import { Pressable, Text } from 'react-native';

import { CustomActionsheet } from '@/components/sheets/CustomActionsheet';
import { SheetScrollView } from '@/components/sheets/SheetScroll';
import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Spinner } from '@/components/ui/Spinner';
import { NavigationService } from '@/core/navigation/NavigationService';
import { Toast } from '@/core/toast';

import type { AccountSheetProps } from './accountSheets';
import { menuEntries, type MenuAction } from './menuEntries';
import { useMoneyOut } from './useMoneyOut';
import { whyKept } from './whyKept';

/** All that can be done with one account. */
export function AccountMenu(menu: AccountSheetProps<'menu'>) {
  const { account, isOpen, onClose } = menu;
  return (
    <CustomActionsheet
      isOpen={isOpen}
      onClose={onClose}
      title={account.account_name}
      subtitle={`ID: ${account.loginid}`}
      showDragIndicator={false}
      useKeyboardAvoidingView={false}
    >
      <Entries {...menu} />
    </CustomActionsheet>
  );
}

function Entries({ account, sheets }: AccountSheetProps<'menu'>) {
  const { t } = useTranslation('file');
  const { takeOut, isAsking } = useMoneyOut(sheets, 'transfer');

  function transfer(): void {
    const { loginid, server_id, currency } = account;
    const fromAccount = { value: String(loginid), server_id, currency: currency || 'USD' };
    takeOut(account, () => {
      sheets.closeAll();
      NavigationService.transfer({ fromAccount });
    });
  }

  function run(action: MenuAction): void {
    if (action === 'transfer') return transfer();
    const reason = action === 'archive' && Number(account.real) !== 0 && whyKept(account);
    if (reason) Toast.error(t(reason));
    else sheets.open({ kind: action, account });
    sheets.close('menu');
  }

  return (
    <SheetScrollView contentContainerClassName="py-2">
      {menuEntries(account).map(({ action, label, glyph }) => {
        const tone = action === 'archive' ? 'text-error-500' : 'text-text-900';
        const isBusy = action === 'transfer' && isAsking;
        return (
          <Pressable
            key={action}
            role="button"
            aria-busy={isBusy}
            disabled={isBusy}
            onPress={() => run(action)}
            className="min-h-11 flex-row items-center gap-3 py-2 active:opacity-60"
          >
            {isBusy ? <Spinner size={16} /> : <Icon name={glyph} size={16} className={tone} />}
            <Text maxFontSizeMultiplier={1.35} className={cn('shrink text-sm', tone)}>
              {t(label)}
            </Text>
          </Pressable>
        );
      })}
    </SheetScrollView>
  );
}
