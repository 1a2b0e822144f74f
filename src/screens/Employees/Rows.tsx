/*
 * Holds the rows for employees and groups, and the name block that they share. NameLines shows the
 * name and, where there is one, the extension; each row spreads its item into it and adds its own
 * parts around. The rows keep no state and give the pressed item to onPress.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar, Pressable, VeltoImage } from '@/components';
import { ChevronIcon } from '@/components/icons';
import { TImage } from '@/components/images';
import { EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import { EAutoAttendantStatus, type Group, type Member } from '@/server/operations/models';
import texts from '@/texts/catalogue';

/** Where the texts of a person's row begin. */
export const PERSON_TEXT_START = 72;

interface NameProps {
  name: string;
  /**
   * Null, undefined and an empty string all leave the second line out. The Boolean around it
   * matters for the empty string, which would otherwise end up as bare text inside a View.
   */
  extension?: string | null;
  /** False for who is switched off in his group. */
  active?: boolean | null;
}

/** A name with the internal number below it. */
export const NameLines = ({ name, extension, active }: NameProps) => (
  <View style={styles.lines}>
    <VeltoText numberOfLines={1} style={[styles.name, active === false && styles.off]}>
      {name}
    </VeltoText>
    {Boolean(extension) && (
      <VeltoText numberOfLines={1} style={styles.extension}>
        {extension}
      </VeltoText>
    )}
  </View>
);

interface EmployeeRowProps {
  /**
   * Without auto_secretary the picture shows the assistant as disabled, so where the status isn't
   * known isPlain has to be set to leave the picture out.
   */
  item: Pick<Member, 'id' | 'name' | 'extension'> & Partial<Pick<Member, 'auto_secretary'>>;
  /** Among a group's members, whose auto-attendant isn't known. */
  isPlain?: boolean;
  onPress: (employee: { id: string }) => void;
}

export function EmployeeRow({ item, isPlain = false, onPress }: EmployeeRowProps) {
  const isAttended = item.auto_secretary?.status === EAutoAttendantStatus.ACTIVE;
  const { title, enable, disable } = texts.autoAttendant;
  return (
    <Pressable onPress={() => onPress(item)} style={styles.row}>
      <Avatar name={item.name} />
      <NameLines {...item} />
      {!isPlain && (
        <VeltoImage
          name={isAttended ? TImage.ic_autosecretary_enable : TImage.ic_autosecretary_disabled}
          accessibilityLabel={`${title}: ${isAttended ? enable : disable}`}
        />
      )}
    </Pressable>
  );
}

interface GroupRowProps {
  item: Pick<Group, 'id' | 'name' | 'extension'>;
  /** Without it the row leads nowhere. */
  onPress?: (group: { id: string }) => void;
}

/**
 * Without onPress a plain View is drawn, so the row neither reacts to touch nor shows a chevron.
 */
export const GroupRow = ({ item, onPress }: GroupRowProps) =>
  onPress ? (
    <Pressable onPress={() => onPress(item)} style={styles.row}>
      <NameLines {...item} />
      <ChevronIcon />
    </Pressable>
  ) : (
    <View style={styles.row}>
      <NameLines {...item} />
    </View>
  );

/**
 * The padding of 16 and the gap of 12 belong to PERSON_TEXT_START: its 72 fits an avatar 44 wide,
 * so these numbers have to change together.
 */
const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
  lines: { flex: 1 },
  name: textStyles.row,
  off: { color: EGeneralColors.secondary },
  extension: textStyles.caption,
});
