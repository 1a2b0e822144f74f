/*
 * Holds the looks of a dialog in three sets: one shared by both platforms, one for Android and one
 * for iOS. The two platform sets use the same names for the box, its areas, texts and buttons, so
 * a dialog can be drawn with either; iOS adds two names for its buttons. Only the Android set is
 * exported from the folder's index, so a change to it can also reach screens elsewhere.
 */
import { StyleSheet } from 'react-native';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors } from '../theme';

/**
 * The cross is 12 + 24 + 24 = 60 high, and its margin of -62 draws what follows up over its place;
 * zIndex keeps it on top there. `fullScreen` and `stacked` undo a fixed width and a row, so they
 * must come after the platform's styles in a list.
 */
export const sharedStyles = StyleSheet.create({
  wrapper: { flexShrink: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 24 },
  fullScreen: { alignSelf: 'stretch', width: 'auto', marginHorizontal: 16 },
  scroll: { flexGrow: 0, flexShrink: 1 },
  centered: { textAlign: 'center' },
  image: { width: 120, height: 120, alignSelf: 'center' },
  close: {
    alignSelf: 'flex-end',
    zIndex: 1,
    marginBottom: -62,
    paddingTop: 12,
    paddingRight: 12,
    paddingBottom: 24,
    paddingLeft: 24,
  },
  closeIcon: { width: 24, height: 24 },
  stacked: { flexDirection: 'column' },
  footer: { marginTop: 3, paddingBottom: 8, fontSize: 13, textAlign: 'center', color: ETextColors.hint },
});

/** Screens that build a dialog's content themselves take its paragraph and its links from here. */
export const androidAlertStyles = StyleSheet.create({
  box: {
    flexShrink: 1,
    width: 300,
    maxWidth: '100%',
    borderRadius: 14,
    backgroundColor: EGeneralColors.white,
    elevation: 8,
    shadowColor: EGeneralColors.black,
    shadowOffset: { width: 0, height: 8 },
    shadowOpacity: 0.24,
    shadowRadius: 16,
  },
  imageArea: { paddingTop: 8, paddingBottom: 24 },
  body: { padding: 16 },
  title: {
    minHeight: 26,
    fontSize: 18,
    lineHeight: 26,
    fontWeight: EFontWeight.bold,
    color: ETextColors.dark,
  },
  text: { marginTop: 10, fontSize: 15, lineHeight: 26, color: ETextColors.hint },
  link: { fontSize: 15, lineHeight: 26, color: ETextColors.link },
  buttons: { flexDirection: 'row', gap: 10, padding: 8 },
  button: { flex: 1 },
});

/**
 * `button` has a border colour but no width, so a dividing line appears only where `nextButton`
 * adds one on the left.
 */
export const iosAlertStyles = StyleSheet.create({
  box: {
    flexShrink: 1,
    width: 270,
    maxWidth: '100%',
    borderRadius: 14,
    backgroundColor: EViewColors.background,
    shadowColor: EViewColors.shadow,
    shadowOffset: { width: 0, height: 0 },
    shadowOpacity: 0.24,
    shadowRadius: 8,
  },
  imageArea: { padding: 8 },
  body: { paddingHorizontal: 16, paddingVertical: 20 },
  title: {
    minHeight: 22,
    fontSize: 17,
    lineHeight: 22,
    fontWeight: EFontWeight.medium,
    textAlign: 'center',
    color: EGeneralColors.black,
  },
  text: { marginTop: 4, fontSize: 13, lineHeight: 18, textAlign: 'center', color: EGeneralColors.black },
  link: { fontSize: 13, color: ETextColors.link },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderColor: EViewColors.border },
  button: {
    flex: 1,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderColor: EViewColors.border,
  },
  nextButton: { borderLeftWidth: 1 },
  buttonText: { fontSize: 17, color: ETextColors.link },
});
