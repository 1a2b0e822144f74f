/*
 * Decides how each authentication answer is read. Sign-in and password recovery go through one
 * shared handler each, which adds the message to show; the others pass as they are. The cost
 * report is summed up and formatted as currency.
 */
import { addAmounts, getCurrencyFormatted } from '@/texts/format';
import type { AuthAnswer } from './AuthAnswer';
import { AuthResponseHandler } from './AuthResponseHandler';
import { PasswordResponseHandler } from './PasswordResponseHandler';

const authHandler = new AuthResponseHandler();
const passwordHandler = new PasswordResponseHandler();

interface ExpensesRow {
  services_expenses?: number | string | null;
  calls_expenses?: number | string | null;
}

type ExpensesReport = Record<
  string,
  { expensesReportResult?: { data?: ExpensesRow[] | null } | null } | undefined
>;

/** The flows judge these answers themselves. */
const unchanged = (answer: AuthAnswer) => answer;

/** Turns the authentication server's answers into what the sign-in flows read. */
export const ResponseMapper = {
  login: authHandler.handle,
  passwordRecovery: passwordHandler.handle,
  checkToken: unchanged,
  checkTwoFACode: unchanged,
  refreshToken: unchanged,
  getTicket: unchanged,
  /** Sums a cost report. */
  getWeekAccountCosts: (stateKey: string) => (report: ExpensesReport) => {
    // A missing report or empty `data` counts as no rows.
    const rows = report[stateKey]?.expensesReportResult?.data ?? [];
    // Each row adds two amounts: rows of 1 and 2, then 3 and null, arrive as 1, 2, 3, null.
    const sum = addAmounts(...rows.flatMap((row) => [row.services_expenses, row.calls_expenses]));
    return { costs: getCurrencyFormatted(String(sum)) };
  },
};
