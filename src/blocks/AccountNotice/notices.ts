/*
 * Holds each full-screen notice as plain data: its title, its icon and its lines in the order they
 * are to appear. One builder shapes the blocked notices and another the tariff ones, while the
 * closed notice is written out in full. Objects among the lines carry their own text, bare strings
 * name a piece without one.
 */
import { TImage } from '@/components/images';
import texts from '@/texts/catalogue';

export enum IFullScreenNotificationType {
  blockInsufficientFunds = 'blockInsufficientFunds',
  blockInsufficientFundsMembers = 'blockInsufficientFundsMembers',
  block = 'block',
  blockEdit = 'blockEdit',
  closed = 'closed',
  baseATS = 'baseATS',
  expandATS = 'expandATS',
  maxATS = 'maxATS',
}

/** What a notice says and offers, from top to bottom. */
export type NoticeLine =
  { lead: string } | { body: string } | 'phone' | 'mail' | 'topUp' | 'closeAndTopUp' | 'plans';

interface FullScreenNotice {
  title: string;
  icon: TImage;
  lines: readonly NoticeLine[];
}

const { accountClosed, accountBlocked } = texts.inAppNotification;
const { upsale } = texts.group;

/**
 * The given lines go first and the contacts follow, so `block` becomes lead, 'topUp', 'phone',
 * body, 'mail'.
 */
const blocked = (...lines: NoticeLine[]): FullScreenNotice => ({
  title: accountBlocked.title,
  icon: TImage.ic_lock,
  lines: [...lines, 'phone', { body: accountBlocked.text3 }, 'mail'],
});

const plan = (title: string, body: string): FullScreenNotice => ({
  title,
  icon: TImage.upsale_push_warning,
  lines: [{ body }, 'plans'],
});

/**
 * Leads over to the 'phone' line that `blocked` appends, so it has to be the last argument.
 */
const support: NoticeLine = { body: accountBlocked.text2 };

/**
 * The Record type demands an entry for each enum member: a new type without a notice doesn't
 * compile.
 */
export const notices: Record<IFullScreenNotificationType, FullScreenNotice> = {
  closed: {
    title: accountClosed.title,
    icon: TImage.ic_archive,
    lines: [
      { lead: accountClosed.subHead },
      { body: accountClosed.text1 },
      'phone',
      { body: accountClosed.text2 },
      'mail',
    ],
  },
  block: blocked({ lead: accountBlocked.text1 }, 'topUp'),
  blockInsufficientFunds: blocked({ lead: accountBlocked.text1 }, 'topUp', support),
  blockInsufficientFundsMembers: blocked({ lead: accountBlocked.text5 }, 'closeAndTopUp', support),
  blockEdit: blocked({ lead: accountBlocked.text4 }, 'closeAndTopUp', support),
  baseATS: plan(
    texts.dashboard.settings.callRecordSettings.upSaleTypes.upSaleNeedBasic,
    texts.employees.upSale.needBaseATC,
  ),
  expandATS: plan(upsale.needExpandATC.title, upsale.needExpandATC.description),
  maxATS: plan(upsale.needMaxATC.title, upsale.needMaxATC.description),
};
