/*
 * Presents one plan with its costs and limits and lets the user switch to it. It holds no state:
 * the plan, the state of the info request and the reactions to a press come through the props.
 * Reasons against the plan disable the switch and add a row that opens them. The costs go through
 * Fact, which leaves out null and undefined, so a missing amount needs no check here.
 */
import { StyleSheet, View } from 'react-native';
import { Page, Pressable, VeltoSeparator } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { EFontWeight, EGeneralColors, StylesHelper, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { RequestState } from '@/server/loaders';
import type { Plan } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { Conditions } from './Conditions';
import { Fact } from './Fact';
import { SwitchButton } from './SwitchButton';

const { plan: planTexts, tariff } = texts.dashboard.settings;

/** It takes no further employees. */
const VirtualPlan = 'virtual';

interface PlanDetailProps {
  plan: Plan;
  /** The plan in force. */
  current?: string;
  isBusy: boolean;
  /** False for the plan in use, and for one that the exchange isn't offered. */
  canSwitch: boolean;
  /**
   * While this request is loading the button is disabled; after an error SwitchButton shows a
   * Retry in its place, which calls onRetry.
   */
  infoState: RequestState;
  onRetry: () => void;
  onSwitch: () => void;
  onOpenRestrictions: () => void;
}

export const PlanDetail = (props: PlanDetailProps) => {
  const { plan, current, isBusy, canSwitch, infoState, onRetry, onSwitch, onOpenRestrictions } = props;
  // An empty list counts like a missing one: undefined and [] give false, while a single reason
  // gives true, which disables the button and shows the row below the conditions.
  const isRestricted = Boolean(plan.reasons?.length);
  // For this plan the cost of an extra employee is replaced by the notAvailable text. The unit has
  // to go with it, or Fact would append "per month" to words instead of an amount.
  const isVirtual = plan.plan_id === VirtualPlan;
  return (
    <Page
      title={plan.plan_name}
      isBusy={isBusy}
      footer={
        <>
          {current && <Fact label={planTexts.currentPlan} value={current} />}
          <SwitchButton
            title={planTexts.submit}
            state={infoState}
            onRetry={onRetry}
            disabled={isRestricted || !canSwitch}
            onPress={onSwitch}
          />
        </>
      }
    >
      <Conditions>
        <Fact label={planTexts.changeCost} value={plan.switch_cost} unit={planTexts.rubles} />
        <Fact label={planTexts.abonentFee} value={plan.abonent_fee} unit={tariff.perMonth} />
        <VeltoSeparator />
        <Fact label={planTexts.changeDate} value={planTexts.now} />
        <Fact label={planTexts.employeesCount} value={plan.members_count} />
        <Fact
          label={planTexts.extraEmployeeCost}
          value={isVirtual ? texts.global.notAvailable : plan.additional_member_cost}
          unit={isVirtual ? undefined : tariff.perMonth}
        />
        <Fact label={planTexts.channelsCount} value={plan.communication_channels_count} />
        <Fact
          label={planTexts.extraServicesCost}
          value={plan.switch_additional_services_cost}
          unit={tariff.perMonth}
        />
      </Conditions>
      {isRestricted && (
        <Pressable onPress={onOpenRestrictions} style={styles.restrictions}>
          <View style={styles.badge}>
            <VeltoText style={styles.mark}>!</VeltoText>
          </View>
          <VeltoText style={styles.restrictionsText}>{planTexts.restrictions}</VeltoText>
          <ChevronIcon />
        </Pressable>
      )}
    </Page>
  );
};

const styles = StyleSheet.create({
  restrictions: {
    ...StylesHelper.whiteCard,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    paddingRight: 12,
  },
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: EGeneralColors.error,
  },
  mark: { fontSize: 15, lineHeight: 20, fontWeight: EFontWeight.bold, color: EGeneralColors.white },
  restrictionsText: { ...textStyles.row, flex: 1 },
});
