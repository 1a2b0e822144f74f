import type { Account } from '../account';
import type { SignIn } from '../accounts';
import { connect } from '../data/services';
import type { UploadedFile } from '../multipart';
import type { Session, World } from '../world';

export interface Context {
  world: World;
  session: Session | undefined;
  /** Address by which the caller reached this server, for the links in its answers. */
  origin: string;
  /** How often a report still says that it isn't ready. */
  polls: number;
}

/** One function per root field; each names the arguments that it reads. */
export type Resolvers = Record<string, (args: never, context: Context) => unknown>;

export interface ForProduct {
  product_id: string;
}

export interface WithFiles {
  files?: UploadedFile[];
}

export interface Paging {
  offset?: number;
  limit?: number;
}

export const signInOf = ({ session }: Context): SignIn => {
  if (!session) {
    throw new Error('Nobody is signed in');
  }
  return session.signIn;
};

export const accountOf = (context: Context): Account => context.world.account(signInOf(context).account);

export const productOf = (context: Context, { product_id }: ForProduct) =>
  accountOf(context).product(product_id);

/** Connects paid options of an exchange that it lacks, each for its fee. */
export const buy = (context: Context, args: ForProduct, ...codes: readonly string[]) =>
  accountOf(context).charge(connect(productOf(context, args).services, codes));

export const callsOf = (context: Context, { product_id }: ForProduct) => accountOf(context).calls(product_id);

/** Pages count from 1. */
export const pageOf = <Item>(items: readonly Item[], { offset = 0, limit = 20 }: Paging) => ({
  page_info: {
    offset,
    limit,
    page: Math.floor(offset / limit) + 1,
    pages: Math.ceil(items.length / limit),
    total: items.length,
  },
  items: items.slice(offset, offset + limit),
});
