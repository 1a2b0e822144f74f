/*
 * Draws the choice of a first number from props alone, without state or store. A field for the
 * type stands on top, below it either the region cards or the state of the load, and two buttons
 * in the footer. Presses go to the owner through callbacks, and what they change comes back as new
 * props.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, LoadState, Page, VeltoButton, VeltoTextInput } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { EViewColors } from '@/components/theme';
import { RequestState } from '@/server/loaders';
import type { DidNumber } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import type { ENumberType } from '@/texts/enums/numberTypes';
import { NumberSectionCard } from './NumberSectionCard';
import type { NumberSection } from './numberSections';

interface SelectNumberViewProps {
  numberType: ENumberType;
  sections: readonly NumberSection[];
  /**
   * Anything but success puts LoadState in the place of all cards, so numbers of the former type
   * cannot be pressed while others load.
   */
  state: RequestState;
  /**
   * The number's text and not the object. While it is missing, the select button is disabled and
   * no row is marked.
   */
  chosen?: string;
  onRetry: () => void;
  onChooseType: () => void;
  onChoose: (number: DidNumber) => void;
  /**
   * The view adds the prefix, since a card calls back without arguments. The prefix is also the
   * key of the card, so two sections must not share one.
   */
  onShowMore: (prefix: string) => void;
  onSearch: () => void;
  onSeeOthers: () => void;
  onSelect: () => void;
}

const { selectNumber, general } = texts.registrationStrings;

/**
 * The type field looks like an input but cannot be edited: a touch calls onChooseType, and its
 * text is looked up in the catalogue by type. The icon in the bar and the grey button have
 * callbacks of their own, although SelectNumber leads both to the same search.
 */
export const SelectNumberView = (props: SelectNumberViewProps) => (
  <Page
    title={selectNumber.title}
    rightNavBarItem={{ icon: TImage.ic_search_white, onPress: props.onSearch }}
    footer={
      <>
        <VeltoButton
          type={IButtonType.grey}
          title={selectNumber.seeAnotherButtonTitle}
          onPress={props.onSeeOthers}
          style={styles.others}
        />
        <VeltoButton
          type={IButtonType.main}
          title={general.selectButtonTitle}
          disabled={!props.chosen}
          onPress={props.onSelect}
        />
      </>
    }
    footerStyle={styles.footer}
  >
    <View>
      <VeltoTextInput
        newStyle
        isTouchable
        editable={false}
        title={selectNumber.inputPlaceholder}
        value={general.numberType[props.numberType].title}
        leftIcon={TImage.ic_empty_phone}
        rightIconComponent={<ChevronIcon />}
        onTouchablePress={props.onChooseType}
      />
    </View>
    {props.state === RequestState.success ? (
      props.sections.map((section) => (
        <NumberSectionCard
          key={section.did_prefix}
          section={section}
          chosen={props.chosen}
          onChoose={props.onChoose}
          onShowMore={() => props.onShowMore(section.did_prefix)}
        />
      ))
    ) : (
      <LoadState state={props.state} onRetry={props.onRetry} />
    )}
  </Page>
);

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, borderTopColor: EViewColors.border },
  // The long title fits the smallest phones.
  others: { paddingHorizontal: 8 },
});
