import type { SupportAttachment, SupportComment, SupportRequest } from '@/server/operations/models';

/** One message as the conversation shows it. */
export interface ChatEntry {
  id: string;
  text: string;
  createdAt: string;
  isOwn: boolean;
  author?: string | null;
  attachments: readonly ChatAttachment[];
}

export interface ChatAttachment {
  url: string;
  type: string;
  name: string;
  size: number;
  /** Just sent from this device: the server's copy has not come back yet. */
  isPending?: boolean;
  /** The server has taken it. */
  isSaved?: boolean;
}

const ENTITIES: Readonly<Record<string, string>> = {
  gt: '>',
  lt: '<',
  quot: '"',
  nbsp: '\u00a0',
  '#39': "'",
  amp: '&',
};

/** Behind the last ">" no tag ends: whoever looked for one from each "<" there would freeze the page. */
const endOfTags = (text: string) => text.lastIndexOf('>') + 1;

const replaceTags = (text: string, tag: RegExp, replacement: string) => {
  const end = endOfTags(text);
  return text.slice(0, end).replace(tag, replacement) + text.slice(end);
};

const LINK_TAG = /<a\s[^>]*>|<\/a>/gi;
const HREF = /\shref\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+))/i;
const SCHEME = /^(?:https?:\/\/|mailto:|tel:)/i;

/** The address behind the word that led there, or in place of a word that was the address. */
function spellOutLink(word: string, link: string) {
  const address = link.trim().replace(/\s/g, '%20');
  if (!SCHEME.test(address)) return word;
  const plainWord = replaceTags(word, /<[^>]*>/g, '').trim();
  const isAddress = [address, address.replace(SCHEME, '').replace(/\/$/, '')].includes(plainWord);
  return isAddress ? address : `${word} ${address}`;
}

function spellOutLinks(text: string): string {
  let done = '';
  let rest = 0;
  let open: { from: number; word: number; address: string } | undefined;
  for (const { 0: tag, index } of text.slice(0, endOfTags(text)).matchAll(LINK_TAG)) {
    const end = index + tag.length;
    const href = HREF.exec(tag);
    if (!open && href) open = { from: index, word: end, address: href[1] || href[2] || href[3] || '' };
    if (!open || !tag.startsWith('</')) continue;
    done += text.slice(rest, open.from) + spellOutLink(text.slice(open.word, index), open.address);
    rest = end;
    open = undefined;
  }
  return done + text.slice(rest);
}

/** Spaces are taken as a whole, or each of them would look for the break behind the last. */
const BREAK = / +(?:(?:<br\s*\/?>|<\/(?:p|div|li)>) *)?|(?:<br\s*\/?>|<\/(?:p|div|li)>) */gi;

/** What the staff write as a page comes out as text: nothing of it is ever run or loaded. */
export const toPlainText = (message = ''): string =>
  replaceTags(
    spellOutLinks(message.replace(/\\n/g, '\n')).replace(BREAK, (found) => (found.trim() ? '\n' : found)),
    /<\/?[a-z][^>]*>/gi,
    '',
  )
    .replace(/&(gt|lt|quot|nbsp|#39|amp);/g, (_entity, name: string) => ENTITIES[name])
    .trim();

const toAttachment = ({ download_url, type, filename, size }: SupportAttachment): ChatAttachment => ({
  url: download_url ?? '',
  type: type ?? '',
  name: filename ?? '',
  size: size ?? 0,
});

const isSameFile = (one: SupportAttachment, other: SupportAttachment) =>
  (Boolean(one.file_id) && one.file_id === other.file_id) ||
  (one.filename === other.filename && one.size === other.size);

const isOwnComment = (
  { created_by, contacts }: SupportComment,
  customer?: string | null,
  accountId?: string,
) =>
  Boolean(customer && [created_by?.full_name, contacts?.full_name].includes(customer)) ||
  Boolean(accountId && String(created_by?.account_id) === accountId);

/** The request itself and its comments, the oldest first. */
export function toConversation(request: SupportRequest, accountId?: string): ChatEntry[] {
  const comments = request.comments ?? [];
  const repeated = comments.flatMap(({ attachments }) => attachments ?? []);
  const customer = request.created_by?.full_name;
  return [
    {
      id: `request-${request.id}`,
      text: toPlainText(request.message ?? ''),
      createdAt: request.created_date,
      isOwn: true,
      author: customer,
      attachments: (request.attachments ?? [])
        .filter((file) => !repeated.some((other) => isSameFile(file, other)))
        .map(toAttachment),
    },
    ...comments.map((comment) => ({
      id: `comment-${comment.id}`,
      text: toPlainText(comment.message ?? ''),
      createdAt: comment.created_date,
      isOwn: isOwnComment(comment, customer, accountId),
      author: comment.contacts?.full_name || comment.created_by?.full_name,
      attachments: (comment.attachments ?? []).map(toAttachment),
    })),
  ];
}

const LINK = /(?:https?:\/\/|mailto:|tel:)\S+/g;

/** Cuts a text into what is plain and what leads somewhere. */
export function splitMessage(text: string): { text: string; isLink: boolean }[] {
  const runs: { text: string; isLink: boolean }[] = [];
  let end = 0;
  for (const { 0: found, index } of text.matchAll(LINK)) {
    // The full stop of a sentence is no part of the address.
    const link = /^.*[^.,;:!?)»"']/.exec(found)?.[0] ?? found;
    if (index > end) runs.push({ text: text.slice(end, index), isLink: false });
    runs.push({ text: link, isLink: true });
    end = index + link.length;
  }
  if (end < text.length) runs.push({ text: text.slice(end), isLink: false });
  return runs;
}
