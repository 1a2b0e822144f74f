/*
 * Draws the spending of the last week and month side by side. Each period has its own request
 * state, so one can show its sum while the other still shows a spinner. A period whose request
 * failed is dropped before drawing, and the remaining one takes the whole width. The component
 * only reads the state it is given and starts no request.
 */
import { StyleSheet, View } from 'react-native';
import { Spinner } from '@/components';
import {
  EFontWeight,
  EGeneralColors,
  ETextColors,
  EViewColors,
  StylesHelper,
  textStyles,
} from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { isRequestStateError, isRequestStateSuccess } from '@/server/loaders';
import { Device } from '@/services/Device';
import type { AccountCostsState } from '@/store/accountCosts/state';
import texts from '@/texts/catalogue';

/** What the account has spent lately. What could not be read is left out. */
export function CostsPanel({ costs }: { costs: AccountCostsState }) {
  const periods = (['week', 'month'] as const).filter(
    (period) => !isRequestStateError(costs[period].currentState),
  );
  // Reached when both requests failed; without this an empty white card would be left on the
  // screen.
  if (periods.length === 0) return null;
  return (
    <View style={styles.panel}>
      {periods.map((period, place) => {
        // Success without data is drawn as a spinner too, so data is never read while it is empty.
        const { currentState, data } = costs[period];
        return (
          <View key={period} style={[styles.period, place > 0 && styles.next]}>
            {isRequestStateSuccess(currentState) && data ? (
              <>
                <VeltoText style={styles.caption}>{texts.payMaster.paymentCosts[period]}</VeltoText>
                <VeltoText style={styles.sum}>
                  <VeltoText style={styles.roubles}>{data.costs.beforeComma}</VeltoText>
                  {` ${data.costs.sign}`}
                </VeltoText>
              </>
            ) : (
              <Spinner color={EGeneralColors.secondary} />
            )}
          </View>
        );
      })}
    </View>
  );
}

/**
 * The divider belongs to the second cell drawn, not to the month: if the week is dropped, the
 * month comes first and has no line at its left. The minimum height keeps a cell with just a
 * spinner from collapsing.
 */
const styles = StyleSheet.create({
  panel: {
    ...StylesHelper.whiteCard,
    flexDirection: 'row',
    paddingVertical: 16,
  },
  period: { flex: 1, justifyContent: 'center', minHeight: 44, paddingHorizontal: Device.isSE ? 12 : 16 },
  next: { borderLeftWidth: 1, borderLeftColor: EViewColors.lightBorder },
  caption: textStyles.note,
  sum: { fontSize: 22, lineHeight: 26, color: ETextColors.dark },
  roubles: { fontWeight: EFontWeight.bold },
});
