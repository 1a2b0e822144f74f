import { useEffect, useMemo, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getFilePath, getFileType, showFileName } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { PickedFile } from '@/platform/files/filePickers.types';
import { receiveSupportRequestLoader, supportCreateCommentLoader } from '@/server/loaders';
import type { SupportRequest as SupportRequestDetails } from '@/server/operations/models';
import { supportAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import type { Recognition } from '@/store/requests/recognise';
import { getAccountId, getSupportRequest, selectRequestState } from '@/store/selectorIndex';
import { type ChatEntry, toConversation, toPlainText } from '@/store/support/conversation';
import texts from '@/texts/catalogue';
import { SupportRequestView } from './SupportRequestView';

const POLL_MS = 30_000;
const loadState = selectRequestState(receiveSupportRequestLoader.key);

interface Draft {
  text: string;
  files: PickedFile[];
}

const noDraft: Draft = { text: '', files: [] };

/** What came back stands before what was written since, and a file that is in both stands once. */
const joinDrafts = (failed: Draft, typed: Draft): Draft => {
  const paths = failed.files.map(getFilePath);
  return {
    text: [failed.text, typed.text].filter(Boolean).join('\n'),
    files: [...failed.files, ...typed.files.filter((file) => !paths.includes(getFilePath(file)))],
  };
};

/** What is left to write when it turns out that the comment has arrived all the same. */
const takeOut = (arrived: Draft, typed: Draft): Draft =>
  typed.text.startsWith(arrived.text)
    ? {
        text: typed.text.slice(arrived.text.length).trimStart(),
        files: typed.files.filter((file) => !arrived.files.includes(file)),
      }
    : typed;

interface SentComment extends Draft {
  sentAt: string;
  /** As the server got it. */
  message: string;
  /** The messages that stood there before. */
  earlier: readonly string[];
  /** What the conversation was when the server took the comment: any later answer has it. */
  savedAt?: { request?: SupportRequestDetails };
}

/** Comments that no answer has brought back yet: several, when reading them fails. */
function getUnread(
  sent: readonly SentComment[],
  told: readonly ChatEntry[],
  request?: SupportRequestDetails,
) {
  const found = new Set<string>();
  return sent.filter(({ message, earlier, savedAt }) => {
    // A poll may bring the comment back before the server has said that it took it.
    const copy = told.find(
      ({ id, text }) => !earlier.includes(id) && !found.has(id) && text === toPlainText(message),
    );
    if (copy) found.add(copy.id);
    return !copy && (!savedAt || savedAt.request === request);
  });
}

const toEntry = ({ text, files, sentAt, savedAt }: SentComment): ChatEntry => ({
  id: `sent-${sentAt}`,
  text: text.trim(),
  createdAt: sentAt,
  isOwn: true,
  attachments: files.map((file) => ({
    url: getFilePath(file) ?? '',
    type: getFileType(file) ?? '',
    name: showFileName(file) ?? '',
    size: 0,
    isPending: true,
    isSaved: Boolean(savedAt),
  })),
});

const recognition: Recognition = {
  read: ({ payload: { id } }) => supportAC.receiveRequestStart(id),
  loader: receiveSupportRequestLoader,
  marks: (state, { payload }) => {
    const request = getSupportRequest(state);
    const isSame = (message?: string | null) =>
      toPlainText(message ?? undefined) === toPlainText(payload.message);
    if (request?.id !== payload.id) return undefined;
    return request?.comments?.flatMap(({ id, message }) => (isSame(message) ? id : []));
  },
};

/** The conversation about one request, kept up to date while it is open. */
export function SupportRequest({ route }: ScreenProps<'SupportRequest'>) {
  const { id, number } = route.params;
  const dispatch = useDispatch();
  const accountId = useSelector(getAccountId);
  const state = useSelector(loadState);
  const stored = useSelector(getSupportRequest);
  // An answer may still come for the request that was open before.
  const request = stored?.id === id ? stored : undefined;
  const [draft, setDraft] = useState<Draft>(noDraft);
  const [sent, setSent] = useState<readonly SentComment[]>([]);
  /** What went back into the field, though nobody knows whether it has arrived. */
  const returned = useRef<Draft>(undefined);
  const told = useMemo(() => (request ? toConversation(request, accountId) : []), [request, accountId]);
  const unread = useMemo(() => getUnread(sent, told, request), [sent, told, request]);

  const load = useHandler(() => {
    dispatch(supportAC.receiveRequestStart(id));
  });
  useEffect(() => {
    dispatch(supportAC.clearRequestStart());
    load();
    const timer = setInterval(load, POLL_MS);
    return () => {
      clearInterval(timer);
      dispatch(supportAC.clearRequestStart());
    };
  }, [dispatch, load]);

  const { send, isSending } = useSend({
    loader: supportCreateCommentLoader,
    // Only an answer asked for from now on has the comment.
    readAgain: () => [supportAC.receiveRequestStart(id)],
    onEnd: (isDone) => {
      if (isDone) {
        setSent(unread.map((comment) => ({ savedAt: { request }, ...comment })));
        const arrived = returned.current;
        if (arrived) setDraft((typed) => takeOut(arrived, typed));
      } else {
        const failed = sent.at(-1) ?? noDraft;
        setSent(sent.slice(0, -1));
        setDraft((typed) => joinDrafts(failed, typed));
        returned.current = failed;
      }
    },
    order: { recognition, lostText: texts.request.lostAnswer },
  });

  const submit = () => {
    const message = draft.text.trim() || texts.request.files;
    const earlier = told.map((entry) => entry.id);
    setSent([...unread, { ...draft, message, earlier, sentAt: new Date().toISOString() }]);
    setDraft(noDraft);
    returned.current = undefined;
    send(supportAC.CreateCommentSupportRequestStart({ id, message, files: draft.files }));
  };

  const entries = useMemo(() => [...told, ...unread.map(toEntry)], [told, unread]);

  return (
    <SupportRequestView
      title={texts.request.title(number ?? '')}
      entries={entries}
      state={state}
      onRetry={load}
      text={draft.text}
      files={draft.files}
      isSending={isSending}
      onText={(text) => setDraft((typed) => ({ ...typed, text }))}
      setFiles={(update) => setDraft((typed) => ({ ...typed, files: update(typed.files) }))}
      onSend={submit}
    />
  );
}
