/** What the members of the network have earned. */
export const RebateReportTab = () => null;
