/*
 * Shows a member as a round avatar with initials, beside the name and, if there is one, the
 * extension. The rows, the headers of the menu and the move sheet, and the onboarding all draw
 * members through it, so a change here shows in each of them.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFittingLine } from '@/components/hooks';
import { EContactColors, EFontWeight, EGeneralColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { GroupMemberEntry } from '@/store/selectorIndex';
import texts from '@/texts/catalogue';
import { FoundText } from './FoundText';

/** Picked by the member's number: never reorder them. */
const avatarColors = Object.values(EContactColors);
const OF_NOBODY = EContactColors.lightGreen;

/** Of two names the first letters, of one the first two. */
export function getAvatarTitle(name = '') {
  // "sales desk two" gives "SD", since words after the second are ignored, and "sales" gives "SA".
  // Spreading splits by code points, so a character made of two UTF-16 units isn't cut in half. An
  // empty name gives an empty title.
  const [first = '', second] = name.trim().split(/\s+/);
  const letters = second ? [[...first][0], [...second][0]] : [...first].slice(0, 2);
  return letters.join('').toUpperCase();
}

/**
 * The same id gets the same colour everywhere. With a palette of eight, id 17 would take index 1.
 * Math.abs keeps the index from going negative, and an id that doesn't start with a number gets
 * the fixed colour.
 */
export function getColor(id: string) {
  const number = Number.parseInt(id, 10);
  return Number.isNaN(number) ? OF_NOBODY : avatarColors[Math.abs(number) % avatarColors.length];
}

interface MemberItemProps {
  member: Pick<GroupMemberEntry, 'id' | 'name' | 'extension'>;
  filterString?: string | null;
}

/** Who a member is; what can be done with him stands around it. */
export const renderMemberItem = memo(function MemberItem({ member, filterString }: MemberItemProps) {
  const { id, name, extension } = member;
  const numberFit = useFittingLine();
  return (
    <View style={styles.item}>
      <View aria-hidden style={[styles.avatar, { backgroundColor: getColor(id) }]}>
        <VeltoText style={styles.letters}>{getAvatarTitle(name)}</VeltoText>
      </View>
      <View style={styles.texts}>
        <VeltoText numberOfLines={1} style={styles.name}>
          <FoundText text={name} search={filterString} />
        </VeltoText>
        {extension ? (
          <VeltoText numberOfLines={1} {...numberFit} style={styles.number}>
            <FoundText text={texts.employees.extendNumber(extension)} search={filterString} />
          </VeltoText>
        ) : null}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  item: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  avatar: { alignItems: 'center', justifyContent: 'center', width: 40, height: 40, borderRadius: 20 },
  letters: { fontSize: 15, lineHeight: 20, fontWeight: EFontWeight.bold, color: EGeneralColors.white },
  texts: { flex: 1, marginLeft: 12 },
  name: textStyles.row,
  number: textStyles.caption,
});

export { renderMemberItem as MemberItem };
