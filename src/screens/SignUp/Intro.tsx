/*
 * Offers a new customer two ways on: to pick a number or to keep the present one. Both report an
 * event and lead to another screen, but the second asks first, and its navigation is handed to
 * askToGoOnWithoutNumber as a function instead of being run at once.
 */
import { IButtonType, Page, VeltoButton } from '@/components';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent } from '@/services/analytics/events';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { askToGoOnWithoutNumber } from './askToGoOnWithoutNumber';
import { signUpStyles } from './signUpStyles';

const { title, textA, textB, textC, selectNumberButtonTitle, ownNumberButtonTitle } =
  texts.registrationStrings.intro;

/** A telephone number of one's own or a new one? */
export function Intro({ navigation }: ScreenProps<'Intro'>) {
  const selectNumber = () => {
    AnalyticsService.reportEvent(TEvent.SP_Select_Number_Goto);
    navigation.navigate(IScreensNames.SelectNumber);
  };
  // The event goes out on the press, before the question, so it also counts those who then decide
  // against it. Congratulations gets no params here, unlike after the choice of a number.
  const keepOwnNumber = () => {
    AnalyticsService.reportEvent(TEvent.SP_Use_Your_Own_Number);
    askToGoOnWithoutNumber(() => navigation.navigate(IScreensNames.Congratulations));
  };

  return (
    <Page
      title={title}
      footer={
        <>
          <VeltoButton type={IButtonType.main} title={selectNumberButtonTitle} onPress={selectNumber} />
          <VeltoButton type={IButtonType.empty} title={ownNumberButtonTitle} onPress={keepOwnNumber} />
        </>
      }
    >
      {[textA, textB, textC].map((text) => (
        <VeltoText key={text} style={signUpStyles.text}>
          {text}
        </VeltoText>
      ))}
    </Page>
  );
}
