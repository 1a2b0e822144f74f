/*
 * Shows a panel with a hint and a link to the answer settings, and under it the children a screen
 * passes. A press on the link dispatches an action with the client address from the configuration
 * and the queries from the texts; the component keeps no state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ETextColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { ConfigService } from '@/services/ConfigService';
import { appAC } from '@/store/actionCreatorIndex';
import texts from '@/texts/catalogue';

const { schemeDescription, answerSettings, answerSettingsUrlQueries } =
  texts.dashboard.settings.ivrSchemeCreate;

/** Below the blocks: where to set how long an answer is waited for, and what else can be done with the scheme. */
export function EditorFooter({ children }: { children?: ReactNode }) {
  const dispatch = useDispatch();
  // The address is read at each press, so the link follows the configuration in force at that
  // moment.
  const openSettings = () =>
    dispatch(
      appAC.openLinkWithAuthorization(ConfigService.getEnvConfig().CLIENT_URL, answerSettingsUrlQueries),
    );
  // The children stand outside the panel, without its card style; a screen that passes none gets
  // the panel alone.
  return (
    <>
      <View style={styles.panel}>
        <VeltoText style={styles.hint}>{schemeDescription}</VeltoText>
        <VeltoText accessibilityRole="link" onPress={openSettings} style={styles.link}>
          {answerSettings}
        </VeltoText>
      </View>
      {children}
    </>
  );
}

const styles = StyleSheet.create({
  panel: {
    ...StylesHelper.whiteCard,
    gap: 8,
    padding: 16,
  },
  hint: { fontSize: 13, lineHeight: 18, textAlign: 'center', color: ETextColors.hint },
  link: { ...textStyles.link, paddingVertical: 12, textAlign: 'center' },
});
