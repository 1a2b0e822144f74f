import { IButtonType, VeltoButton } from '@/components';
import { useOwnNavigation } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';

/** Leaves nothing of what led here open below the home screen. */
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
