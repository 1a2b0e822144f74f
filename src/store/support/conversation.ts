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

const ANCHOR = /<a\s(?:[^>]*?\s)?href\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s>]+))[^>]*>(.*?)<\/a>/gis;
const SCHEME = /^(?:https?:\/\/|mailto:|tel:)/i;

/** The address behind the word that led there, or in place of a word that was the address. */
function spellOutLink(word: string, link: string) {
  const address = link.trim().replace(/\s/g, '%20');
  if (!SCHEME.test(address)) return word;
  const plainWord = word.replace(/<[^>]*>/g, '').trim();
  const isAddress = [address, address.replace(SCHEME, '').replace(/\/$/, '')].includes(plainWord);
  return isAddress ? address : `${word} ${address}`;
}

/** What the staff write as a page comes out as text: nothing of it is ever run or loaded. */
export const toPlainText = (message = ''): string =>
  message
    .replace(/\\n/g, '\n')
    .replace(ANCHOR, (_anchor, double = '', single = '', bare = '', word = '') =>
      spellOutLink(word, double || single || bare),
    )
    .replace(/ *(?:<br\s*\/?>|<\/(?:p|div|li)>) */gi, '\n')
    .replace(/<\/?[a-z][^>]*>/gi, '')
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
    const link = found.replace(/[.,;:!?)»"']+$/, '');
    if (index > end) runs.push({ text: text.slice(end, index), isLink: false });
    runs.push({ text: link, isLink: true });
    end = index + link.length;
  }
  if (end < text.length) runs.push({ text: text.slice(end), isLink: false });
  return runs;
}
