/*
 * Lists the plans on offer below the name and fee of the one in force. The data comes in through
 * info, and a press on the link of a row hands its whole plan to onOpen; no choice is kept here.
 * Without available plans the card is left out, while the note and the link to the document about
 * the plans stay.
 */
import { StyleSheet, View } from 'react-native';
import { VeltoImage, VeltoSeparator } from '@/components';
import { useIsEnlarged } from '@/components/hooks';
import type { TImage } from '@/components/images';
import { EViewColors, StylesHelper, textStyles } from '@/components/theme';
import { safeOpenURL, VeltoText } from '@/components/VeltoText';
import type { Plan, PlanInfo } from '@/server/operations/models';
import { Device } from '@/services/Device';
import texts from '@/texts/catalogue';
import { Fact } from './Fact';

const { plan: planTexts, tariff } = texts.dashboard.settings;
/**
 * Typed as partial, so that a lookup by an arbitrary string may give undefined and the type
 * checker insists on the fallback in PlanRow.
 */
const looks: Partial<Record<string, { icon: string; text: string }>> = planTexts.planItemData;

interface PlanListProps {
  info: PlanInfo;
  onOpen: (plan: Plan) => void;
}

/**
 * The Boolean around the length matters: a bare 0 would be rendered as a child, and React Native
 * accepts no loose number outside a text. A line is drawn above a row only from index 1 on, so
 * three plans are parted by two lines.
 */
export const PlanList = ({ info, onOpen }: PlanListProps) => (
  <>
    <View style={styles.current}>
      <Fact label={planTexts.currentPlan} value={info.plan_name} />
      <Fact label={planTexts.abonentFeeMonth} value={info.abonent_fee} unit={planTexts.rubles} />
    </View>
    <VeltoSeparator style={styles.separator} />
    {Boolean(info.available_plans?.length) && (
      <View role="list" style={styles.card}>
        {info.available_plans?.map((plan, index) => (
          <PlanRow key={plan.plan_id} plan={plan} hasLine={index > 0} onOpen={() => onOpen(plan)} />
        ))}
      </View>
    )}
    <VeltoText style={styles.note}>{planTexts.aboutEmployees}</VeltoText>
    <VeltoText
      accessibilityRole="link"
      onPress={() => safeOpenURL('plans', planTexts.aboutPlansUrl)}
      style={[styles.link, styles.document]}
    >
      {planTexts.aboutPlans}
    </VeltoText>
  </>
);

/**
 * A fee is shown only if it is a number: 0 appears, null leaves no line. The label of the link
 * adds the plan name, since the visible words are the same in each row and a screen reader
 * couldn't tell them apart. With enlarged text the cells form a column, where the basis of 100
 * would count as height, so wideTexts sets it to auto.
 */
const PlanRow = ({ plan, hasLine, onOpen }: { plan: Plan; hasLine: boolean; onOpen: () => void }) => {
  // An icon_name without an entry in looks falls back to one_star; destructuring undefined would
  // throw.
  const { icon, text } = looks[plan.icon_name ?? ''] ?? planTexts.planItemData.one_star;
  const isEnlarged = useIsEnlarged();
  return (
    <View role="listitem" style={styles.row}>
      <VeltoImage name={icon as TImage} />
      <View style={[styles.cells, hasLine && styles.line, isEnlarged && styles.stack]}>
        <View style={[styles.texts, isEnlarged && styles.wideTexts]}>
          <VeltoText style={styles.features}>{text}</VeltoText>
          <VeltoText style={styles.name}>{plan.plan_name}</VeltoText>
          {typeof plan.abonent_fee === 'number' && (
            <VeltoText style={styles.fee}>{`${plan.abonent_fee} ${tariff.perMonth}`}</VeltoText>
          )}
        </View>
        <VeltoText
          accessibilityRole="button"
          accessibilityLabel={[planTexts.more, plan.plan_name].filter(Boolean).join(': ')}
          onPress={onOpen}
          style={[styles.link, styles.more]}
        >
          {planTexts.more}
        </VeltoText>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  current: { paddingVertical: 16 },
  separator: { marginTop: 0 },
  card: StylesHelper.whiteCard,
  row: { flexDirection: 'row', alignItems: 'center', gap: Device.isSE ? 8 : 16, paddingLeft: 16 },
  cells: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    minHeight: 92,
    paddingRight: 16,
  },
  line: { borderTopWidth: 1, borderColor: EViewColors.lightBorder },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: 2, paddingVertical: 12 },
  // The link finds its place below the texts.
  stack: { flexDirection: 'column', alignItems: 'stretch' },
  wideTexts: { flexBasis: 'auto' },
  features: textStyles.note,
  name: textStyles.heading,
  fee: textStyles.row,
  link: textStyles.link,
  more: { paddingVertical: 12 },
  note: { ...textStyles.note, alignSelf: 'center', maxWidth: 270, marginTop: 24, textAlign: 'center' },
  document: { alignSelf: 'center', marginTop: 4, paddingVertical: 12, textAlign: 'center' },
});
