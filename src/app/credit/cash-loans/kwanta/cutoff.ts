import { CashLoanConstants } from '@app/core/constants/cash-loan-constants';
import { bankClock } from '@app/core/utils/dates';

const { COUNTDOWN_SECOND_RESET, COUNTDOWN_WINDOW_MINUTES, CUTOFF_HOUR } = CashLoanConstants;

/** Seconds until the day's terms end, by the bank's clocks. Only their last half hour is counted down. */
export function secondsToCutoff(now = new Date()): number | undefined {
  const clock = bankClock(now);
  const past = (clock.getHours() * 60 + clock.getMinutes()) * 60 + clock.getSeconds();
  const left = CUTOFF_HOUR * 3600 - past;
  const isClose = left >= 0 && left <= COUNTDOWN_WINDOW_MINUTES * 60 + COUNTDOWN_SECOND_RESET;
  return isClose ? left : undefined;
}
