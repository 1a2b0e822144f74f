import type { Account } from '../account';
import { type SignIn, signIn } from '../accounts';
import type { AccountProfile } from '../model';

interface SampleDescription extends Partial<Omit<SignIn, 'account' | 'login' | 'shows'>> {
  login: string;
  /** For people who read the list of logins. */
  shows: string;
  company: AccountProfile;
  /** Changes the ordinary data that the company begins with. */
  furnish?: (company: Account, now: Date) => void;
}

export interface Sample extends Pick<SampleDescription, 'company' | 'furnish'> {
  signIn: SignIn;
}

/** Two samples with the same company are colleagues. */
export const sample = ({ login, shows, company, furnish, ...more }: SampleDescription): Sample => ({
  company,
  furnish,
  signIn: signIn(login, `${company.id}`, shows, more),
});
