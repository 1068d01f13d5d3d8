/*
 * Lists a manager's contact details in one card: first the e-mail, which a press copies, then the
 * numbers, which a press dials. Details that are empty or missing get no line.
 */
import { cn } from '@/components/ui/cn';
import { Card } from '@/components/widgets/Card';
import type { CustomerManager } from '@/core/api/customerManagerApi';

import { ContactEmail } from './ContactEmail';
import { ContactPhone } from './ContactPhone';

/**
 * Icon and manager field, in display order. The const assertion keeps the field names literal, so
 * that manager[field] type-checks.
 */
const NUMBERS = [
  ['tel-icon', 'phone'],
  ['tel-point', 'whatapp'],
  ['face-icon', 'telegram'],
] as const;

interface ContactManagerCardProps {
  manager: CustomerManager;
  copiedText: string;
  className?: string;
}

/** All ways to reach an account manager. */
export const ContactManagerCard = ({ manager, copiedText, className }: ContactManagerCardProps) => (
  <Card className={cn('py-1.5', className)}>
    {!!manager.email && (
      <ContactEmail address={manager.email} copiedText={copiedText} className="py-1.5" />
    )}
    {NUMBERS.map(([icon, field]) => {
      const number = manager[field];
      return !!number && <ContactPhone key={field} icon={icon} text={number} className="py-1.5" />;
    })}
  </Card>
);
