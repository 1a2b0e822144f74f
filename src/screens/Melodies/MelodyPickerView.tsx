/*
 * Turns sections of melodies into id and text pairs for ChoiceList and turns a chosen id back into
 * its melody for onChoose. It keeps no state: the mark comes in as selectedId and changes only
 * when the parent passes another.
 */
import { useMemo } from 'react';
import { ChoiceList, Page } from '@/components';
import { isRequestStateError, type RequestState } from '@/server/loaders';
import type { MelodyChoice } from '@/server/operations/models';
import type { MelodySection } from '@/store/melody/selectors';
import texts from '@/texts/catalogue';
import { MelodyHeader, type MelodyHeaderProps } from './MelodyHeader';
import { MelodySkeleton } from './MelodySkeleton';
import { toChoiceId } from './melodyChoice';

interface MelodyPickerViewProps extends MelodyHeaderProps {
  title: string;
  isHeaderKept: boolean;
  sections: readonly MelodySection[];
  selectedId?: string;
  onChoose: (melody: MelodyChoice) => void;
  onBack: () => void;
  /** The header's button; without it going back hands the choice over. */
  submit?: { onPress: () => void; disabled: boolean };
  requestState: RequestState;
  onLoad: () => void;
}

export function MelodyPickerView(props: MelodyPickerViewProps) {
  const { title, sections, selectedId, onChoose, submit, requestState, onLoad, isHeaderKept } = props;
  // A melody without an id and one with the id '0' both get '0' here, the same id toChoiceId gives
  // the selection, so the mark finds its row.
  const choices = useMemo(
    () =>
      sections.map((section) => ({
        title: section.title,
        data: section.data.map((melody) => ({ id: toChoiceId(melody) ?? '', text: melody.name })),
      })),
    [sections],
  );
  // Having no sections at all counts as empty too, since every() is true for an empty array.
  const isEmpty = sections.every(({ data }) => data.length === 0);
  // An undefined id matches no melody, because toChoiceId gives a string for each one, and
  // onChoose is then not called.
  const choose = (chosenId: unknown) => {
    const melody = sections.flatMap(({ data }) => data).find((each) => toChoiceId(each) === chosenId);
    if (melody) onChoose(melody);
  };

  // The header and pulling to refresh share a condition, but after a failure only onRetry is left
  // to load again.
  return (
    <Page
      title={title}
      backButtonAction={props.onBack}
      rightNavBarItem={submit && { title: texts.global.choice, ...submit }}
      scrolls={false}
    >
      <ChoiceList
        sections={choices}
        selected={selectedId === undefined ? [] : [selectedId]}
        onChange={([id]) => choose(id)}
        header={
          (isHeaderKept || isEmpty) && (
            <MelodyHeader description={props.description} sellPhone={props.sellPhone} />
          )
        }
        state={requestState}
        onRetry={onLoad}
        onRefresh={(isHeaderKept || isEmpty) && !isRequestStateError(requestState) ? onLoad : undefined}
        skeleton={<MelodySkeleton />}
      />
    </Page>
  );
}
