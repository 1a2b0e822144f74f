/*
 * Draws one missed call from the item in the route parameters, without reading the store or
 * sending a request. A summary of the whole call comes first, then a block for each of its legs.
 * Leg breaks a leg down into captioned lines, and Pair drops those that have no text, so gaps in
 * the data shorten the page and leave no empty captions. The end of a leg is worked out here from
 * its start and duration.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';
import { CallIcon, Page } from '@/components';
import { EFontWeight, EGeneralColors, ETextColors, EViewColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import type { CallLeg } from '@/server/operations/models';
import texts from '@/texts/catalogue';
import { DateUtil } from '@/texts/DateUtil';
import { secondsToTime } from './secondsToTime';

const { missedCall, businessAnalyticsMain } = texts.dashboard.businessAnalytics;
const captions = businessAnalyticsMain.missedCallsReasonsReport.reportDetail;

/** One missed call: who called, and who should have answered. */
export function ReportDetail({ route }: ScreenProps<'ReportDetail'>) {
  // context_calls may be absent, and then only the summary is drawn.
  const { external_number, internal_number_desc, context_start_time, icon_type, context_calls } =
    route.params.itemData;
  return (
    <Page title={missedCall} background={EGeneralColors.white} contentStyle={styles.page}>
      <View style={styles.block}>
        <View style={styles.icon}>
          <CallIcon type={icon_type} isDescribed style={styles.picture} />
        </View>
        <View style={styles.column}>
          {Boolean(external_number) && <VeltoText style={styles.number}>{external_number}</VeltoText>}
          <VeltoText style={styles.caption}>{internal_number_desc}</VeltoText>
          <VeltoText style={styles.caption}>{context_start_time}</VeltoText>
        </View>
      </View>
      {context_calls?.map((leg, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: legs have no ids, and the list never changes
        <Leg key={index} leg={leg} />
      ))}
    </Page>
  );
}

/**
 * Adds the duration in seconds to the start: 10:00:05 and 25 give 10:00:30, and a call that runs
 * past midnight gets the next date. A missing duration counts as 0, so the end equals the start.
 * Parsing by a format string needs the customParseFormat plugin of dayjs, which has to be
 * registered before this runs.
 */
const getEnd = ({ call_start_time, call_duration }: CallLeg) => {
  const start = dayjs(call_start_time, DateUtil.BACK_FULL_DATE_TIME_FORMAT_S);
  // An absent or unreadable start gives undefined, which makes Pair leave the line out; formatting
  // it anyway would print "Invalid Date".
  return start.isValid()
    ? start.add(call_duration ?? 0, 'second').format(DateUtil.BACK_FULL_DATE_TIME_FORMAT_S)
    : undefined;
};

/**
 * The members who were called stand between the start and the end of the leg, each with a talk
 * time. The delay line is there for each leg: a missing dial_duration becomes 0 followed by the
 * unit, which is not an empty text, so Pair keeps it.
 */
function Leg({ leg }: { leg: CallLeg }) {
  const { call_icon_type, call_abonent_info, call_start_time, dial_duration, members, call_end_reason } = leg;
  return (
    <View style={[styles.block, styles.leg]}>
      <View style={styles.icon}>
        <CallIcon type={call_icon_type} isDescribed style={[styles.picture, styles.missed]} />
      </View>
      <View style={[styles.column, styles.pairs]}>
        <Pair caption={captions.missed} text={call_abonent_info} />
        <Pair caption={captions.income} text={call_start_time} />
        {members?.map((member, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: one employee may be called twice
          <View key={index} style={styles.member}>
            <VeltoText style={[styles.text, styles.missedText]}>{member.call_abonent_info}</VeltoText>
            <VeltoText style={styles.text}>{secondsToTime(member.talk_duration)}</VeltoText>
          </View>
        ))}
        <Pair caption={captions.end} text={getEnd(leg)} />
        <Pair caption={captions.delay} text={`${dial_duration ?? 0} ${texts.global.seconds}`} />
        <Pair caption={captions.reason} text={call_end_reason?.description} />
      </View>
    </View>
  );
}

/**
 * Null, undefined and an empty string all hide the line, while the text "0" stays. Boolean is
 * needed because React Native fails on a bare empty string placed directly in a View. With
 * accessible set, a screen reader takes the caption and its value as one element.
 */
const Pair = ({ caption, text }: { caption: string; text?: string | null }) =>
  Boolean(text) && (
    <View accessible>
      <VeltoText style={styles.caption}>{caption}</VeltoText>
      <VeltoText style={styles.text}>{text}</VeltoText>
    </View>
  );

/**
 * Size of both the picture and the box around it, so the texts of the summary and of the legs
 * begin at the same distance from the edge.
 */
const ICON = 26;

/**
 * In a member row the name may shrink below its natural width, so a long one wraps and leaves room
 * for the time beside it. Digits of equal width keep the times lined up under each other.
 */
const styles = StyleSheet.create({
  page: { gap: 0 },
  block: { flexDirection: 'row', gap: 16, paddingVertical: 16 },
  leg: { borderTopWidth: 1, borderColor: EViewColors.lightBorder },
  icon: { width: ICON, height: ICON },
  picture: { width: ICON, height: ICON },
  missed: { tintColor: EGeneralColors.error },
  column: { flex: 1, gap: 2 },
  pairs: { gap: 12 },
  number: { fontSize: 20, lineHeight: 26, fontWeight: EFontWeight.bold, color: ETextColors.dark },
  caption: textStyles.note,
  text: { ...textStyles.row, fontVariant: ['tabular-nums'] },
  member: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  missedText: { flexShrink: 1, minWidth: 0, color: EGeneralColors.error },
});
