import { useState, type ComponentProps } from 'react';
import { Image, Pressable } from 'react-native';

import share from '@/assets/images/copy/share-dark.png';
import type { PendingNavigation } from '@/core/pendingNavigation';
import { useAppSelector } from '@/store/hooks';
import { selectIsLoggedIn } from '@/store/slice/AuthSlice';

import { askToSignIn } from '../gate/askToSignIn';

import { ShareModel } from './ShareModel';

interface ShareActionProps extends Omit<ComponentProps<typeof ShareModel>, 'isOpen' | 'onClose'> {
  label: string;
  /** Where a visitor goes on after the sign-in. */
  returnTo: PendingNavigation;
}

/** Opens the poster of a product, from the picture behind its title. */
export function ShareAction({ label, returnTo, ...poster }: ShareActionProps) {
  const isLoggedIn = useAppSelector(selectIsLoggedIn);
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-label={label}
        onPress={() => (isLoggedIn ? setOpen(true) : void askToSignIn(returnTo))}
        className="size-11 items-end justify-center active:opacity-60"
      >
        <Image source={share} />
      </Pressable>
      <ShareModel isOpen={isOpen} onClose={() => setOpen(false)} {...poster} />
    </>
  );
}
