/*
 * Holds the two hints of the groups screen: one that invites to create the first group, and one
 * that explains a finished group on an example card. The parent decides which is visible and what
 * closing does; this code only draws them and reports their events. The example reuses the real
 * header, buttons and member item, so it follows changes to the real cards.
 */
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { onboardingStyles, useHintShade } from '@/blocks/Onboarding';
import { IButtonType, VeltoButton, VeltoImage, VeltoModal } from '@/components';
import { useAndroidBackButton } from '@/components/hooks';
import { TImage } from '@/components/images';
import { EGeneralColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { EStackNames } from '@/navigation/NavigationService';
import { AnalyticsService } from '@/services/analytics/AnalyticsService';
import { TEvent, TEventProp, TEventPropValue } from '@/services/analytics/events';
import { useOpeningEvent } from '@/services/analytics/useOpeningEvent';
import { Device } from '@/services/Device';
import { IVeltoStatusBarStyle } from '@/services/IVeltoStatusBarStyle';
import texts from '@/texts/catalogue';
import { EDialAlgorithms } from '@/texts/enums/dialAlgorithms';
import { GroupButtons } from './EmployeesGroup';
import { GroupHeader } from './GroupHeader';
import { MemberItem } from './MemberItem';

const { employeesBefore, employeesAfter } = texts.onboarding;

interface OnboardingProps {
  handleClose: () => void;
}

/** Invites to create the first group, and points at the button that does it. */
function BeforeOnboarding({ handleClose, handleGoTo }: OnboardingProps & { handleGoTo: () => void }) {
  // Both buttons end here, so the choice is reported before the hint closes.
  const close = (value: TEventPropValue) => {
    AnalyticsService.reportEvent(TEvent.Onboarding_Groups, { [TEventProp.value]: value });
    handleClose();
  };
  // The Android back button counts as "later" and is reported like that button.
  const postpone = () => close(TEventPropValue.later);
  useAndroidBackButton(postpone);
  // One shade is put on several pieces instead of on the whole screen, because a gap has to stay
  // clear between them.
  const shade = useHintShade();
  return (
    <View style={styles.screen}>
      <SafeAreaView edges={['top']} style={shade} />
      <View style={styles.band}>
        <View style={[shade, styles.pointer]}>
          <VeltoImage name={TImage.ic_onboarding_groups_arrow} style={styles.arrow} />
        </View>
        <View style={styles.window} />
      </View>
      <View style={[shade, styles.rest]}>
        <VeltoText accessibilityRole="header" style={onboardingStyles.title}>
          {employeesBefore.title}
        </VeltoText>
        <VeltoText style={[onboardingStyles.details, styles.details]}>{employeesBefore.details}</VeltoText>
        <VeltoButton
          type={IButtonType.main}
          title={employeesBefore.buttonTitle}
          onPress={() => {
            // The hint closes first, because the next step navigates away or, when funds are
            // short, opens a notice, and neither should end up behind it.
            close(TEventPropValue.now);
            handleGoTo();
          }}
        />
        <VeltoButton
          type={IButtonType.empty}
          title={employeesBefore.laterButtonTitle}
          onPress={postpone}
          style={styles.later}
          textStyle={styles.white}
        />
      </View>
    </View>
  );
}

/** Shows on a made-up card what can be done with a group. */
function AfterOnboarding({ handleClose }: OnboardingProps) {
  // There is nothing to choose here, so the back button does the same as the only working button.
  useAndroidBackButton(handleClose);
  useOpeningEvent(TEvent.Onboarding_Groups_Success);
  const { group, extension, members } = employeesAfter.example;
  // A small screen gets two example members, others three, to leave room for the texts and the
  // button.
  const shown = members.slice(0, Device.isSE ? 2 : 3);
  return (
    <View style={[styles.screen, useHintShade(), styles.rest]}>
      <VeltoText accessibilityRole="header" style={onboardingStyles.title}>
        {employeesAfter.title}
      </VeltoText>
      <VeltoText style={[onboardingStyles.details, styles.details]}>{employeesAfter.details}</VeltoText>
      <View style={onboardingStyles.card}>
        <View style={styles.row}>
          <GroupHeader name={group} extension={extension} />
          <VeltoImage name={TImage.dropdown} style={styles.turned} />
        </View>
        <View style={styles.content}>
          <VeltoText style={styles.algorithm}>
            {texts.employees.dialAlgorithm(
              texts.employees.dialAlgorithmTypes[EDialAlgorithms.parallel_by_priority],
            )}
          </VeltoText>
          <GroupButtons />
        </View>
        {shown.map((member, index) => (
          <View key={member.id} style={[styles.row, index > 0 && styles.line]}>
            <MemberItem member={member} />
            <VeltoImage name={TImage.menu} />
          </View>
        ))}
      </View>
      <VeltoButton type={IButtonType.main} title={employeesAfter.buttonTitle} onPress={handleClose} />
    </View>
  );
}

interface GroupsOnboardingProps {
  isBeforeShown: boolean;
  isAfterShown: boolean;
  closeBefore: () => void;
  closeAfter: () => void;
  /**
   * Runs after the first hint has been closed by its main button, not when it is postponed.
   */
  onCreate: () => void;
}

export function GroupsOnboarding(props: GroupsOnboardingProps) {
  const { isBeforeShown, isAfterShown, closeBefore, closeAfter, onCreate } = props;
  // Shared by both modals so that they differ only in content, visibility and label. Both belong
  // to the employees' stack.
  const modal = {
    transparent: true,
    stack: EStackNames.EmployeesStack,
    statusBarStyle: IVeltoStatusBarStyle.onboarding,
  };
  // Both modals are always in the tree, and the two flags alone show or hide them.
  return (
    <>
      <VeltoModal
        {...modal}
        visible={isBeforeShown}
        label={employeesBefore.title}
        onRequestClose={closeBefore}
      >
        <BeforeOnboarding handleClose={closeBefore} handleGoTo={onCreate} />
      </VeltoModal>
      <VeltoModal {...modal} visible={isAfterShown} label={employeesAfter.title} onRequestClose={closeAfter}>
        <AfterOnboarding handleClose={closeAfter} />
      </VeltoModal>
    </>
  );
}

/**
 * The band is 44 high and lies right below the top inset. Its shaded part takes the width that is
 * left, and the window at its right end has no shade, so the screen beneath shows through. On a
 * screen 375 wide, 311 are shaded and 64 stay clear; the small device leaves 56. If the button in
 * the header moves or changes its size, the window and the arrow's margins have to follow.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%' },
  band: { flexDirection: 'row', height: 44 },
  window: { width: Device.isSE ? 56 : 64 },
  pointer: { flex: 1, alignItems: 'flex-end', justifyContent: 'flex-end' },
  arrow: { width: 85, height: 33, marginRight: 34, marginBottom: 8 },
  rest: { flex: 1, justifyContent: 'center', paddingHorizontal: 16 },
  details: { marginBottom: 24 },
  later: { marginTop: 16, borderColor: EGeneralColors.white, backgroundColor: EViewColors.transparent },
  white: { color: EGeneralColors.white },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 64, marginHorizontal: 16 },
  line: { borderTopWidth: 1, borderColor: EViewColors.lightBorder },
  turned: { transform: [{ rotate: '180deg' }] },
  content: { gap: 8, paddingHorizontal: 16, paddingBottom: 8 },
  algorithm: textStyles.caption,
});
