/** The network's trades. */
export const TradeReportTab = (_: { initialKeyword?: string }) => null;
