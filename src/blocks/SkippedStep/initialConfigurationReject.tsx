import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { IButtonType, VeltoButton, VeltoImage, VeltoModal } from '@/components';
import { TImage } from '@/components/images';
import { EFontWeight, EGeneralColors, EViewColors } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { NavigationService } from '@/navigation/NavigationService';
import type { SkippedStep } from '@/navigation/params/settings';
import { TabBarNavigationOptionsService } from '@/navigation/TabBarNavigationOptionsService';
import { useBottomInset } from '@/platform/device/safeArea';
import { useWindowSize } from '@/platform/device/windowSize';
import { LinearGradient } from '@/platform/drawing/gradient';
import { Device } from '@/services/Device';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import { appAC } from '@/store/actionCreatorIndex';
import type { RootState } from '@/store/state';
import texts from '@/texts/catalogue';
import { IScreensNames } from '@/texts/enumIndex';
import { IArrowPosition } from '@/texts/enums/firstSteps';

interface SkippedStepProps {
  /** Of the route: `route.params?.initialConfigurationReject`. Without it there is nothing to see. */
  skipped?: SkippedStep;
}

/**
 * Shows on a tab's first screen where a step of the first settings can be done later, and leads on to the next one.
 * Stands last in the screen.
 */
export const initialConfigurationReject = ({ skipped }: SkippedStepProps) =>
  skipped?.text && skipped.arrowPosition ? <Hint {...skipped} /> : null;

const getIsOnline = ({ app }: RootState) => app.internet;
const showAllTabs = () => TabBarNavigationOptionsService.getInstance().setActiveItemAndDisableOther(null);

const TABS = 5;
const ARROW_WIDTH = 36;
/** Dark behind the whole text, which lies over the words of the screen. */
const { black } = EGeneralColors;
const CLEAR = `${black}00`;
const SHADE = [CLEAR, black, black, black, black, CLEAR] as const;

function Hint({ text, arrowPosition, nextStep }: SkippedStep) {
  const dispatch = useDispatch();
  const isOnline = useSelector(getIsOnline);
  const [isOpen, setIsOpen] = useState(true);
  const { width } = useWindowSize();
  // The tab that it points at stands above the system's strip.
  const paddingBottom = useBottomInset();

  useEffect(() => {
    dispatch(appAC.setStatusBarColor(IVeltoStatusBarStyle.onboarding));
    return () => {
      dispatch(appAC.setStatusBarColor(IVeltoStatusBarStyle.default));
      showAllTabs();
    };
  }, [dispatch]);

  const onContinue = () => {
    setIsOpen(false);
    showAllTabs();
    NavigationService.navigate(IScreensNames.InitialConfiguration, { step: nextStep });
  };

  const middle = (Number(arrowPosition) - 0.5) * (width / TABS);
  return (
    <VeltoModal
      visible={isOpen && isOnline}
      label={texts.initialConfiguration.good}
      styles={[styles.modal, { paddingBottom }]}
    >
      <View style={styles.column}>
        <LinearGradient colors={SHADE} pointerEvents="none" style={styles.shade} />
        <VeltoText accessibilityRole="header" style={styles.title}>
          {texts.initialConfiguration.good}
        </VeltoText>
        <VeltoText style={styles.text}>{text}</VeltoText>
        <VeltoButton type={IButtonType.main} title={texts.onboarding.continue} onPress={onContinue} />
      </View>
      <VeltoImage
        name={TImage.first_enter_arrow}
        style={[
          styles.arrow,
          { marginLeft: middle - ARROW_WIDTH / 2 + 1 },
          arrowPosition === IArrowPosition.more && styles.mirrored,
        ]}
      />
    </VeltoModal>
  );
}

const styles = StyleSheet.create({
  // Twice as dark as other dialogs: the text must be read over a whole screen, and the tab still be seen.
  modal: {
    flex: 1,
    justifyContent: 'flex-end',
    backgroundColor: EViewColors.backgroundModal,
  },
  column: { paddingHorizontal: Device.isSE ? 8 : 19 },
  shade: { position: 'absolute', top: -96, left: 0, right: 0, bottom: 0, opacity: 0.92 },
  title: {
    marginBottom: 8,
    marginHorizontal: 5,
    fontSize: 20,
    lineHeight: 24,
    fontWeight: EFontWeight.bold,
    textAlign: 'center',
    color: EGeneralColors.white,
  },
  text: {
    marginBottom: 16,
    marginHorizontal: 5,
    fontSize: 15,
    lineHeight: 27,
    textAlign: 'center',
    color: EGeneralColors.white,
  },
  arrow: { marginTop: 14 },
  mirrored: { transform: [{ rotateY: '180deg' }] },
});

export { initialConfigurationReject as SkippedStep };
