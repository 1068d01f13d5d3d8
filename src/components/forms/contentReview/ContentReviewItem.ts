/** A text under review, with how its field looks and what the server made of it. */
export interface ContentReviewItem {
  /** The form field. */
  key?: string;
  title: string;
  /** The text that was sent. */
  value: string;
  /** The server's suggestion; the text itself when there is none. */
  aiValue: string;
  /** The server objects to some words. */
  found?: boolean;
  words?: string[];
  showTitle?: boolean;
  maxLength?: number;
  multiline?: boolean;
  /** The least height of the field. */
  height?: number;
  /** Shown when the text is left empty, in place of the field's usual message. */
  emptyErrorMessage?: string;
}
