import { useEffect, useMemo, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { getFilePath, getFileType, showFileName, ToastService } from '@/components';
import { useHandler } from '@/components/hooks';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { PickedFile } from '@/platform/filePickers.types';
import { receiveSupportRequestLoader, supportCreateCommentLoader } from '@/server/loaders';
import type { SupportRequest as SupportRequestDetails } from '@/server/operations/models';
import { supportAC } from '@/store/actionCreatorIndex';
import { getAccountId, getSupportRequest, selectRequestState } from '@/store/selectorIndex';
import { type ChatEntry, toConversation } from '@/store/support/conversation';
import { useSend } from '@/store/useSend';
import texts from '@/texts/catalogue';
import { SupportRequestView } from './SupportRequestView';

const POLL_MS = 30_000;
const loadState = selectRequestState(receiveSupportRequestLoader.key);

interface Draft {
  text: string;
  files: PickedFile[];
}

const noDraft: Draft = { text: '', files: [] };

interface SentComment extends Draft {
  sentAt: string;
  /** What the conversation was when the server took the comment: any later answer has it. */
  savedAt?: { request?: SupportRequestDetails };
}

const toEntry = ({ text, files, sentAt }: SentComment): ChatEntry => ({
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
  })),
});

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
  /** Comments that no answer has brought back yet: several, when reading them fails. */
  const unread = useMemo(
    () => sent.filter(({ savedAt }) => !savedAt || savedAt.request === request),
    [sent, request],
  );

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
    onDone: () => setSent(unread.map((comment) => ({ savedAt: { request }, ...comment }))),
    onFailed: () => {
      ToastService.getInstance().showError(texts.global.errorMessage);
      const failed = sent.at(-1) ?? noDraft;
      setSent(sent.slice(0, -1));
      setDraft((typed) => ({
        text: [failed.text, typed.text].filter(Boolean).join('\n'),
        files: [...failed.files, ...typed.files],
      }));
    },
  });

  const submit = () => {
    const comment = { ...draft, text: draft.text.trim() || texts.request.files };
    setSent([...unread, { ...draft, sentAt: new Date().toISOString() }]);
    setDraft(noDraft);
    send(supportAC.CreateCommentSupportRequestStart({ id, message: comment.text, files: comment.files }));
  };

  const entries = useMemo(() => {
    const told = request ? toConversation(request, accountId) : [];
    return [...told, ...unread.map(toEntry)];
  }, [request, accountId, unread]);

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
