/*
 * Edits the three parts of a SpeechTags value: the text to look for, whether it was spoken, and
 * who spoke. Nothing is stored here: each control shows what tags holds and answers a change by
 * calling onChange with a copy in which one property is replaced. Both radio groups come from the
 * same generic Choice, fed by a table of labels.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { EDotType, VeltoRadioList, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ESpeechChannel, ESpeechIsSpoken, type SpeechTags } from '@/store/history/filter';
import texts from '@/texts/catalogue';

const { filters } = texts.callRecord;

/**
 * Record over the enum turns a member without a label into a compile error, so an option cannot be
 * forgotten when the enum grows.
 */
const SPOKEN: Record<ESpeechIsSpoken, string> = {
  [ESpeechIsSpoken.SPOKEN]: filters.speechIsSpoken,
  [ESpeechIsSpoken.NOT_SPOKEN]: filters.notSpoken,
};
const CHANNELS: Record<ESpeechChannel, string> = {
  [ESpeechChannel.CLIENT_MEMBER]: filters.clientAndEmployer,
  [ESpeechChannel.CLIENT]: filters.clientOnly,
  [ESpeechChannel.MEMBER]: filters.employerOnly,
};

interface ChoiceProps<T extends string> {
  /**
   * The keys double as the ids of the options, and their order in Object.keys is the order on the
   * screen.
   */
  names: Record<T, string>;
  value: T;
  onChange: (value: T) => void;
}

/**
 * T ties value and onChange to the keys of names. Object.keys is typed as string[], so the cast
 * below restores T; it holds as long as names carries no further keys.
 */
const Choice = <T extends string>({ names, value, onChange }: ChoiceProps<T>) => (
  <VeltoRadioList
    refreshList
    dotType={EDotType.checkCircleGreen}
    groupList={[
      {
        list: (Object.keys(names) as T[]).map((id) => ({
          id,
          text: names[id],
          isSelected: id === value,
          onPress: () => onChange(id),
        })),
      },
    ]}
  />
);

interface TagsFilterProps {
  tags: SpeechTags;
  onChange: (tags: SpeechTags) => void;
}

/** Key words of a recorded talk, whether they were said, and by whom. */
export const TagsFilter = ({ tags, onChange }: TagsFilterProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
    <VeltoTextInput
      newStyle
      title={filters.tagFilterTitle}
      leftIcon={TImage.ic_green_tag}
      value={tags.speechText}
      onChangeText={(speechText) => onChange({ ...tags, speechText })}
    />
    <Choice
      names={SPOKEN}
      value={tags.speechIsSpoken}
      onChange={(speechIsSpoken) => onChange({ ...tags, speechIsSpoken })}
    />
    <VeltoText accessibilityRole="header" style={styles.title}>
      {filters.whoSpoken}
    </VeltoText>
    <Choice
      names={CHANNELS}
      value={tags.speechChannel}
      onChange={(speechChannel) => onChange({ ...tags, speechChannel })}
    />
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { gap: 16, padding: 16, paddingBottom: 24 },
  title: textStyles.row,
});
