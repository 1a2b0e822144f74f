/*
 * Draws the closing page of a company's application, with texts from the catalogue and no way back
 * in its header. The button leads to the Welcome screen, and the line below the rule ends in a
 * link that goes out through safeOpenURL. It holds no state and sends nothing itself.
 */
import { StyleSheet, View } from 'react-native';
import { IButtonType, ResultPage, VeltoButton } from '@/components';
import { ETextColor, EViewColors, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

/**
 * Read once, when the module loads. The title serves twice, as the title of the page and as its
 * result.
 */
const { title, description, footerText, linkText, linkUrl } = texts.signUpBpmSuccessScreen;

/** A company's application has arrived, and a specialist will call. */
export const SignUpBpmSuccess = ({ navigation }: ScreenProps<'SignUpBpmSuccess'>) => (
  <ResultPage
    hidesBackButton
    title={title}
    result={title}
    details={description}
    footer={
      <VeltoButton
        type={IButtonType.main}
        title={texts.global.complete}
        onPress={() => navigation.navigate(IScreensNames.Welcome)}
      />
    }
  >
    <View style={styles.rule} />
    <VeltoText style={styles.more}>
      {`${footerText} `}
      <VeltoText
        accessibilityRole="link"
        color={ETextColor.link}
        onPress={() => safeOpenURL('SignUpBpmSuccess', linkUrl)}
      >
        {linkText}
      </VeltoText>
    </VeltoText>
  </ResultPage>
);

const styles = StyleSheet.create({
  rule: { width: 60, height: 1, marginVertical: 12, backgroundColor: EViewColors.border },
  more: { ...textStyles.paragraph, textAlign: 'center' },
});
