/** A thing that customers see or press. `GoogleAnalyticsService.pushEntry` sends it. */
export interface AnalyticsEventEntry {
  /** Name of the event: "virtual_page", "btn_click", "menu" and so on. */
  readonly EVENT: string;
  /** Where the control leads; "null" for nowhere. */
  readonly PATH_DESTINO?: string;
  readonly PRODUCT?: string;
  readonly ACTION?: string;
  readonly CATEGORY?: string;
  readonly SUB_CATEGORY?: string | readonly string[];
  readonly STEP?: string;
  readonly STEP_PART?: string;
  readonly STEP_ERROR?: string;
  /** Goes out without the customer's id. */
  readonly ANONYMOUS?: true;
}
