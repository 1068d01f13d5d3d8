/** The network, member by member. */
export const ProxyReportTab = () => null;
