/*
 * Lets the user mark one melody, hear it and hand it to the caller's onSubmit. The list and its
 * request state come from the store by product id, while the marked melody stays in local state
 * until it is submitted. Without the header button, going back is what submits; with it, going
 * back drops the mark.
 */
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useAndroidBackButton, useChange, useHandler } from '@/components/hooks';
import type { ParamsOf } from '@/navigation/routeParams';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { MelodyChoice } from '@/server/operations/models';
import { melodiesAC } from '@/store/actionCreatorIndex';
import { useAccountReading } from '@/store/hooks/useAccountReading';
import { getMelodiesList, getMelodiesRequestState, getProductId } from '@/store/selectorIndex';
import type { RootState } from '@/store/state';
import { MelodyPickerView } from './MelodyPickerView';
import { toChoiceId } from './melodyChoice';
import { useMelodyPreview } from './useMelodyPreview';

interface MelodyPickerProps {
  navigation: ScreenProps['navigation'];
  params: ParamsOf<'AudioMessage'>;
  title: string;
  hasNoneChoice?: boolean;
  /** The texts above the list stay also when there is one. */
  isHeaderKept?: boolean;
  previewDelay?: number;
}

/** Both pickers of melodies. */
export function MelodyPicker(props: MelodyPickerProps) {
  const { navigation, params, title, hasNoneChoice = false, isHeaderKept = false, previewDelay = 0 } = props;
  const { selectedMelody, hideDefault, useHeaderSubmitButton = false, onSubmit } = params;
  const dispatch = useDispatch();
  const productId = useSelector(getProductId);
  const melodies = useSelector((state: RootState) => getMelodiesList(state, hasNoneChoice));
  const requestState = useSelector(getMelodiesRequestState);
  const account = useAccountReading();
  const [selection, setSelection] = useState(selectedMelody);
  const preview = useMelodyPreview(previewDelay);

  // Without a product id nothing is requested, so useChange gets the same function to load once
  // the id is there or becomes another.
  const load = useHandler(() => {
    if (productId !== undefined) dispatch(melodiesAC.receiveMelodiesStart(productId));
  });
  useEffect(() => {
    load();
    return () => {
      dispatch(melodiesAC.receiveMelodiesStop());
    };
  }, [load, dispatch]);
  useChange(productId, load);

  const submit = () => {
    onSubmit(selection);
    navigation.goBack();
  };
  // The page's back button and Android's own share this function, so both end the screen in the
  // same way.
  const goBack = useHeaderSubmitButton ? () => navigation.goBack() : submit;
  useAndroidBackButton(goBack);

  const choose = (melody: MelodyChoice) => {
    setSelection(melody);
    preview(melody);
  };

  // Until there is a product id, the state and the retry come from reading the account. The header
  // button compares ids: with nothing selected before, toChoiceId gives undefined, so marking none
  // ('0') already enables it.
  return (
    <MelodyPickerView
      title={title}
      description={params.description}
      sellPhone={params.sellPhone}
      isHeaderKept={isHeaderKept}
      sections={hideDefault ? melodies.slice(1) : melodies}
      selectedId={toChoiceId(selection)}
      onChoose={choose}
      onBack={goBack}
      submit={
        useHeaderSubmitButton
          ? { onPress: submit, disabled: toChoiceId(selection) === toChoiceId(selectedMelody) }
          : undefined
      }
      requestState={productId ? requestState : account.state}
      onLoad={productId ? load : account.readAgain}
    />
  );
}
