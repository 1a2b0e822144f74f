/*
 * Draws one row with two press targets side by side: the wide one chooses the scheme, the narrow
 * one edits it. They are siblings, not nested, so each press has its own handler. The row keeps no
 * state; what is chosen and what is allowed comes from the caller.
 */
import { StyleSheet, View } from 'react-native';
import { Pressable } from '@/components';
import { EditIcon, OkIcon } from '@/components/icons';
import { drawMarks } from '@/components/search';
import { EGeneralColors, ETabBarColors, textStyles } from '@/components/theme';
import { VeltoText } from '@/components/VeltoText';
import type { FwdSchema } from '@/server/operations/models';
import { clearMarks } from '@/texts/format';
import { spokenNames } from '@/texts/spoken';

interface SchemeListItemProps {
  /** With the search marks in its name. */
  item: FwdSchema;
  /** The number takes this scheme. */
  isActive: boolean;
  /**
   * Without it the choice is still shown but can't be pressed. Editing doesn't depend on it.
   */
  activatedIVR: boolean;
  /**
   * Without it the edit button isn't rendered at all, and the name gets its width.
   */
  editableIVR: boolean;
  onSelectItem: () => void;
  onEdit: () => void;
}

/** A scheme to choose for a number. */
export const schemeListItem = (props: SchemeListItemProps) => {
  const { item, isActive, activatedIVR, editableIVR, onSelectItem, onEdit } = props;
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="radio"
        aria-checked={isActive}
        disabled={!activatedIVR}
        onPress={onSelectItem}
        style={styles.choice}
      >
        <View style={styles.mark}>{isActive && <OkIcon fill={EGeneralColors.primary} />}</View>
        <VeltoText style={styles.name}>{drawMarks(item.name)}</VeltoText>
      </Pressable>
      {editableIVR && (
        <Pressable
          accessibilityLabel={`${spokenNames.ic_edit}: ${clearMarks(item.name)}`}
          onPress={onEdit}
          style={styles.edit}
        >
          <EditIcon fill={ETabBarColors.iconInactive} />
        </Pressable>
      )}
    </View>
  );
};

/**
 * The mark keeps its 24 by 24 place when it is empty, so names line up whether chosen or not. The
 * height is a minimum, so a long name can make the row grow.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 52 },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16 },
  mark: { width: 24, height: 24 },
  name: { ...textStyles.row, flex: 1, marginVertical: 12 },
  edit: { alignItems: 'center', justifyContent: 'center', width: 56 },
});

/**
 * JSX takes a lower-case tag for a built-in element, so the component needs a capitalised name to
 * be used as one.
 */
export { schemeListItem as SchemeListItem };
