/*
 * Lets the user pick a number type and hands it back to the screen that opened this one. The
 * present type and a callback come in as route params; a press calls the callback if the type
 * differs, reports an event and goes back. Nothing is kept here, so the mark on a row shows the
 * type that came with the params.
 */
import { StyleSheet, View } from 'react-native';
import { Page, Pressable, SettingsGroup } from '@/components';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { ENumberType } from '@/texts/enums/numberTypes';
import { RadioButtonX } from './RadioButtonX';
import { signUpStyles } from './signUpStyles';

const { numberType: words, general } = texts.registrationStrings;

/** How easily the number should be remembered, and what that costs. */
export function NumberType({ navigation, route: { params } }: ScreenProps<'NumberType'>) {
  // The callback runs before goBack, so the new type has been handed over by the time this screen
  // closes. A press on the type already marked skips the callback but still reports the event and
  // goes back.
  const choose = (type: ENumberType) => {
    if (type !== params.numberType) params.callback(type);
    AnalyticsService.reportEvent(TEvent.SP_Change_Type_Number);
    navigation.goBack();
  };

  return (
    <Page title={words.title}>
      <VeltoText style={signUpStyles.text}>{words.headerTextA}</VeltoText>
      <VeltoText style={signUpStyles.text}>{words.headerTextB}</VeltoText>
      <View role="radiogroup" aria-label={words.title}>
        <SettingsGroup textStart={56}>
          {Object.values(ENumberType).map((type) => {
            // Title and fees come from the text catalogue and not from a request, so each member
            // of ENumberType needs an entry there; without one this line would throw.
            const { title, addingFee, monthlyFee } = general.numberType[type];
            const isChosen = type === params.numberType;
            return (
              <Pressable
                key={type}
                accessibilityRole="radio"
                accessibilityState={{ checked: isChosen }}
                aria-checked={isChosen}
                onPress={() => choose(type)}
                style={styles.row}
              >
                <RadioButtonX selected={isChosen} />
                <View style={styles.texts}>
                  <VeltoText style={styles.title}>{title}</VeltoText>
                  <VeltoText style={styles.fee}>{general.addingFee(addingFee)}</VeltoText>
                  <VeltoText style={styles.fee}>{general.monthlyFee(monthlyFee)}</VeltoText>
                </View>
              </Pressable>
            );
          })}
        </SettingsGroup>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, minHeight: 80, paddingVertical: 10, paddingHorizontal: 16 },
  texts: { flex: 1 },
  title: { ...textStyles.row, marginTop: 2, marginBottom: 2 },
  fee: textStyles.note,
});
