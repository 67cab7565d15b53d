const event = { EVENT: 'functional_error', TITLE: '', MESSAGE: '', ERROR: '' } as const;

/** What a dialog reports when it shows a failure; the texts stand in for those that it lacks. */
export const FunctionalErrorEvents = { GENERIC_MODAL: event, DISBURMENT_ERROR: event };
