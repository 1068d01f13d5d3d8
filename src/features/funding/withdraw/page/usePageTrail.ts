import { useEffectEvent, useLayoutEffect, useRef } from 'react';

import { isRecord } from '@/core/records';

import {
  reportWithdrawMessageParseError,
  reportWithdrawWebViewDiagnostic,
  type DiagnosticsContext,
} from './diagnostics';

const SCRIPT_LIMIT = 6000;
const FRAME_LIMIT = 10_000;

interface PageTrailOptions {
  url: string;
  visible: boolean;
  context: DiagnosticsContext;
  /** Hears all messages that are not about the page's loading. */
  onMessage: (message: unknown) => void;
}

const startOpening = () => ({
  time: Date.now(),
  containerScriptReady: false,
  iframeFound: false,
  iframeSrcReady: false,
  progress: new Set<number>(),
});

/** Follows the loading of the payout page and reports it, step by step. */
export function usePageTrail({ url, visible, context, onMessage }: PageTrailOptions) {
  const openingRef = useRef<ReturnType<typeof startOpening>>(undefined);
  const elapsed = () => openingRef.current && Date.now() - openingRef.current.time;
  const flags = () => {
    const { containerScriptReady, iframeFound, iframeSrcReady } =
      openingRef.current ?? startOpening();
    return { containerScriptReady, iframeFound, iframeSrcReady };
  };
  const report = (type: string, facts: object) =>
    reportWithdrawWebViewDiagnostic(type, url, { ...facts }, context);

  const open = useEffectEvent(() => {
    openingRef.current = startOpening();
    report('modal_open', { url, stage: 'modal_open', elapsedMs: 0 });
  });
  const missScript = useEffectEvent(() => {
    const { containerScriptReady } = flags();
    if (containerScriptReady) return;
    const facts = { url, stage: 'container_script_ready', timeoutMs: SCRIPT_LIMIT };
    report('container_script_timeout', { ...facts, elapsedMs: elapsed(), containerScriptReady });
  });
  const missFrame = useEffectEvent(() => {
    const { containerScriptReady, iframeFound } = flags();
    if (iframeFound) return;
    const facts = { url, stage: 'iframe_missing', timeoutMs: FRAME_LIMIT, elapsedMs: elapsed() };
    report('iframe_missing_timeout', { ...facts, iframeFound, containerScriptReady });
  });
  // Before the page, which begins to load as soon as it is there.
  useLayoutEffect(() => {
    if (!visible) return;
    open();
    const timers = [
      setTimeout(() => missScript(), SCRIPT_LIMIT),
      setTimeout(() => missFrame(), FRAME_LIMIT),
    ];
    return () => timers.forEach(clearTimeout);
  }, [visible, url]);

  /** A step that the web view tells of. */
  function follow(stage: string, event: { url?: string } = {}, facts: object = {}): void {
    report(stage, { ...event, url: event.url || url, stage, elapsedMs: elapsed(), ...facts });
  }

  function hearPage(data: Record<string, unknown>): void {
    const opening = openingRef.current;
    if (opening) {
      if (data.diagnosticType === 'container_script_ready') opening.containerScriptReady = true;
      if (data.iframeFound === true) opening.iframeFound = true;
      if (data.iframeSrc) opening.iframeSrcReady = true;
    }
    report(String(data.diagnosticType || 'unknown'), { ...data, nativeElapsedMs: elapsed() });
  }

  return {
    follow,
    /** The same with how far the page has come by then. */
    followWithFlags: (stage: string, event?: { url?: string }) => follow(stage, event, flags()),
    /** Reports each quarter once. */
    followProgress(event: { url: string; progress: number }): void {
      const progressBucket = Math.min(100, Math.floor(event.progress * 4) * 25);
      const reported = openingRef.current?.progress;
      if (progressBucket <= 0 || reported?.has(progressBucket)) return;
      reported?.add(progressBucket);
      follow('native_load_progress', event, { progressBucket });
    },
    hear(text: string): void {
      try {
        const message: unknown = JSON.parse(text);
        const isDiagnostic = isRecord(message) && message.type === 'withdraw_webview_diagnostic';
        if (isDiagnostic) hearPage(isRecord(message.data) ? message.data : {});
        else onMessage(message);
      } catch (failure) {
        reportWithdrawMessageParseError(failure, text, url, context);
      }
    },
  };
}
