/** A browser keeps what its sites store to itself. */
export const SiteDataRemoval = (_: { onEnd: () => void }) => null;
