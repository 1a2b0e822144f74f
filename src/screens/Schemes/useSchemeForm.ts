import { useState } from 'react';
import { ToastService, useLeaving } from '@/components';
import { useHandler } from '@/components/hooks';
import { focusRefused } from '@/platform/typing/refusedField';
import type { Loader } from '@/server/loaders';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { SCHEME_TOO_COMPLEX } from '@/store/IVR/schemeBlocks';
import { isSame } from '@/store/requests/layOver';
import texts from '@/texts/catalogue';
import { checkIsUniqField } from '@/texts/format';
import { recogniseScheme } from './recogniseScheme';
import { buildActionOptions, markIncomplete, type SchemeBlock } from './schemeModel';

const { ivrSchemeCreate } = texts.dashboard.settings;
const { schemeNameAlreadyInUse, complexSchemeDesc, errorMessage } = ivrSchemeCreate;
const { notEmptyMessage } = texts.global;

/** Long enough to be read. */
const READING_MS = 5000;

interface SchemeFormOptions {
  /** Without the id of a scheme a new one is made. */
  request: { loader: Loader; productId: string; schemeId?: string };
  initial: { name: string; blocks: readonly SchemeBlock[] };
  /** Keeps the form covered until it has ended. */
  onSaved: (name: string) => void | Promise<void>;
  /** Closes the screen. */
  onLeave: () => void;
  /** Asks whoever would lose what he hasn't saved. */
  leaveQuestion?: string;
}

/** A scheme while it is edited: what it holds, whether it has changed, and how it is saved. */
export function useSchemeForm(options: SchemeFormOptions) {
  const { request, initial, onSaved, onLeave } = options;
  const { leaveQuestion = ivrSchemeCreate.goBackConfirmDescription } = options;
  const { schemeId, productId } = request;
  const [name, setName] = useState(initial.name);
  const [blocks, setBlocks] = useState(initial.blocks);
  const [openedBlocks, setOpenedBlocks] = useState(initial.blocks);
  const [nameError, setNameError] = useState('');
  const [isSubmitAvailable, setIsSubmitAvailable] = useState(false);
  const [isFinishing, setIsFinishing] = useState(false);

  const opened = buildActionOptions(initial.name, openedBlocks, request);
  const record = buildActionOptions(name === initial.name ? name : name.trim(), blocks, request);
  const hasChanged = !isSame(opened, record);
  // What was changed once can be saved, also when the change has been undone.
  if (hasChanged && !isSubmitAvailable) setIsSubmitAvailable(true);

  useOtherExchange(onLeave);

  /** Takes the blocks of the loaded scheme; whatever differs from them is a change. */
  const fill = useHandler((loaded: readonly SchemeBlock[]) => {
    setBlocks(loaded);
    setOpenedBlocks(loaded);
  });

  const saving = useSend({
    loader: request.loader,
    order: schemeId
      ? undefined
      : { recognition: recogniseScheme(productId, record.name), doneText: ivrSchemeCreate.schemeCreated },
    onDone: () => {
      if (onSaved(record.name)) setIsFinishing(true);
    },
    onFailed: (error) => {
      const toast = ToastService.getInstance();
      if (error === SCHEME_TOO_COMPLEX) return toast.showError(complexSchemeDesc.join(''), READING_MS);
      const isTaken = !checkIsUniqField('schema_name', error);
      if (isTaken) {
        setNameError(schemeNameAlreadyInUse);
        focusRefused();
      }
      toast.showError(isTaken ? schemeNameAlreadyInUse : errorMessage);
    },
  });

  const isSending = saving.isSending || isFinishing;

  const validateScheme = () => {
    const isNamed = Boolean(record.name.trim());
    if (!isNamed) setNameError(notEmptyMessage);
    const marked = isNamed ? markIncomplete(blocks, schemeId ? openedBlocks : []) : blocks;
    setBlocks(marked);
    const isWhole = isNamed && marked === blocks;
    // What is marked may stand far above what the user sees.
    if (!isWhole) {
      focusRefused();
      ToastService.getInstance().showError(notEmptyMessage);
    }
    return isWhole;
  };
  /** Tells whether the scheme was whole enough to be sent. */
  const save = () => {
    const isValid = validateScheme();
    if (isValid) {
      saving.send(
        schemeId
          ? IVRAC.editIVRSchemeStart({
              ...record,
              schemeId,
              opened: { name: opened.name, data: opened.data },
            })
          : IVRAC.addIVRSchemeStart(record),
      );
    }
    return isValid;
  };

  const goBack = useLeaving({ hasChanged, isSaving: isSending, question: leaveQuestion, onLeave });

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
