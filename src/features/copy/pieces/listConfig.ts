/** What the server says beside its lists of PAMM products. */
export interface PammListConfig {
  /** The settlement cycle: "day", "week", "month" or "month_last_week". */
  period_type?: string;
  /** As `parsePammEditRate` reads it. */
  pamm_edit_rate?: string;
}

let config: PammListConfig | undefined = {};

/** Holds what the last list brought, for the sheets and forms that are opened from it. */
export const Config = {
  getConfig: () => config,
  setConfig(next: PammListConfig | undefined): void {
    config = next;
  },
};
