/** Phones open several sockets to one host side by side. */
export const OPENS_SOCKETS_TOGETHER: boolean = true;
