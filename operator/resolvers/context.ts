import type { SignIn } from '../accounts';
import type { Account, Session, World } from '../world';

export interface Context {
  world: World;
  session: Session | undefined;
  /** How often a report still says that it isn't ready. */
  polls: number;
}

/** One function per root field; each names the arguments that it reads. */
export type Resolvers = Record<string, (args: never, context: Context) => unknown>;

export interface ForProduct {
  product_id: string;
}

export const success = { status: 1000, details: [], errorFields: [] };

export const refusal = (status: number, ...details: string[]) => ({ status, details, errorFields: [] });

export const fieldRefusal = (errorField: string, errorCode: number) => ({
  status: errorCode,
  details: [],
  errorFields: [{ errorCode, errorField }],
});

export const signInOf = ({ session }: Context): SignIn => {
  if (!session) {
    throw new Error('Nobody is signed in');
  }
  return session.signIn;
};

export const accountOf = (context: Context): Account => context.world.account(signInOf(context).account);

export const productOf = (context: Context, { product_id }: ForProduct) =>
  accountOf(context).product(String(product_id));

export const callsOf = (context: Context, { product_id }: ForProduct) =>
  accountOf(context).calls(String(product_id));
