/*
 * Runs the export in two steps: a menu asks for all or only missed calls, then an alert states how
 * many there are and starts the export. The parent owns whether the menu is open, the store
 * whether the question is, and the choice between the two lives in local state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import {
  EAlert,
  IButtonType,
  TouchableOpacity,
  VeltoAlert,
  VeltoAlertManager,
  VeltoModal,
} from '@/components';
import { EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { FormattedSection } from '@/store/history/formatSections';
import { selectIsOpen } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { getExported, shareHistoryToHTML } from '../HistoryShareUtils';

const { all, missedOnly, submit, attention, warning } = texts.historyExport;

const id = EAlert.shareListCalls;
/**
 * Built once for the module, so useSelector is given the same selector on each render.
 */
const isAsked = selectIsOpen(id);

interface ExportQuestionProps {
  isMissedOnly: boolean;
  /**
   * May be undefined while nothing is loaded; getExported then takes an empty list and the
   * question says 0.
   */
  sections?: readonly FormattedSection[];
}

/** Counts and exports what the list has by then: it may still be loading when this opens. */
function ExportQuestion({ isMissedOnly, sections }: ExportQuestionProps) {
  return (
    <VeltoAlert
      id={id}
      title={attention}
      content={warning(getExported(isMissedOnly, sections).length)}
      buttons={[
        {
          title: submit,
          type: IButtonType.main,
          // Uses the sections of the latest render, the same ones the count above was made from,
          // so the number shown and the calls exported agree.
          onPress: () => shareHistoryToHTML(isMissedOnly, sections),
        },
        { title: texts.global.cancel, type: IButtonType.error },
      ]}
    />
  );
}

interface ExportMenuProps {
  isOpen: boolean;
  onClose: () => void;
  sections?: readonly FormattedSection[];
}

/** Asks which of the loaded calls to export. */
export function ExportMenu({ isOpen, onClose, sections }: ExportMenuProps) {
  // The alert entry carries just an id, so the choice has to be kept here until the question is
  // answered.
  const [isMissedOnly, setIsMissedOnly] = useState(false);
  const isQuestionOpen = useSelector(isAsked);
  const choose = (isMissed: boolean) => () => {
    onClose();
    // Set before the alert is added, so that the question doesn't open with the count of an
    // earlier choice.
    setIsMissedOnly(isMissed);
    VeltoAlertManager.addAlert({ id, silent: true });
  };
  // The question stands beside the modal, not inside it, because choosing an option closes the
  // menu while the question must stay.
  return (
    <>
      {isQuestionOpen && <ExportQuestion {...{ isMissedOnly, sections }} />}
      <VeltoModal visible={isOpen} label={submit} onRequestClose={onClose}>
        <SafeAreaView edges={['top', 'right']} pointerEvents="box-none" style={styles.screen}>
          <View style={styles.panel}>
            <TouchableOpacity accessibilityRole="button" onPress={choose(false)} style={styles.option}>
              <VeltoText style={styles.text}>{all}</VeltoText>
            </TouchableOpacity>
            <View style={styles.line} />
            <TouchableOpacity accessibilityRole="button" onPress={choose(true)} style={styles.option}>
              <VeltoText style={styles.text}>{missedOnly}</VeltoText>
            </TouchableOpacity>
          </View>
        </SafeAreaView>
      </VeltoModal>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  panel: {
    ...StylesHelper.whiteCard,
    alignSelf: 'flex-end',
    width: 300,
    marginTop: 52,
    marginRight: 8,
  },
  option: { justifyContent: 'center', minHeight: 52, paddingVertical: 8, paddingHorizontal: 16 },
  line: { height: 1, marginLeft: 16, backgroundColor: EViewColors.lightBorder },
  text: textStyles.row,
});
