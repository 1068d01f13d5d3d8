/** A browser opens one socket to a host after the other: the next would wait for one that hangs. */
export const OPENS_SOCKETS_TOGETHER: boolean = false;
