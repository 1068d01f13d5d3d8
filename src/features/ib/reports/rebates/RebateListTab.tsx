import type { ReportIbNavigationParams } from '../openReport';

interface RebateListTabProps {
  /** Of trading, copies or managed accounts. */
  initialActiveFilter?: ReportIbNavigationParams['activeFilter'];
  /** Whose trades they come from. */
  initialMemberId?: ReportIbNavigationParams['member_id'];
}

/** The network's rebates, one by one. */
export const RebateListTab = (_: RebateListTabProps) => null;
