import { View } from 'react-native';

import { cn } from './cn';

interface DividerProps {
  orientation?: 'horizontal' | 'vertical';
  className?: string;
}

export function Divider({ orientation = 'horizontal', className }: DividerProps) {
  const shape = orientation === 'horizontal' ? 'h-px w-full' : 'w-px self-stretch';
  return <View role="separator" className={cn('bg-border-100', shape, className)} />;
}
