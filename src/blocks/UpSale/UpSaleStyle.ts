/*
 * Gives the offer card, the page around it and its modal one shared look. The fixed styles are
 * built once, while the card's own frame is picked by a call, because it depends on where the card
 * stands.
 */
import { StyleSheet, type ViewStyle } from 'react-native';
import { EGeneralColors, ETextColors, EViewColors, StylesHelper, textStyles } from '@/components/theme';

/**
 * The more specific paddingTop wins over padding, so the card has 24 above its content and 16 on
 * the other sides.
 */
const card: ViewStyle = {
  alignItems: 'center',
  padding: 16,
  paddingTop: 24,
  borderRadius: 12,
  backgroundColor: EGeneralColors.white,
};

/** The look of an offer. Screens with a card of their own take over what they need. */
export const UpSaleStyle = {
  ...StyleSheet.create({
    container: { flex: 1, backgroundColor: EViewColors.background },
    content: { paddingHorizontal: StylesHelper.screenSide, paddingTop: 16, paddingBottom: 24 },
    centered: { flexGrow: 1, justifyContent: 'center' },
    image: { marginBottom: 24 },
    title: { ...textStyles.title, marginBottom: 8, textAlign: 'center' },
    description: { fontSize: 15, lineHeight: 22, textAlign: 'center', color: ETextColors.hint },
    buttonsContainer: { flexDirection: 'row', alignSelf: 'stretch', marginTop: 24 },
    button: { flex: 1, flexBasis: 0 },
    closeButtonAndroid: { position: 'absolute', top: 12, right: 12, zIndex: 1 },
    closeButtonIOS: { position: 'absolute', top: 12, right: 12, zIndex: 1 },
    modalWrapper: { width: '100%', paddingHorizontal: StylesHelper.screenSide },
    separator: { width: 8 },
  }),
  // Outside a modal the card is spread last, so its values win wherever the elevation style sets
  // the same key.
  contentWrapper: (isModal: boolean): ViewStyle =>
    isModal ? card : { ...StylesHelper.elevationLevel1, ...card },
};
