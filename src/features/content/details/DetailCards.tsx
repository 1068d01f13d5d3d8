import type { ReactNode } from 'react';
import { Text } from 'react-native';

import { decodeTwice } from '@/components/media/decodeHtml';
import { Html } from '@/components/media/Html';
import { Card } from '@/components/widgets/Card';

import { LeadingTag, shortType } from '../TypeTag';

interface HeadingCardProps {
  title?: string;
  /** Stands before the first word. */
  type?: string;
  children?: ReactNode;
}

/** The title of a publication over what else is known of it at a glance. */
export const HeadingCard = ({ title, type, children }: HeadingCardProps) => (
  <Card size="sm" className="gap-3">
    <Text role="heading" className="text-lg font-bold text-text-950">
      <LeadingTag text={shortType(type)} />
      {title}
    </Text>
    {children}
  </Card>
);

/** One fact in a card of its own. */
export const FactCard = ({ label, value }: { label: string; value: string }) => (
  <Card size="sm" className="flex-row items-center justify-between gap-4">
    <Text className="shrink text-sm text-text-700">{label}</Text>
    <Text className="shrink text-end text-sm text-text-900">{value}</Text>
  </Card>
);

/** What the editor has written, as HTML. */
export function BodyCard({ content, fallback }: { content?: string; fallback?: string }) {
  const html = decodeTwice(content ?? '');
  return (
    <Card size="sm">
      {!html.trim() && fallback ? (
        <Text className="py-6 text-center text-sm text-text-700">{fallback}</Text>
      ) : (
        <Html html={html} />
      )}
    </Card>
  );
}
