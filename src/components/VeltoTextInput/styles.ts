/*
 * Holds the looks that the parts of the text field share. Most entries are layers: a component
 * starts with a base such as `frame` or `input` and adds others behind it in a style array, where
 * the later one wins. An entry therefore names just what it changes, and its effect depends on its
 * place in that array.
 */
import { StyleSheet } from 'react-native';
import { growingField } from '@/platform/typing/growingField';
import { EGeneralColors, ETabBarColors, ETextColors, EViewColors } from '../theme';

/**
 * Some numbers depend on each other. The line height of `readOnly` equals the 28 of `input`'s
 * `minHeight`, so a single line fills the row and sits in its middle. `veil` repeats the frame's
 * radius of 8 to keep its corners inside, and `loadingVeil` leaves 34 at the right uncovered for
 * the spinner. With a shrink factor of 1e6 against the 1 of `rightText`, an overflow of 50 comes
 * almost wholly out of the label, until its 40% are reached.
 */
export const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    minHeight: 48,
    paddingHorizontal: 8,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: EGeneralColors.white,
    backgroundColor: EGeneralColors.white,
    elevation: 2,
    shadowColor: EViewColors.shadow,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.18,
    shadowRadius: 4,
  },
  flat: { elevation: 0 },
  errorBorder: { borderColor: EGeneralColors.error },
  body: { flex: 1, alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center' },

  column: { flex: 1 },
  /** A long label gives way to the text at the right, but doesn't vanish beside a long one. A smaller factor
   * would still cost the text a letter in Firefox. */
  fittedColumn: { flexShrink: 1e6, minWidth: '40%' },
  valueRow: { flexDirection: 'row', alignItems: 'center' },
  input: {
    minHeight: 28,
    paddingVertical: 0,
    paddingLeft: 0,
    paddingRight: 10,
    fontSize: 15,
    color: ETextColors.dark,
  },
  editable: { outlineStyle: 'solid', outlineWidth: 0 },
  multiline: { paddingTop: 5, paddingBottom: 7, lineHeight: 20, ...growingField },
  filling: { flex: 1 },
  fitted: { flexShrink: 1 },
  readOnly: { flexShrink: 1, lineHeight: 28 },
  /** Without a value there must still be room for the caret. */
  unseen: { minWidth: 12, opacity: 0 },
  overlay: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
  count: { paddingRight: 10, fontSize: 15, color: ETextColors.dark },
  append: { fontSize: 15, color: EGeneralColors.secondary },
  focusedLabel: { color: EGeneralColors.primary },
  description: { marginTop: 1, marginBottom: 3, fontSize: 13, lineHeight: 18, color: ETextColors.link },
  rightText: {
    flexGrow: 1,
    flexShrink: 1,
    marginLeft: 10,
    textAlign: 'right',
    fontSize: 15,
    color: ETextColors.dark,
  },

  icon: { width: 24, height: 24 },
  leftIcon: { marginRight: 16 },
  rightIcon: { marginLeft: 16 },
  spinner: { marginRight: 4 },
  tint: { tintColor: EGeneralColors.primary },
  newTint: { tintColor: ETabBarColors.iconInactive },
  errorTint: { tintColor: EGeneralColors.error },

  veil: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    borderRadius: 8,
    backgroundColor: EGeneralColors.white,
    opacity: 0.7,
  },
  loadingVeil: { right: 34 },

  error: {
    marginTop: 4,
    marginBottom: 10,
    marginLeft: 8,
    fontSize: 13,
    lineHeight: 18,
    color: EGeneralColors.error,
  },
  cardError: { marginTop: 8, marginBottom: 8, marginLeft: 16, marginRight: 16 },
  loginError: { marginTop: 12, marginBottom: 4, fontSize: 15, lineHeight: 27 },
});
