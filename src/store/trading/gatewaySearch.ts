/** Milliseconds between two questions: at least, and on average for those who do not want to trade just now. */
const REST = { least: 60_000, average: 300_000 };

/** While attempts to connect come to nothing, asks now and then whether the broker has moved the gateway. */
export function createGatewaySearch(ask: () => void) {
  /** On the clock of `performance.now`. */
  let askedAt = -Infinity;

  /** For whoever wants to trade. */
  function now(): void {
    if (performance.now() - askedAt < REST.least) return;
    askedAt = performance.now();
    ask();
  }

  return {
    now,
    /** For all others, the likelier the longer they rest. They would all ask whenever a gateway restarts. */
    byChance(rest: number): void {
      if (Math.random() * REST.average < rest) now();
    },
    reset(): void {
      askedAt = -Infinity;
    },
  };
}
