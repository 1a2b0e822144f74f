/*
 * Shows a bottom sheet with a title and a row for each action it is given, with a ruble badge on
 * the paid ones. Tapping a row is the whole choice: there is no submit step, and the action goes
 * straight to onChoose. The caller holds the ref and uses it to show the sheet.
 */
import type { RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { EAlert, Pressable, VeltoBottomSheet, type VeltoBottomSheetHandle } from '@/components';
import { EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { ETextCategory, ETextColor, VeltoText } from '@/components/VeltoText';
import type { EAdditionAction, PaidAction } from '@/server/operations/models';
import texts from '@/texts/catalogue';

const { voiceMail } = texts.dashboard.settings;

interface ActionSheetProps {
  /**
   * Shown in the given order. The action is the React key, so it may occur once, and it also picks
   * the row's text from voiceMail.actions, which needs an entry for it.
   */
  actions: readonly PaidAction[];
  /**
   * Choosing doesn't hide the sheet here; that is left to whoever handles the action.
   */
  onChoose: (action: EAdditionAction) => void;
  /**
   * Shared with the sheet's own closing, which hides it through the same handle.
   */
  ref: RefObject<VeltoBottomSheetHandle | null>;
}

/** What the exchange does when a message arrives. */
export const ActionSheet = ({ actions, onChoose, ref }: ActionSheetProps) => (
  <VeltoBottomSheet
    ref={ref}
    bottomSheetId={EAlert.voiceMailAdditionAction}
    isPullButtonEnabled
    isCloseButtonEnabled={false}
    onSubmit={null}
    onClose={() => ref.current?.setVisible(false)}
  >
    <View style={styles.list}>
      <VeltoText
        accessibilityRole="header"
        category={ETextCategory.title}
        color={ETextColor.primary}
        style={styles.title}
      >
        {voiceMail.additionally}
      </VeltoText>
      {actions.map(({ action, isPaid }) => (
        <Pressable key={action} onPress={() => onChoose(action)} style={styles.row}>
          <VeltoText style={styles.text}>{voiceMail.actions[action]}</VeltoText>
          {isPaid && (
            <View style={styles.paid}>
              <VeltoText style={styles.sign}>{texts.global.rubleSign}</VeltoText>
            </View>
          )}
        </Pressable>
      ))}
    </View>
  </VeltoBottomSheet>
);

/**
 * The badge is a circle because its radius of 12 is half of its 24 by 24 size, so the three change
 * together. A row has a minimum height and no fixed one, which lets a long text wrap.
 */
const styles = StyleSheet.create({
  list: { gap: 4, paddingBottom: 16 },
  title: { marginTop: 32, marginHorizontal: 16, marginBottom: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 52,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  text: { ...textStyles.row, flex: 1 },
  paid: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: EGeneralColors.warning,
  },
  sign: { fontSize: 13, lineHeight: 18, fontWeight: EFontWeight.semibold, color: EGeneralColors.white },
});
