/*
 * Edits a scheme: its name, and for each visible block the timetable and the steps. The data lives
 * in the form passed in; this view turns gestures into functions over the blocks and hands them to
 * setBlocks. A pressed step goes to useItemPickers, which either opens a picker or calls
 * chooseTarget to bring up the forwarding sheet. The sheet and the step lists change attributes
 * through the same function, so there is one path for such edits.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { askBeforeLoss, CardNote, type VeltoBottomSheetHandle, VeltoTextInput } from '@/components';
import { TImage } from '@/components/images';
import { EViewColors, StylesHelper } from '@/components/theme';
import type { ScreenNavigation } from '@/navigation/screenNavigation';
import { ILoaderName, Loader } from '@/server/loaders';
import type { IVRItemAttributes } from '@/server/operations/models';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import { voiceMailAC } from '@/store/actionCreatorIndex';
import { useLoadDataByAction } from '@/store/hooks/useLoadDataByAction';
import { useNewestNames } from '@/store/hooks/useNewestNames';
import { getProductId } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getPhoneNumberFormatted, toNoBreaks } from '@/texts/format';
import { RevertModal } from './RevertModal';
import { ScheduleBlock } from './ScheduleBlock';
import { addSchedule, changeItems, isGoing, isHidden, type SchemeBlock, setAttributes } from './schemeModel';
import { useItemPickers } from './useItemPickers';
import type { useSchemeForm } from './useSchemeForm';

/**
 * Made once for the module, so a new render or a remount works with the same loader.
 */
const voiceMailLoader = new Loader(ILoaderName.voiceMailSettings);
const MAX_NAME_LENGTH = 64;
const { removeBlockQuestion, changesFor } = texts.dashboard.settings.ivrSchemeCreate;

interface SchemeFormViewProps {
  navigation: ScreenNavigation;
  /**
   * Typed by what useSchemeForm returns, so the hook and this view cannot drift apart unnoticed.
   */
  form: ReturnType<typeof useSchemeForm>;
  /** What the field for the name is called. */
  nameTitle: string;
  editable: boolean;
  /** Whose calls it distributes. */
  numbers?: readonly string[];
}

/** The name of a scheme and its blocks. */
export function SchemeFormView({ navigation, form, nameTitle, editable, numbers = [] }: SchemeFormViewProps) {
  const { name, nameError, onChangeSchemeName, blocks, setBlocks } = form;
  const productId = useSelector(getProductId) ?? '';
  // Steps are shown by the names of those they lead to, and addresses with what is sent there.
  useNewestNames(productId);
  useLoadDataByAction({
    dispatchFn: () => voiceMailAC.getVoiceMailSettings({ productId }),
    loader: voiceMailLoader,
    loadOnStart: true,
  });
  const sheet = useRef<VeltoBottomSheetHandle>(null);
  // Holds the id and not the step itself. The step is looked up in blocks at each render, so the
  // sheet sees attributes changed in the meantime, and gets undefined if the step has been
  // removed.
  const [forwardedId, setForwardedId] = useState<string>();

  // Needs no block id: the step is found by its own id across all blocks.
  const changeAttributes = (
    itemId: string,
    toAttributes: (attributes: IVRItemAttributes) => IVRItemAttributes,
  ) => setBlocks((before) => setAttributes(before, itemId, toAttributes));

  const openItem = useItemPickers({
    navigation,
    setAttributes: changeAttributes,
    // Names the step before showing the sheet, which preselects from it and writes back to its id.
    chooseTarget: ({ id }) => {
      AnalyticsService.reportEvent(TEvent.Scheme_Callforward);
      setForwardedId(id);
      sheet.current?.setVisible(true);
    },
  });
  // Opens the timetable of one block with its present schedule; the block changes when the screen
  // hands back an edited one.
  const openTimetable = ({ id, schedule }: SchemeBlock) => {
    AnalyticsService.reportEvent(TEvent.Scheme_Period);
    navigation.navigate('TimetableTuneIVR', {
      schedule,
      addSchedule: (edited) => {
        // The inner addSchedule is the imported function, not the property being defined here. It
        // works on the blocks as they are when the change is applied, which may be later than the
        // question.
        const change = () => setBlocks((before) => addSchedule(before, id, edited));
        // Where isGoing says that the edit costs a block, the change waits for a confirmation, and
        // without one the blocks stay as they were. Otherwise it is applied at once.
        if (isGoing(blocks, id, edited)) askBeforeLoss({ text: removeBlockQuestion, onConfirm: change });
        else change();
      },
    });
  };

  // Hidden blocks are filtered out before counting, so with a hidden block followed by two visible
  // ones, the first visible one has index 0 and starts with its first step open. They are skipped
  // in the drawing only: edits run over the full list, so they are not lost. The note about
  // numbers needs at least two of them, because with one the change concerns no other number.
  return (
    <>
      <View>
        <VeltoTextInput
          newStyle
          title={nameTitle}
          leftIcon={TImage.ic_edit}
          value={name}
          onChangeText={onChangeSchemeName}
          maxLength={MAX_NAME_LENGTH}
          editable={editable}
          showError={Boolean(nameError)}
          errorText={nameError}
        />
      </View>
      {numbers.length > 1 && (
        <CardNote text={changesFor(numbers.map((number) => toNoBreaks(getPhoneNumberFormatted(number))))} />
      )}
      <View style={styles.line} />
      {blocks
        .filter((block) => !isHidden(block))
        .map((block, index) => (
          <ScheduleBlock
            key={block.id}
            block={block}
            isFirst={index === 0}
            editable={editable}
            setItemList={(toItems) => setBlocks((before) => changeItems(before, block.id, toItems))}
            setAttributes={changeAttributes}
            onPressItem={openItem}
            onPressTimetable={() => openTimetable(block)}
          />
        ))}
      <RevertModal
        ref={sheet}
        navigation={navigation}
        item={blocks.flatMap(({ items }) => items).find(({ id }) => id === forwardedId)}
        setAttributes={changeAttributes}
      />
    </>
  );
}

/**
 * The negative margin of the same size lets the dividing line run through the side padding of the
 * screen to its edges.
 */
const side = StylesHelper.screenSide;

const styles = StyleSheet.create({
  line: { height: 1, marginHorizontal: -side, backgroundColor: EViewColors.border },
});
