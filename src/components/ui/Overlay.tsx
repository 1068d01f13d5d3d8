import { useEffect, useEffectEvent, useId, useLayoutEffect, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { Platform, Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeOut } from 'react-native-reanimated';

import { useLayerFocus } from '@/components/hooks/useLayerFocus';
import { openSheets } from '@/components/sheets/openSheets';
import { navigationRef } from '@/core/navigation/navigationRef';
import { createObservable, useObservable } from '@/core/observable';
import { onBackKey } from '@/platform/backKey';
import { covered } from '@/platform/covered';
import { usePressGuard } from '@/platform/pressGuard';
import { pressWatch } from '@/platform/screenReaderFocus';

import { cn } from './cn';
import { OwnFailure, useOwnFailure } from './ownFailure';

interface Layer {
  id: string;
  isModal: boolean;
  content: ReactNode;
}

const FADE_MS = 150;

// An `entering` animation would hide the layer at first, and browsers focus nothing hidden.
const FADE_IN = { animationName: { from: { opacity: 0 } }, animationDuration: FADE_MS };

/** In browsers the buttons of what leaves would stay within reach, without doing anything. */
const FADE_OUT = Platform.OS === 'web' ? undefined : FadeOut.duration(FADE_MS);

/** What is drawn above the app, lowest first. */
const layers = createObservable<readonly Layer[]>([]);

/** A layer keeps its place while its content changes. A new one lies on top, but never above a floating one. */
function put(layer: Layer) {
  const old = layers.get();
  if (old.some(({ id }) => id === layer.id)) {
    layers.set(old.map((other) => (other.id === layer.id ? layer : other)));
    return;
  }
  const next = [...old, layer];
  layers.set([...next.filter((l) => l.isModal), ...next.filter((l) => !l.isModal)]);
}

/** Whether a modal layer lies over the app and its sheets. */
export const isModalLayerOpen = (): boolean => layers.get().some(({ isModal }) => isModal);

const remove = (id: string) => layers.set(layers.get().filter((layer) => layer.id !== id));

/** What lies under a finger, wherever it is: the screen in front, the sheets and dialogs above it. */
const getScene = (): string =>
  [
    navigationRef.getCurrentRoute()?.key,
    ...openSheets.get(),
    ...layers.get().flatMap(({ id, isModal }) => (isModal ? id : [])),
  ].join();

/**
 * Holds the app and, above it, every open layer. Mounted once, around the navigation and the sheets.
 * The layers' content sees the providers around this host, not those around the code that opened it.
 */
export function OverlayHost({ children }: { children: ReactNode }) {
  const shown = useObservable(layers);
  const top = shown.findLastIndex((layer) => layer.isModal);
  const guard = usePressGuard(getScene);
  return (
    <View className="flex-1" {...guard} {...pressWatch}>
      <View className="flex-1" {...covered(top >= 0)}>
        {children}
      </View>
      {shown.map(({ id, isModal, content }, index) => (
        <Animated.View
          key={id}
          exiting={isModal ? FADE_OUT : undefined}
          style={[StyleSheet.absoluteFill, isModal && FADE_IN]}
          pointerEvents="box-none"
          {...covered(index < top)}
        >
          {content}
        </Animated.View>
      ))}
    </View>
  );
}

function Portal({ isModal, children }: { isModal: boolean; children: ReactNode }) {
  const id = useId();
  const onFailure = useOwnFailure();
  useLayoutEffect(() => {
    const content = <OwnFailure onFailure={onFailure}>{children}</OwnFailure>;
    put({ id, isModal, content });
  }, [id, isModal, children, onFailure]);
  useLayoutEffect(() => () => remove(id), [id]);
  return null;
}

/** Draws its children above everything, modal layers too. Touches beside them reach what lies below. */
export function FloatingLayer({ children }: { children: ReactNode }) {
  return <Portal isModal={false}>{children}</Portal>;
}

interface OverlayProps {
  isOpen: boolean;
  /** What screen readers call the layer. */
  label: string;
  /** Called for the back key, which never reaches the screen below. Without it the key does nothing. */
  onRequestClose?: () => void;
  children: ReactNode;
}

/** A modal layer over the whole window: nothing below it can be touched or read out. */
export function Overlay({ isOpen, ...layer }: OverlayProps) {
  if (!isOpen) return null;
  return (
    <Portal isModal>
      <ModalLayer {...layer} />
    </Portal>
  );
}

function ModalLayer({ label, onRequestClose, children }: Omit<OverlayProps, 'isOpen'>) {
  const view = useLayerFocus();
  const requestClose = useEffectEvent(() => onRequestClose?.());

  useEffect(
    () =>
      onBackKey(() => {
        requestClose();
        return true;
      }),
    [],
  );

  return (
    <View
      ref={view}
      role="dialog"
      aria-modal
      aria-label={label}
      tabIndex={-1}
      onAccessibilityEscape={onRequestClose}
      className="flex-1 web:outline-none"
    >
      {children}
    </View>
  );
}

interface BackdropProps {
  onPress?: () => void;
  /** Shows what lies below as it is. */
  isClear?: boolean;
}

/** Dims what lies below. */
export function Backdrop({ onPress, isClear = false }: BackdropProps) {
  const { t } = useTranslation();
  // iPhones have no back key for those who cannot press beside the rest.
  const isButton = Platform.OS === 'ios' && onPress !== undefined;
  return (
    <Pressable
      accessible={isButton}
      role={isButton ? 'button' : undefined}
      aria-label={isButton ? t('close') : undefined}
      // Without this VoiceOver would tap in the middle, where something may lie above it.
      onAccessibilityTap={onPress}
      tabIndex={-1}
      onPress={onPress}
      className={cn('absolute inset-0 cursor-auto', !isClear && 'bg-black/50')}
    />
  );
}
