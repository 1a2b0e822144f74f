import { useState } from 'react';
import { askBeforeLoss, ToastService } from '@/components';
import { useAndroidBackButton, useHandler } from '@/components/hooks';
import type { Loader } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useSend } from '@/store/hooks/useSend';
import type { IVRSchemeSubmitOptions } from '@/store/IVR/actions';
import texts from '@/texts/catalogue';
import { checkIsUniqField } from '@/texts/format';
import { buildActionOptions, hasTimetable, markIncomplete, type SchemeBlock } from './schemeModel';

const { ivrSchemeCreate } = texts.dashboard.settings;

interface SchemeFormOptions {
  request: { loader: Loader; productId: string; schemeId?: string };
  initial: { name: string; blocks: readonly SchemeBlock[] };
  onSaved: () => void;
  /** Closes the screen. */
  onLeave: () => void;
  /** Nobody is asked about what he hasn't saved. */
  isLeftAtOnce?: boolean;
}

/** A scheme while it is edited: what it holds, whether it has changed, and how it is saved. */
export function useSchemeForm({ request, initial, onSaved, onLeave, isLeftAtOnce }: SchemeFormOptions) {
  const [name, setName] = useState(initial.name);
  const [blocks, setBlocks] = useState(initial.blocks);
  const [nameError, setNameError] = useState('');
  const [snapshot, setSnapshot] = useState(() =>
    JSON.stringify(buildActionOptions(initial.name, initial.blocks, request)),
  );
  const [isSubmitAvailable, setIsSubmitAvailable] = useState(false);

  const record = buildActionOptions(name, blocks, request);
  const hasChanged = JSON.stringify(record) !== snapshot;
  // What was changed once can be saved, also when the change has been undone.
  if (hasChanged && !isSubmitAvailable) setIsSubmitAvailable(true);

  /** Takes the blocks of the loaded scheme; whatever differs from them is a change. */
  const fill = useHandler((loaded: readonly SchemeBlock[]) => {
    setBlocks(loaded);
    setSnapshot(JSON.stringify(buildActionOptions(initial.name, loaded, request)));
  });

  const { send, isSending } = useSend({
    loader: request.loader,
    readAgain: () => [IVRAC.getFwdSchemas(request.productId)],
    onDone: onSaved,
    onFailed: (error) => {
      const isTaken = !checkIsUniqField('schema_name', error);
      if (isTaken) setNameError(ivrSchemeCreate.schemeNameAlreadyInUse);
      const { schemeNameAlreadyInUse, errorMessage } = ivrSchemeCreate;
      ToastService.getInstance().showError(isTaken ? schemeNameAlreadyInUse : errorMessage);
    },
  });

  const validateScheme = () => {
    const { notEmptyMessage } = texts.global;
    if (!name.trim()) setNameError(notEmptyMessage);
    const marked = name.trim() ? markIncomplete(blocks) : blocks;
    setBlocks(marked);
    const isWhole = Boolean(name.trim()) && marked === blocks;
    const hasTimes = blocks.every(hasTimetable);
    // What is marked may stand far above what the user sees.
    if (!isWhole || !hasTimes) {
      ToastService.getInstance().showError(isWhole ? ivrSchemeCreate.noTimetable : notEmptyMessage);
    }
    return isWhole && hasTimes;
  };
  /** Tells whether the scheme was whole enough to be sent. */
  const save = (toAction: (record: IVRSchemeSubmitOptions) => Parameters<typeof send>[0]) => {
    const isValid = validateScheme();
    if (isValid) send(toAction(record));
    return isValid;
  };

  const goBack = useHandler(() => {
    // Nobody can say yet whether anything would be lost.
    if (isSending) return;
    if (!hasChanged || isLeftAtOnce) return onLeave();
    askBeforeLoss({
      text: ivrSchemeCreate.goBackConfirmDescription,
      action: texts.global.logout,
      onConfirm: onLeave,
    });
  });
  useAndroidBackButton(goBack);

  return {
    name,
    nameError,
    onChangeSchemeName: (typed: string) => {
      setName(typed);
      setNameError('');
    },
    blocks,
    setBlocks,
    fill,
    hasChanged,
    isSubmitAvailable,
    save,
    isSending,
    goBack,
  };
}
