import { emit } from './callables';
import { tell } from './host';
import { checkSettings } from './settings';

interface View {
  tag: number;
  type: string;
  props: Record<string, unknown>;
  /** Where React wants to hear of its events. */
  target: object;
  children: View[];
}

type HearEvent = (target: object, name: string, event: object) => void;

export const WINDOW = { width: 375, height: 812, scale: 3, fontScale: 1 };
/** There is no layout: every view stands here. */
const FRAME = { x: 0, y: 0, width: WINDOW.width, height: 100 };

let shown: View[] = [];
let hearEvent: HearEvent;

const withinAll = (views: View[]): View[] =>
  views.flatMap((view) => [view, ...withinAll(view.children)]);

const laidOut = new Set<number>();

/** Each view learns its place once. */
function layOut(): void {
  for (const { tag, target, props } of withinAll(shown)) {
    if (!props.onLayout || laidOut.has(tag)) continue;
    laidOut.add(tag);
    setTimeout(hearEvent, 0, target, 'topLayout', { target: tag, layout: FRAME });
  }
}

function clone(view: View, props: View['props'] = {}, children: View[] = []): View {
  checkSettings(view.type, props);
  return { ...view, props: { ...view.props, ...props }, children: [...children] };
}

export const nativeFabricUIManager = {
  createNode: (
    tag: number,
    type: string,
    _root: number,
    props: View['props'] | null,
    target: object,
  ): View => clone({ tag, type, props: {}, target, children: [] }, props ?? {}),
  cloneNodeWithNewChildren: (view: View) => clone(view),
  cloneNodeWithNewChildrenAndProps: (view: View, props: View['props']) => clone(view, props),
  cloneNodeWithNewProps: (view: View, props: View['props']) => clone(view, props, view.children),
  appendChild(parent: View, child: View): View {
    parent.children.push(child);
    return parent;
  },
  createChildSet: (): View[] => [],
  appendChildToSet: (views: View[], child: View) => void views.push(child),
  completeRoot(_root: number, views: View[]): void {
    shown = views;
    setTimeout(layOut);
  },
  registerEventHandler: (hear: HearEvent) => void (hearEvent = hear),
  dispatchCommand(_view: View, command: string): void {
    // The keyboard's library waits for the answer, and keeps the fields' page until then.
    if (command === 'synchronizeFocusedInputLayout') {
      setTimeout(emit, 0, 'KeyboardController::layoutDidSynchronize', {});
    }
  },
  sendAccessibilityEvent() {},
  unstable_DiscreteEventPriority: 2,
  unstable_ContinuousEventPriority: 8,
  unstable_IdleEventPriority: 268435456,
  unstable_getCurrentEventPriority: () => 32,
};

/** Every view that the app knows is one of this phone's. */
export const viewRegistry = {
  __nativeComponentRegistry__hasComponent: () => true,
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
};

type Place = (x: number, y: number, width: number, height: number, ...page: number[]) => void;

const measure = (_view: View, tellPlace: Place) =>
  void setTimeout(tellPlace, 0, FRAME.x, FRAME.y, FRAME.width, FRAME.height, FRAME.x, FRAME.y);

export const NativeDOMCxx = {
  isConnected: () => true,
  linkRootNode() {},
  measure,
  measureInWindow: measure,
  setNativeProps() {},
};

function textOf({ type, props, children }: View): string {
  if (type === 'RCTRawText') return String(props.text);
  // A tab that another one covers.
  if (props.activityState === 0) return '';
  const text = children.map(textOf).join('');
  return type === 'RCTText' ? `${text}\n` : text;
}

/** Tells of the screen on top. */
export function tellShown(): void {
  const stack = withinAll(shown).find(({ type }) => type === 'RNSScreenStack');
  const screen = stack?.children.findLast(({ type }) => type === 'RNSScreen');
  tell({
    kind: 'shown',
    shown: screen && { id: String(screen.props.screenId), text: textOf(screen) },
  });
}
