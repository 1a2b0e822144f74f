import { IButtonType, ResultPage, VeltoButton } from '@/components';
import { NavigationService } from '@/navigation/NavigationService';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { ERequestSubscribeType } from '@/texts/enums/offers';

const { success, successDescription, upSale } = texts.requestSubscribe;

const connected: Partial<Record<ERequestSubscribeType, { titleScreen: string; success: string }>> = {
  [ERequestSubscribeType.speech_analytics]: upSale.speech_analytics,
  [ERequestSubscribeType.speech_transcription]: upSale.speech_transcription,
};

const requested: Partial<Record<ERequestSubscribeType, { title: string }>> = {
  [ERequestSubscribeType.call_center]: upSale.call_center,
  [ERequestSubscribeType.call_tracking]: upSale.call_tracking,
  [ERequestSubscribeType.integrations]: upSale.integrations,
};

/** Confirms that a service is connected, or that somebody will call back about it. */
export function RequestSuccess({ navigation, route }: ScreenProps<'RequestSuccess'>) {
  const { requestType } = route.params;
  const service = connected[requestType];
  if (service) {
    return (
      <ResultPage
        title={service.titleScreen}
        hidesBackButton
        result={service.success}
        footer={
          <VeltoButton
            type={IButtonType.main}
            title={texts.global.close}
            onPress={() => navigation.goBack()}
          />
        }
      />
    );
  }
  const goHome = () => {
    navigation.popToTop();
    NavigationService.navigate('Dashboard');
  };
  return (
    <ResultPage
      title={requested[requestType]?.title}
      hidesBackButton
      result={success}
      details={successDescription}
      footer={<VeltoButton type={IButtonType.main} title={texts.global.backToDashboard} onPress={goHome} />}
    />
  );
}
