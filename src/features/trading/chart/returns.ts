/** How long candles wait for the gateway, whose quotes continue them. */
const GATEWAY_PATIENCE = 3000;
/** What tells of a return within this time tells of the same one. */
const ONE_RETURN = 5000;

interface ReturnsServices {
  /** False when nothing could be loaded. */
  reload: () => Promise<boolean>;
  isGatewayOpen: () => boolean;
}

/** Reloads once for each return, which the app, the network and the gateway all tell of. */
export function createReturns({ reload, isGatewayOpen }: ReturnsServices) {
  let waiting: ReturnType<typeof setTimeout> | undefined;
  let reloadedAt = -Infinity;
  let wasToldAgain = false;

  async function reloadNow(): Promise<void> {
    clearTimeout(waiting);
    const own = performance.now();
    reloadedAt = own;
    wasToldAgain = false;
    if ((await reload()) || own !== reloadedAt) return;
    reloadedAt = -Infinity;
    if (wasToldAgain) void reloadNow();
  }

  return {
    /** The app or the network is back. */
    onReturn(): void {
      clearTimeout(waiting);
      if (performance.now() - reloadedAt < ONE_RETURN) wasToldAgain = true;
      else if (isGatewayOpen()) void reloadNow();
      else waiting = setTimeout(() => void reloadNow(), GATEWAY_PATIENCE);
    },
    /** Quotes come again, and some may be missing. */
    onGateway: (): void => void reloadNow(),
    stop: (): void => clearTimeout(waiting),
  };
}
