import { useState, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Pressable } from 'react-native';

import { useColors } from '@/components/theme/ColorMode';
import { Icon, type IconName } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { copyText } from '@/core/copyToClipboard';

const SUCCESS_MS = 1000;

interface CopyProps {
  value?: string;
  iconName?: IconName;
  iconSize?: number;
  iconColor?: string;
  successIconName?: IconName;
  successIconColor?: string;
  onCopy?: (value: string) => void;
  onError?: (message: string) => void;
  disabled?: boolean;
  className?: string;
  /** What to press, in place of the glyph. */
  children?: ReactNode;
}

/** Copies a text to the clipboard and shows for a moment that it did. */
export function Copy({
  value,
  iconName = 'copy',
  iconSize = 20,
  iconColor,
  successIconName = 'Double',
  successIconColor,
  onCopy,
  onError,
  disabled = false,
  className,
  children,
}: CopyProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const [isCopied, setCopied] = useState(false);

  const copy = async () => {
    if (!value) return;
    try {
      await copyText(value);
    } catch (error) {
      onError?.((error instanceof Error && error.message) || '复制失败');
      return;
    }
    setCopied(true);
    setTimeout(() => setCopied(false), SUCCESS_MS);
    onCopy?.(value);
  };

  const glyph = isCopied ? (
    <Icon name={successIconName} size={iconSize} color={successIconColor ?? colors.success500} />
  ) : (
    <Icon name={iconName} size={iconSize} color={iconColor ?? colors.text500} />
  );

  return (
    <Pressable
      role="button"
      aria-label={children ? undefined : t('copy')}
      disabled={disabled}
      hitSlop={12}
      onPress={copy}
      className={cn(disabled ? 'opacity-50' : 'active:opacity-70', className)}
    >
      {children ?? glyph}
    </Pressable>
  );
}
