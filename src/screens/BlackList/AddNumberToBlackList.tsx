/*
 * Holds the form for one black list entry: what was typed, what is wrong with it, and the requests
 * that save or remove it. The route's parameters give the opening values, which later decide
 * whether anything has changed and whether a value is sent as it came. Submitting sends an add or
 * an update through `useSend`; success closes the screen, and a refusal becomes a text under the
 * number or a general alert. Removal runs separately through `useEntryRemoval` and also closes the
 * screen.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import { IBlackListNumberType, IBlackWhiteListActive } from '@/server/operations/models';
import { ErrorHandler } from '@/services/ErrorHandler';
import { IVRAC } from '@/store/actionCreatorIndex';
import { useOtherExchange } from '@/store/hooks/useOtherExchange';
import { useSend } from '@/store/hooks/useSend';
import { isSame } from '@/store/requests/layOver';
import type { Recognition } from '@/store/requests/recognise';
import { getBlackListInfo, getBlackWhiteListActive, getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { IAddNumberToBlackListAction } from '@/texts/enums/screenModes';
import { checkIsUniqField, checkIsValidField, toHyphens, toOnlyDigits } from '@/texts/format';
import { AddNumberToBlackListView } from './AddNumberToBlackListView';
import { toListed } from './toListed';
import { listLoader, useEntryRemoval } from './useEntryRemoval';

const addLoader = new Loader(ILoaderName.AddNumberToBlackList);
const updateLoader = new Loader(ILoaderName.UpdateNumberToBlackList);

const {
  numberAlreadyExists,
  sipAlreadyExists,
  invalidPhone,
  invalidSip,
  lostAnswer,
  blacklistedNumber,
  whiteListInForce,
} = texts.dashboard.settings.blackList;

/** The server may write a number in another way than the user. */
const toKey = (number = '', type?: string) =>
  type === IBlackListNumberType.sip ? number.toLowerCase() : toOnlyDigits(number).slice(-10);

/**
 * Lets a new entry be found in the list by its content, since its id isn't known when it is sent.
 */
const recognition: Recognition = {
  read: ({ payload: { productId } }) => IVRAC.loadBlackListStart({ productId, loader: listLoader }),
  loader: listLoader,
  // Gives the ids of the entries with the same key as the number sent. Phone numbers are compared
  // by their last ten digits, so '89161234567' and '79161234567' both become '9161234567'; SIP
  // addresses are compared without regard to case. The result is undefined while there is no list.
  marks: (state, { payload: { number, type } }) =>
    getBlackListInfo(state)?.list_numbers?.flatMap((entry) =>
      toKey(entry.number ?? '', entry.number_type) === toKey(number, type) ? entry.number_id : [],
    ),
};

/** Adds a number, a mask or a SIP address to the black list, or changes an entry. */
export function AddNumberToBlackList({ navigation, route }: ScreenProps<'AddNumberToBlackList'>) {
  const { action, blackListNumberType: type, number: held, comment: heldComment, numberId } = route.params;
  const isCreateForm = action === IAddNumberToBlackListAction.create;
  const isPhoneForm = type === IBlackListNumberType.tel;
  // Concerns new entries only. Its text goes before any validation error and, unlike that, doesn't
  // vanish on typing.
  const isInVain = useSelector(getBlackWhiteListActive) === IBlackWhiteListActive.white && isCreateForm;
  const chosenId = useSelector(getProductId) ?? '';
  // While the account is read again none is chosen.
  const [productId] = useState(chosenId);
  // What the form started with. It stays the measure for `isUnchanged` and for what `submit` may
  // rewrite.
  const opened = { number: held ?? '', comment: heldComment ?? '' };
  const [number, setNumber] = useState(opened.number);
  const [comment, setComment] = useState(opened.comment);
  const [numberValidationError, setNumberValidationError] = useState('');

  const close = () => navigation.goBack();
  useOtherExchange(close);
  const { send: save, isSending: isSaving } = useSend({
    loader: isCreateForm ? addLoader : updateLoader,
    onDone: close,
    order: isCreateForm ? { recognition, lostText: lostAnswer, doneText: blacklistedNumber } : undefined,
    // Both checks give false when the number is at fault. A duplicate is looked for first, then a
    // bad format; anything else has no place under the field and is shown as an alert.
    onFailed: (error) => {
      if (!checkIsUniqField('number', error)) {
        setNumberValidationError(isPhoneForm ? numberAlreadyExists : sipAlreadyExists);
      } else if (!checkIsValidField('number', error)) {
        setNumberValidationError(isPhoneForm ? invalidPhone : invalidSip);
      } else ErrorHandler.alert();
    },
  });
  const { askToRemove, isRemoving } = useEntryRemoval(productId, close);

  const submit = () => {
    // As the exchange itself writes it.
    const isGiven = number === opened.number;
    // An untouched number or comment goes out exactly as it came, spaces included. A newly typed
    // phone '8 (916) 123-45-67' is sent as '79161234567', while a SIP address isn't converted.
    const entry = {
      productId,
      number: isGiven || !isPhoneForm ? number : toListed(number),
      comment: comment === opened.comment ? comment : comment.trim(),
      type,
    };
    save(
      isCreateForm || !numberId
        ? IVRAC.addNumberToBlackListStart({ ...entry, loader: addLoader })
        : IVRAC.updateNumberToBlackListStart({ ...entry, opened, numberId, loader: updateLoader }),
    );
  };

  return (
    <AddNumberToBlackListView
      isCreateForm={isCreateForm}
      isPhoneForm={isPhoneForm}
      number={number}
      comment={comment}
      errorText={isInVain ? whiteListInForce : numberValidationError}
      isBusy={isSaving || isRemoving}
      isUnchanged={!isCreateForm && isSame(opened, { number, comment })}
      onChangeNumber={(typed) => {
        // Spaces at the ends are gone before the field shows the text again. The error belonged to
        // the number sent before, so a new one clears it.
        setNumber(toHyphens(typed.trim()));
        setNumberValidationError('');
      }}
      onChangeComment={setComment}
      onSubmit={submit}
      onRemove={() => numberId && askToRemove({ number_id: numberId, number_type: type, number: held })}
    />
  );
}
