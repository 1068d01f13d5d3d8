import { useTranslation } from 'react-i18next';

import { Copy } from '@/components/widgets/Copy';
import { Toast } from '@/core/toast';

import { ContactLine } from './ContactLine';

interface ContactEmailProps {
  address: string;
  /** What the member is told once it is copied. */
  copiedText: string;
  className?: string;
}

/** An e-mail address that a press copies. */
export function ContactEmail({ address, copiedText, className }: ContactEmailProps) {
  const { t } = useTranslation('customerService');
  return (
    <Copy
      value={address}
      onCopy={() => Toast.success(copiedText)}
      onError={() => Toast.error(t('copyError'))}
      className={className}
    >
      <ContactLine icon="message" text={address} />
    </Copy>
  );
}
