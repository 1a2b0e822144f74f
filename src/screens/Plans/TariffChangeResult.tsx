/*
 * Ends the change of a tariff with the result named by the type in the route params. That type
 * picks the texts from info: success names the new tariff and offers the way to the dashboard,
 * another type shows a warning and a phone link to the support. The back button of the page and
 * that of Android share leave, so both close the same screens.
 */
import { StyleSheet } from 'react-native';
import { BackToDashboard } from '@/blocks/BackToDashboard';
import { ResultPage } from '@/components';
import { useAndroidBackButton } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { TariffChangeResultType } from '@/texts/enums/screenModes';
import { getChangeText } from './getChangeText';

const { title, info } = texts.dashboard.settings.tariff;
/**
 * tel is the number as the user reads it, telTo the one that goes into the link for the phone app.
 */
const { tel, telTo } = texts.global;

type Routes = 'TariffChangeResult' | 'TariffChangeResultSwipeDisabled';

/** Where every way to another tariff ends: it was changed, or only the support can help. */
export function TariffChangeResult({ navigation, route }: ScreenProps<Routes>) {
  const { type, tariff } = route.params;
  // The first screen of the way bears this key: all of it closes, and nobody confirms a second time.
  const leave = () => navigation.goBack(IScreensNames.ATSSettings);
  // Has to stay above the return for success, as hooks must run in the same order on each render.
  useAndroidBackButton(leave);

  const { title: result, details } = info[type];
  if (type === TariffChangeResultType.success) {
    return (
      <ResultPage
        title={title}
        backButtonAction={leave}
        result={result}
        details={getChangeText(details, tariff ?? '')}
        footer={<BackToDashboard />}
      />
    );
  }
  return (
    <ResultPage
      title={title}
      backButtonAction={leave}
      image={TImage.ic_warning}
      result={result}
      details={details}
    >
      <VeltoText
        accessibilityRole="link"
        onPress={() => safeOpenURL('support', `tel:${telTo}`)}
        style={styles.phone}
      >
        {tel}
      </VeltoText>
    </ResultPage>
  );
}

const styles = StyleSheet.create({
  phone: {
    marginVertical: -12,
    paddingVertical: 12,
    fontSize: 17,
    lineHeight: 22,
    color: EGeneralColors.primary,
  },
});
