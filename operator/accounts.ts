import type { AccountName } from './data/accounts';

/** One person who can sign in on the local operator. */
export interface SignIn {
  login: string;
  password: string;
  mobile?: string;
  email?: string;
  account: AccountName;
  /** Permission codes; null: the server keeps no list for this person, who may do everything. */
  permissions: readonly string[] | null;
  /** The password alone isn't enough. */
  twoFactor?: boolean;
  /** For people who read the list: what this sign-in is good for. */
  shows: string;
  /** Among the few that a start prints. */
  isMain?: boolean;
}

export const samplePassword = 'demo';
export const smsCode = '1234';
export const twoFactorCode = '12345';

export const allPermissions = [
  'info_expenses_view',
  'memberscard_edit_members',
  'groupscard_edit_groups',
  'groups_edit_list',
  'members_edit_list',
  'fwd_schema_view',
  'fwd_schema_change',
  'fwd_schema_access',
  'fwd_schema_activate',
] as const;

const without = (...codes: string[]) => allPermissions.filter((code) => !codes.includes(code));

const signIn = (
  login: string,
  account: AccountName,
  shows: string,
  more: Partial<Omit<SignIn, 'login' | 'account' | 'shows'>> = {},
): SignIn => ({
  login,
  password: samplePassword,
  email: `${login}@example.ru`,
  account,
  permissions: allPermissions,
  shows,
  ...more,
});

export const signIns: readonly SignIn[] = [
  signIn('demo', 'main', 'ordinary company: everything filled', { mobile: '79000000001', isMain: true }),
  signIn('2fa', 'main', `asks for a second code: ${twoFactorCode}`, {
    twoFactor: true,
    mobile: '79000000002',
  }),
  signIn('leader', 'main', 'head of a group: no finance tab', {
    permissions: without('info_expenses_view'),
    mobile: '79000000003',
    isMain: true,
  }),
  signIn('new', 'fresh', 'new company without employees: first set-up', {
    mobile: '79000000004',
    isMain: true,
  }),
  signIn('frozen', 'frozen', 'frozen for lack of funds', { isMain: true }),
  signIn('canceled', 'canceled', 'contract ended'),
  signIn('foreign', 'foreign', 'only products that the application does not serve'),
];

/**
 * A login or a mobile number can ask for any refusal: "r1102d30" gets result 1102 with a wait of 30
 * seconds, the number +7 900 000-11-08 gets result 1108.
 */
export const refusalOf = (login: string) => {
  const byLogin = /^r(\d{4})(?:d(\d+))?$/.exec(login);
  const byMobile = /^7900000(1\d{3})$/.exec(login);
  const result = Number(byLogin?.[1] ?? byMobile?.[1] ?? 0);
  return result === 0 ? undefined : { result, delay: byLogin?.[2] ? Number(byLogin[2]) : undefined };
};
