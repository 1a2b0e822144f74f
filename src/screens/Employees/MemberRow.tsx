/*
 * Draws a group member as two press areas side by side: the name opens the actions, the chevron
 * opens the card. Both hand the whole member to the callbacks that the list passes in. The areas
 * are siblings, not nested, so a press on the chevron doesn't open the actions as well.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar, Pressable, TouchableOpacity } from '@/components';
import { ChevronIcon } from '@/components/icons';
import type { GroupMemberEntry } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { NameLines } from './Rows';

interface MemberRowProps {
  item: GroupMemberEntry;
  openActions: (member: GroupMemberEntry) => void;
  openCard: (member: GroupMemberEntry) => void;
}

/** A member of a group: held down, it shows what can be done with him there. */
export const MemberRow = ({ item, openActions, openCard }: MemberRowProps) => (
  <View style={styles.line}>
    {/* Keys and screen readers can't hold a row down. */}
    <Pressable onPress={() => openActions(item)} onLongPress={() => openActions(item)} style={styles.row}>
      <Avatar name={item.name} />
      <NameLines {...item} />
    </Pressable>
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`${texts.employees.employeeCard.card}: ${item.name}`}
      onPress={() => openCard(item)}
      style={styles.chevron}
    >
      <ChevronIcon />
    </TouchableOpacity>
  </View>
);

/**
 * The name takes whatever width the chevron's 48 leaves, so a long name is cut off before it and
 * doesn't push it out.
 */
const styles = StyleSheet.create({
  line: { flex: 1, flexDirection: 'row' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 16 },
  chevron: { alignItems: 'center', justifyContent: 'center', width: 48 },
});
