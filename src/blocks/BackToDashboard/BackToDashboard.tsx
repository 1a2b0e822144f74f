import { IButtonType, VeltoButton } from '@/components';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

/** The button of a result that ends a way: it closes all that the way had opened in this tab. */
export function BackToDashboard() {
  const navigation = useOwnNavigation();
  return (
    <VeltoButton
      type={IButtonType.main}
      title={texts.global.backToDashboard}
      onPress={() => {
        navigation?.popToTop();
        navigation?.navigate(IScreensNames.Dashboard);
      }}
    />
  );
}
