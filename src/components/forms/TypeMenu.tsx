import { useState, type ComponentProps } from 'react';
import { Pressable, Text } from 'react-native';

import { Icon } from '@/components/theme/Icon';
import { cn } from '@/components/ui/cn';
import { Dropdown } from '@/components/ui/Dropdown';

import { OPTION_ROW_HEIGHT, OptionRow } from './picker/OptionRow';

interface TypeMenuProps<Key extends string> extends Pick<
  ComponentProps<typeof Dropdown>,
  'anchor'
> {
  types: readonly { key: Key; title: string }[];
  type: Key;
  /** Told of each choice, the same one too. */
  onChoose: (type: Key) => void;
  className?: string;
}

/** Begins a field with what the rest of it is about, and lets the member choose that. */
export function TypeMenu<Key extends string>({
  types,
  type,
  anchor,
  onChoose,
  className,
}: TypeMenuProps<Key>) {
  const [isOpen, setOpen] = useState(false);
  const title = types.find(({ key }) => key === type)?.title ?? '';
  return (
    <>
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setOpen(true)}
        className={cn(
          'h-full max-w-[45%] shrink-0 flex-row items-center gap-1 px-3 active:opacity-60',
          className,
        )}
      >
        <Text numberOfLines={2} className="shrink text-xs text-text-900">
          {title}
        </Text>
        <Icon name="Arrow-down" size={14} className="text-text-500" />
      </Pressable>
      <Dropdown
        isOpen={isOpen}
        label={title}
        anchor={anchor}
        onClose={() => setOpen(false)}
        maxHeight={OPTION_ROW_HEIGHT * types.length}
      >
        {types.map(({ key, title }) => (
          <OptionRow
            key={key}
            label={title}
            isChosen={key === type}
            onPress={() => {
              setOpen(false);
              onChoose(key);
            }}
          />
        ))}
      </Dropdown>
    </>
  );
}
