import { AccessibilityInfo, type HostInstance, type ViewProps } from 'react-native';

/** Screen readers pass over what is still on its way, or still covered. Every layer moves faster. */
const ARRIVAL_MS = 500;

/** What TalkBack pressed last. VoiceOver taps instead, and finds its way back by itself. */
let pressed: HostInstance | null = null;

/** The open layers, lowest first, with what each gives the focus back to. */
const layers: { cameFrom: HostInstance | null }[] = [];

let timer: ReturnType<typeof setTimeout>;

function focusSoon(view: HostInstance | null) {
  clearTimeout(timer);
  timer = setTimeout(() => {
    if (view?.isConnected) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  }, ARRIVAL_MS);
}

/** For the view that holds the whole app. */
export const pressWatch = {
  onClickCapture({ target }: { target: HostInstance }) {
    pressed = target;
  },
} as ViewProps;

/** What has the focus before a layer opens. */
export const getFocus = (): HostInstance | null => pressed;

/** Leads the focus into a layer that has opened, and returns what gives it back. */
export function enterLayer(view: HostInstance, cameFrom: HostInstance | null): () => void {
  const layer = { cameFrom };
  layers.push(layer);
  focusSoon(view);
  return () => {
    const index = layers.indexOf(layer);
    layers.splice(index, 1);
    const above = layers[index];
    // What was pressed within the layer has gone with it.
    if (above) {
      above.cameFrom = layer.cameFrom;
    } else {
      pressed = layer.cameFrom;
      focusSoon(pressed);
    }
  };
}
