import type { ComponentProps } from 'react';
import { Pressable } from 'react-native';

import { cn } from '@/components/ui/cn';

import { makePhoneCall } from './contactCalls';
import { ContactLine } from './ContactLine';

interface ContactPhoneProps extends ComponentProps<typeof ContactLine> {
  /** The number to dial, if another than the text. */
  dialled?: string;
  className?: string;
}

/** A number that a press dials. */
export const ContactPhone = ({ dialled, className, ...line }: ContactPhoneProps) => (
  <Pressable
    role="button"
    onPress={() => void makePhoneCall(dialled ?? line.text)}
    className={cn('active:opacity-70', className)}
  >
    <ContactLine {...line} />
  </Pressable>
);
