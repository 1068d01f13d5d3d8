import { useEffect, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';

import { useColorMode, useColors } from '@/components/theme/ColorMode';
import { Toast } from '@/core/toast';
import type { WebViewHandle } from '@/platform/WebView';

import { buildPadPage, padScripts, readPadMessage } from './padPage';

/** Milliseconds that the last stroke may take, should the page not answer. */
const PATIENCE = 1000;

export interface SignaturePadOptions {
  realname: string;
  /** Of the name behind the drawing. */
  fontSize: number;
  /** Hears the picture after each stroke, and an empty text once the pad has been cleared. */
  onDraw: (picture: string) => void;
  /** Called once the last stroke has been heard. */
  onClose: () => void;
}

/** The page to sign on, what it draws, and the ways to clear and close it. */
export function useSignaturePad({ realname, fontSize, onDraw, onClose }: SignaturePadOptions) {
  const { t } = useTranslation('contractAgreement', { keyPrefix: 'signature' });
  const { colorMode } = useColorMode();
  const { background50, border200 } = useColors();
  // Another page would lose the drawing, so it stays as it was when the pad opened.
  const [html] = useState(() =>
    buildPadPage({
      name: realname,
      fontSize,
      background: background50,
      border: border200,
      pen: colorMode === 'dark' ? 'white' : 'black',
    }),
  );
  const view = useRef<WebViewHandle>(null);
  const isLoaded = useRef(false);
  const round = useRef(0);

  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(closing.current), []);

  return {
    clear(): void {
      round.current += 1;
      view.current?.runScript(padScripts.clear(round.current));
      onDraw('');
    },
    /** Waits for a stroke that is still on its way. */
    close(): void {
      if (closing.current !== undefined) return;
      closing.current = setTimeout(onClose, isLoaded.current ? PATIENCE : 0);
      view.current?.runScript(padScripts.finish);
    },
    page: {
      ref: view,
      source: { html },
      onLoadEnd: () => void (isLoaded.current = true),
      // The new page knows neither the drawing nor how often the pad was cleared.
      onRestart(): void {
        isLoaded.current = false;
        round.current = 0;
        onDraw('');
      },
      onMessage(text: string): void {
        const { error, picture = '', isLast, ...message } = readPadMessage(text);
        if (error !== undefined) return Toast.error(error || t('error'));
        // What was drawn before the pad was cleared is gone.
        if (message.round === round.current) onDraw(picture);
        if (isLast) onClose();
      },
    },
  };
}
