import type { AccountName } from './data/accounts';

/** One person who can sign in on the local operator. */
export interface SignIn {
  login: string;
  password: string;
  mobile?: string;
  email: string;
  /** The company whose data this person works with. */
  account: string;
  /** Permission codes; null: the server keeps no list for this person, who may do everything. */
  permissions: readonly string[] | null;
  /** The password alone isn't enough. */
  needsSecondCode?: boolean;
  /** Signed in, but the answer doesn't say where. */
  hasNoAccountId?: boolean;
  /** The server takes the rights back as soon as the home screen asks for its banners. */
  losesRights?: boolean;
  /** For people who read the list: what this sign-in is good for. */
  shows: string;
  /** Among the few that a start prints. */
  isMain?: boolean;
}

export const samplePassword = 'demo';
export const smsCode = '1234';
export const secondCode = '12345';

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

const without = (code: string) => allPermissions.filter((known) => known !== code);

type More = Partial<Omit<SignIn, 'login' | 'account' | 'shows'>>;

export const signIn = (
  login: string,
  account: AccountName | `${number}`,
  shows: string,
  more: More = {},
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
  signIn('demo', 'main', 'a company with two exchanges, everything filled', {
    mobile: '79000000001',
    isMain: true,
  }),
  signIn('leader', 'main', 'head of a group in the same company: no finance tab', {
    permissions: without('info_expenses_view'),
    mobile: '79000000002',
    isMain: true,
  }),
  signIn('2fa', 'main', `asks for a second code: ${secondCode}`, {
    needsSecondCode: true,
    mobile: '79000000003',
    isMain: true,
  }),
  signIn('new', 'fresh', 'a new company without employees: the first set-up', { isMain: true }),
  signIn('frozen', 'frozen', 'blocked for lack of funds', { isMain: true }),
  signIn('canceled', 'canceled', 'the contract has ended'),
  signIn(
    'foreign',
    'foreign',
    'only products that the application does not serve: refused after the password',
  ),
  signIn('small', 'small', 'two small workshops with few calls: answers fastest', { mobile: '79000000004' }),
  signIn('other', 'other', 'another small company', { mobile: '79000000005' }),
  signIn('owner', 'main', 'no permission list kept: everything allowed', { permissions: null }),
  signIn('guest', 'main', 'an empty permission list: everything denied', { permissions: [] }),
  signIn('noaccount', 'main', 'accepted without an account number: the sign-in fails', {
    hasNoAccountId: true,
  }),
  signIn('expelled', 'small', 'loses the rights on the home screen: logged off', { losesRights: true }),
  ...allPermissions
    .filter((code) => code !== 'info_expenses_view')
    .map((code) =>
      signIn(`no-${code}`, 'main', `everything allowed but ${code}`, { permissions: without(code) }),
    ),
];

/**
 * A login or a mobile number can ask for any refusal: "r1102d30" gets result 1102 with a wait of 30
 * seconds, the number +7 900 000-11-08 gets result 1108.
 */
export const askedResult = (login: string) => {
  const byLogin = /^r(\d{4})(?:d(\d+))?$/.exec(login);
  const byMobile = /^[78]900000(1\d{3})$/.exec(login);
  const result = Number(byLogin?.[1] ?? byMobile?.[1] ?? 0);
  return result === 0 ? undefined : { result, ...(byLogin?.[2] ? { delay: Number(byLogin[2]) } : {}) };
};
