/*
 * Draws one step as a card that folds. Folded, it shows the title and the chosen value in small
 * type; opened, it shows the value as a row to press, the settings that suit the action, and a
 * button for removal. Whether it is open, and every change, is in the parent's hands. After a
 * refused save the card turns red, and the step flagged as the first error brings itself into
 * view.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { StyleSheet, type TextStyle, View } from 'react-native';
import { Pressable, refusedProps, useReveal, VeltoImage } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { SwitchRow } from '@/components/switchRow';
import { EFontWeight, EGeneralColors, ETabBarColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { isIVRItemActionDial, isIVRItemActionMelody } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { innerCard } from './innerCard';
import { itemTexts } from './itemTexts';
import type { DropItem } from './schemeModel';
import { useItemNote, useItemValue } from './useItemValue';

const { ivrSchemeCreate } = texts.dashboard.settings;

interface SchemeConfigListItemProps {
  item: DropItem;
  /**
   * When false the header does not toggle and the opened part ignores touches and fades, so a step
   * that starts open stays open.
   */
  editable: boolean;
  isOpened: boolean;
  /** Moves the step. */
  handle: ReactNode;
  toggleOpened: () => void;
  onPress: () => void;
  /**
   * Carries no value: the parent flips the stored one.
   */
  switchWaitEnd: () => void;
  remove: () => void;
}

/** A step of a block: its choice in one line, and opened what can be set for it. */
export function SchemeConfigListItem(props: SchemeConfigListItemProps) {
  const { item, editable, isOpened, handle, toggleOpened, onPress, switchWaitEnd, remove } = props;
  // attributes may be missing on a step, hence the optional access wherever they are read.
  const { action, attributes } = item.properties;
  const { title, icon, label } = itemTexts[action];
  const value = useItemValue(item.properties);
  const note = useItemNote(item.properties);
  // Null and undefined both count as no timeout, while 0 is a real value and is shown.
  const hasTimeout = (attributes?.timeout ?? null) !== null;
  const card = useRef<View>(null);
  const reveal = useReveal();
  // Every attempt to save marks anew.
  useEffect(() => {
    // Depends on the item object and not on the flag alone. If a second attempt fails at the same
    // step, the flag stays true, but a newly made item runs this again and the card is revealed
    // once more.
    if (item.isFirstError) reveal(card.current);
  }, [item, reveal]);
  // Shared by both states with a different style: the small one under the title when folded, the
  // normal one in the opened row. A missing value shows emptyValue in grey, and the note appears
  // below if there is one.
  const renderValue = (style: TextStyle) => (
    <>
      <VeltoText numberOfLines={1} style={[style, !value && styles.empty]}>
        {value || ivrSchemeCreate.emptyValue}
      </VeltoText>
      {note && <VeltoText style={styles.subtitle}>{note}</VeltoText>}
    </>
  );

  // The switch for waiting appears for a melody action once a melody is chosen, as there is
  // nothing to wait for before that. The waiting time of a dial action is displayed but has no
  // press handler; it is set where the target is chosen. The chevron takes the primary colour
  // while the value is missing, which draws the eye to the row still to be filled.
  const renderContent = () => (
    <View pointerEvents={editable ? 'auto' : 'none'} style={!editable && styles.locked}>
      <View style={styles.wideLine} />
      <Pressable onPress={onPress} style={styles.row}>
        <VeltoImage name={icon} tintColor={ETabBarColors.iconInactive} style={styles.icon} />
        <View style={styles.texts}>
          <VeltoText style={styles.label}>{label}</VeltoText>
          {renderValue(styles.value)}
        </View>
        <ChevronIcon fill={value ? EGeneralColors.secondary : EGeneralColors.primary} />
      </Pressable>
      {isIVRItemActionMelody(item.properties) && Boolean(value) && (
        <>
          <View style={styles.line} />
          <SwitchRow
            text={ivrSchemeCreate.waitEnd}
            switcher={{ value: Boolean(attributes?.wait_greeting_end), onValueChange: switchWaitEnd }}
            style={styles.switch}
          />
        </>
      )}
      {isIVRItemActionDial(item.properties) && hasTimeout && (
        <>
          <View style={styles.line} />
          <View style={[styles.row, styles.wait]}>
            <VeltoImage name={TImage.ic_time} tintColor={ETabBarColors.iconInactive} style={styles.icon} />
            <VeltoText style={[styles.texts, styles.value]}>{ivrSchemeCreate.waitingTime}</VeltoText>
            <VeltoText style={styles.value}>{`${attributes?.timeout} ${ivrSchemeCreate.seconds}`}</VeltoText>
          </View>
        </>
      )}
      <View style={styles.wideLine} />
      <Pressable
        accessibilityLabel={`${texts.global.remove}: ${title}`}
        onPress={remove}
        style={styles.remove}
      >
        <VeltoText style={styles.removeText}>{texts.global.remove}</VeltoText>
      </Pressable>
    </View>
  );

  // The header shows the value only while folded, since the opened part repeats it in its own row.
  // The handle stands beside the pressable area, not inside it, so dragging and toggling do not
  // compete for the same touch.
  return (
    <View ref={card} style={[styles.card, item.isError && styles.wrong]}>
      <View style={styles.header}>
        <Pressable
          {...(item.isError && refusedProps)}
          aria-expanded={isOpened}
          disabled={!editable}
          onPress={toggleOpened}
          style={styles.toggle}
        >
          <View style={[styles.icon, isOpened ? styles.up : styles.down]}>
            <ChevronIcon />
          </View>
          <View style={styles.texts}>
            <VeltoText style={styles.title}>{title}</VeltoText>
            {!isOpened && renderValue(styles.subtitle)}
          </View>
        </Pressable>
        {handle}
      </View>
      {isOpened && renderContent()}
    </View>
  );
}

/**
 * Distance from the outer edge of the card to its text: border 1, padding 7, icon 24 and its
 * margin 12 make 44. Children are laid out inside the border, so the styles below subtract 1 and
 * use 43. Change these values together, or the thin lines and the switch no longer align with the
 * texts.
 */
const TEXT_START = 44;

/**
 * The card has a border of 1 in white even without an error, so turning it red does not shift the
 * contents.
 */
const styles = StyleSheet.create({
  card: { ...innerCard, borderWidth: 1, borderColor: EGeneralColors.white },
  wrong: { borderColor: EGeneralColors.error, shadowColor: EGeneralColors.error, shadowOpacity: 0.4 },
  header: { flexDirection: 'row', alignItems: 'center', minHeight: 62, paddingRight: 2 },
  toggle: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingLeft: 7 },
  icon: { width: 24, height: 24, marginRight: 12 },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
  texts: { flex: 1, marginVertical: 8 },
  title: { ...textStyles.row, fontWeight: EFontWeight.semibold },
  subtitle: { fontSize: 13, lineHeight: 16, color: EGeneralColors.secondary },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingLeft: 7, paddingRight: 8 },
  wait: { paddingRight: 15 },
  label: textStyles.caption,
  value: textStyles.row,
  empty: { color: EGeneralColors.secondary },
  switch: { paddingLeft: TEXT_START - 1, paddingRight: 15 },
  line: { height: 1, marginLeft: TEXT_START - 1, backgroundColor: EViewColors.lightBorder },
  wideLine: { height: 1, backgroundColor: EViewColors.lightBorder },
  locked: { opacity: 0.5 },
  remove: { alignItems: 'center', justifyContent: 'center', minHeight: 44 },
  removeText: { fontSize: 15, lineHeight: 20, color: EGeneralColors.error },
});
