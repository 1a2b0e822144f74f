/*
 * Keeps the support requests of an account: lists and shows them, opens new ones and adds
 * comments. A request is a comment with more fields, so one function builds the base of both and
 * one prepares both for sending. The stored message and files stay as they came in; line breaks
 * are escaped and download addresses made only in the record that is sent out.
 */
import {
  type Attachment,
  type Author,
  categories,
  findCategory,
  newStatus,
  type SupportComment,
} from '../data/support';
import { matches } from '../data/texts';
import { dateTimeText } from '../dates';
import type { UploadedFile } from '../multipart';
import {
  accountOf,
  type Context,
  type Paging,
  pageOf,
  type Resolvers,
  signInOf,
  type WithFiles,
} from './context';
import { askedRefusal, refusalIn, refuse, refuseField, success } from './outcome';

/** The application reads name and size out of the address; the size stands last. */
const attachmentRecord =
  (context: Context) =>
  ({ id, type, filename, size }: Attachment) => ({
    id,
    file_id: id,
    type,
    filename,
    size,
    download_url: `${context.origin}/blob/attachment/${signInOf(context).account}/${id}?fileName=${encodeURIComponent(filename)}&type=support&fileSize=${size}`,
  });

/** Line breaks leave this server as a backslash and an "n". */
const commentRecord = (context: Context) => (comment: SupportComment) => ({
  ...comment,
  message: comment.message.replace(/\r?\n/g, '\\n'),
  attachments: comment.attachments.map(attachmentRecord(context)),
});

/**
 * Looks only among the requests of the account that is asking, so an id from another account is
 * not found.
 */
const findRequest = (id: string, context: Context) =>
  accountOf(context).support.find((request) => request.id === id);

const unknownRequest = () => ({ ...refuse(3100, 'Нет такой заявки'), request: null });

export const supportQueries: Resolvers = {
  feedbackCategories: () => ({ ...success, groups: categories }),
  feedbackRequests: ({ search, ...paging }: Paging & { search?: string }, context: Context) => {
    // The search comes before the paging, so pages are made of matches alone.
    const found = accountOf(context).support.filter(({ number, subject, message }) =>
      matches(search, number, subject, message),
    );
    const { page_info, items } = pageOf(found, paging);
    return { ...success, page_info, requests: items };
  },
  feedbackRequest: ({ id }: { id: string }, context: Context) => {
    const request = findRequest(id, context);
    if (!request) {
      return unknownRequest();
    }
    return {
      ...success,
      request: { ...commentRecord(context)(request), comments: request.comments.map(commentRecord(context)) },
    };
  },
};

/**
 * The bytes are stored with the attachment. attachmentRecord picks its fields by name, which keeps
 * the content out of the answers.
 */
const saveFiles = (files: readonly UploadedFile[], context: Context): Attachment[] =>
  files.map(({ name, type, bytes }) => ({
    id: context.world.secret(),
    type,
    filename: name,
    size: bytes.length,
    content: bytes,
  }));

const newComment = (
  message: string,
  files: readonly UploadedFile[] | undefined,
  contacts: SupportComment['contacts'],
  author: Author,
  context: Context,
): SupportComment => ({
  id: context.world.secret(),
  created_date: dateTimeText(context.world.now()),
  created_by: author,
  contacts,
  message,
  attachments: saveFiles(files ?? [], context),
});

interface NewRequest extends WithFiles {
  category_id: string;
  subject: string;
  message: string;
  contacts: { full_name?: string; email?: string; phone?: string };
}

const wrongEmail = 3104;

export const supportMutations: Resolvers = {
  feedbackCreateRequest: (
    { category_id, subject, message, contacts, files }: NewRequest,
    context: Context,
  ) => {
    const account = accountOf(context);
    const { full_name = '', email = '', phone = '' } = contacts;
    const category = findCategory(category_id);
    const asked = askedRefusal({ subject, message, email });
    // A refusal by the texts wins over an unknown category.
    if (asked || !category) {
      return asked ?? refuseField('category_id', 3100);
    }
    if (!/@[^@\s]+\.[^@\s]+$/.test(email)) {
      return refuseField('email', wrongEmail);
    }
    // The number follows from how many requests there are: with three stored, the next is
    // SR-10004. It stays unique because requests are never removed here.
    const request = {
      ...newComment(message, files, { full_name, email, phone }, account.author, context),
      number: `SR-${String(10_001 + account.support.length)}`,
      subject,
      status: newStatus,
      viewed: true,
      category,
      comments: [],
    };
    // New requests go to the front, while comments are added at the end of theirs.
    account.support.unshift(request);
    return { ...success, request: commentRecord(context)(request) };
  },
  feedbackCreateComment: (
    { request_id, message, files }: WithFiles & { request_id: string; message: string },
    context: Context,
  ) => {
    const request = findRequest(request_id, context);
    const asked = refusalIn(message);
    // An unknown request and a refused text share one answer, in which the code of the text wins.
    if (!request || asked) {
      return refuse(asked ?? 3100, 'Сообщение не принято');
    }
    // A comment brings no contacts of its own and takes those of its request.
    const comment = newComment(message, files, request.contacts, accountOf(context).author, context);
    request.comments.push(comment);
    return { ...success, comment: commentRecord(context)(comment) };
  },
  feedbackViewRequest: ({ id }: { id: string }, context: Context) => {
    const request = findRequest(id, context);
    if (!request) {
      return unknownRequest();
    }
    request.viewed = true;
    return success;
  },
};
