/*
 * Shows an employee's telephony for reading, with a header button that leads to the editor. The
 * member and his outgoing number both come with the route, and nothing is loaded or kept here. The
 * helpers for number lines turn them into words and rows, which CardItem draws alike for the
 * extension, the incoming and the outgoing calls. The extension and the incoming calls are left
 * out when unknown, whereas the outgoing card is there even without a number.
 */
import { StyleSheet, View } from 'react-native';
import { GroupsRinging } from '@/blocks/EmployeeForm';
import { Page, SettingsGroup, VeltoImage } from '@/components';
import { TImage } from '@/components/images';
import { textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { ScreenProps } from '@/navigation/screenNavigation';
import texts from '@/texts/catalogue';
import { EOutgoingNumbersType } from '@/texts/enums/numberTypes';
import { getIncomingLines, getIncomingText, getOutgoingLine, type NumberLine } from './numberLines';

const { cardItemTitlesList: titles } = texts.employees.employeeCard;
/**
 * The sum of an item's left padding of 16, the icon's width of 24 and its right margin of 16. If
 * one of these changes in the styles, this has to follow.
 */
const TEXT_START = 56;

interface CardItemProps {
  icon: TImage;
  title: string;
  value?: string | null;
  /**
   * Left out or undefined, it becomes an empty list, so the card has just its title and value. The
   * outgoing card relies on this when there is no number.
   */
  numbers?: NumberLine[];
}

/**
 * Each number repeats the icon and two lines of the card inside its text column, so its own text
 * starts a further 40 to the right: 24 for the icon and 16 for its margin.
 */
function CardItem({ icon, title, value, numbers = [] }: CardItemProps) {
  return (
    <View style={styles.item}>
      <VeltoImage name={icon} style={styles.icon} />
      <View style={styles.lines}>
        <VeltoText style={styles.title}>{title}</VeltoText>
        <VeltoText style={styles.value}>{value}</VeltoText>
        {numbers.map((number) => (
          <View key={number.key} style={styles.number}>
            <VeltoImage name={number.isSip ? TImage.mail : TImage.ic_phone} style={styles.icon} />
            <View style={styles.lines}>
              <VeltoText style={styles.title}>{number.title}</VeltoText>
              <VeltoText style={styles.value}>{number.value}</VeltoText>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/** Where an employee's calls arrive and which number he calls from, to read. */
export function Telephony({ navigation, route: { params } }: ScreenProps<'Telephony'>) {
  const { member, title, memberAniNumber } = params;
  // Undefined when the algorithm is unknown and no main number is found; the whole incoming card
  // is then dropped.
  const incoming = getIncomingText(member);
  const { phone, sip, empty } = titles.outgoingTypes;
  // Also false without an outgoing number, so the value below tests for the number first and only
  // then chooses between the two kinds.
  const isSip = memberAniNumber?.number_type === EOutgoingNumbersType.SIP;
  return (
    <Page
      title={title}
      rightNavBarItem={{
        title: texts.global.change,
        // The editor takes this member as the stored state: its draft starts from it and its
        // changes are measured against it.
        onPress: () => navigation.navigate('EditEmployeeTelephony', { member }),
      }}
    >
      <SettingsGroup textStart={TEXT_START}>
        {member.extension && (
          <CardItem icon={TImage.ic_number} title={titles.insideNumber} value={member.extension} />
        )}
        {incoming && (
          <CardItem
            icon={TImage.ic_call_in_active}
            title={titles.incoming}
            value={incoming}
            numbers={getIncomingLines(member)}
          />
        )}
        <CardItem
          icon={TImage.ic_call_out_active}
          title={titles.outgoing}
          value={memberAniNumber ? (isSip ? sip : phone) : empty}
          numbers={memberAniNumber && [getOutgoingLine(memberAniNumber)]}
        />
      </SettingsGroup>
      <GroupsRinging member={member} />
    </Page>
  );
}

const styles = StyleSheet.create({
  item: { flexDirection: 'row', paddingVertical: 12, paddingLeft: 16, paddingRight: 12 },
  icon: { width: 24, height: 24, marginRight: 16 },
  lines: { flex: 1 },
  title: textStyles.caption,
  value: textStyles.row,
  number: { flexDirection: 'row', alignItems: 'center', marginTop: 12 },
});
