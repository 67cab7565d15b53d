import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';

const { COUNTDOWN_SECOND_RESET, COUNTDOWN_WINDOW_MINUTES, CUTOFF_HOUR } = CashLoanConstants;

/** Seconds until the day's terms end, by the phone's clock. Only their last half hour is counted down. */
export function secondsToCutoff(now = new Date()): number | undefined {
  const past = (now.getHours() * 60 + now.getMinutes()) * 60 + now.getSeconds();
  const left = CUTOFF_HOUR * 3600 - past;
  const isClose = left >= 0 && left <= COUNTDOWN_WINDOW_MINUTES * 60 + COUNTDOWN_SECOND_RESET;
  return isClose ? left : undefined;
}
